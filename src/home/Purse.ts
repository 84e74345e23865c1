import { ItemId } from '../core/tables/ItemId';
import type { EventData } from '../core/views/game';
import { FLIGHT, flyTo } from '../core/widgets/flyTo';
import { Component, type Node } from '../engine';
import { IncomeFloats } from './IncomeFloats';

const KEPT = {
  [ItemId.Gold]: 'gold',
  [ItemId.Gem]: 'gem',
  [ItemId.Stamina]: 'vit',
  [ItemId.Experience]: 'exp',
} as const;

/** Lets gains fly to their places in the top bar. The numbers there have already changed at the server's message. */
export class Purse extends Component {
  gold!: Node;
  gem!: Node;
  vit!: Node;
  exp!: Node;

  receive({ items, from }: EventData<'GAINED'>) {
    for (const { id, nm } of items) {
      const place = KEPT[id as keyof typeof KEPT];
      if (place && nm && this[place].live) flyTo(this[place], from, id, nm);
    }
    this.scheduleOnce(() => this.getComponent(IncomeFloats)?.showGain(items), FLIGHT);
  }
}
