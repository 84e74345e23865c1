import { ItemId } from '../core/tables/ItemId';
import { User_base } from '../core/tables/User_base';
import type { EventData } from '../core/views/game';
import { FLIGHT, flyTo } from '../core/widgets/flyTo';
import type { NumberRolling } from '../core/widgets/NumberRolling';
import { Component, type Node } from '../engine';
import { UserSystem } from '../net/UserSystem';
import { IncomeFloats } from './IncomeFloats';

const KEPT = {
  [ItemId.Gold]: { place: 'gold', total: User_base.gold },
  [ItemId.Gem]: { place: 'gem', total: User_base.gem },
  [ItemId.Stamina]: { place: 'vit', total: null },
  [ItemId.Experience]: { place: 'exp', total: null },
} as const;

/** Lets what the player has gained fly to where it is kept, and the number there run up. */
export class Purse extends Component {
  gold!: Node;
  gem!: Node;
  vit!: Node;
  exp!: Node;

  /** Numbers that wait for what flies to them. */
  readonly waiting = new Set<NumberRolling>();

  /** `numbers` by the names of their places. */
  receive({ items, from }: EventData<'GAINED'>, numbers: ReadonlyMap<string, NumberRolling>) {
    for (const { id, nm } of items) {
      const kept = KEPT[id as keyof typeof KEPT];
      if (!kept || !nm || !this[kept.place].live) continue;
      flyTo(this[kept.place], from, id, nm);
      const number = numbers.get(kept.place);
      if (number && kept.total) this.runUp(number, kept.total, nm);
    }
    this.scheduleOnce(() => this.getComponent(IncomeFloats)?.showGain(items), FLIGHT);
  }

  /** The number has the gain already: it goes back, and runs as soon as the first icon is there. */
  private runUp(number: NumberRolling, kind: typeof User_base.gold | typeof User_base.gem, gain: number) {
    // Some may be spent before the icons arrive.
    const total = () => UserSystem.share().hostUser()?.contentBy(kind) ?? 0;
    const before = Math.max(0, total() - gain);
    number.start(before, before);
    this.waiting.add(number);
    this.scheduleOnce(() => {
      this.waiting.delete(number);
      number.start(total());
    }, FLIGHT);
  }
}
