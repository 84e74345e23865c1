import type { Player } from '../../gameserver/Player';
import { ItemId } from '../../src/core/tables/ItemId';
import { Level } from '../../src/core/tables/Level';
import { DAY } from '../../src/core/time';

/** What can pile up, or run short. */
export type Thing = 'gold' | 'experience' | 'stones' | 'ore';
const THINGS: readonly Thing[] = ['gold', 'experience', 'stones', 'ore'];

/** All experience that it takes to come to a level. */
const behind = [0, 0];
for (const { lv, exp } of Object.values(Level)) behind[lv + 1] = behind[lv]! + exp;

const holdings = ({ user, items }: Player): Record<Thing, number> => ({
  gold: user.gd,
  experience: behind[user.ca]! + user.dm,
  stones: items[ItemId.StrengtheningStone] ?? 0,
  ore: items[ItemId.Ore] ?? 0,
});

/** What one works for, each time by a visit, a fight or a shift. */
export type Work = 'boss' | 'adventure' | 'shift' | 'dungeon 1' | 'dungeon 2' | 'dungeon 3' | 'dungeon 4';
const works: Readonly<Record<string, (message: { tp?: number }) => Work>> = {
  stage_finish: () => 'boss',
  adv_claim: () => 'adventure',
  friend_slave_get_drop: () => 'shift',
  dungeon_daily_finish: ({ tp }) => `dungeon ${tp}` as Work,
};

export interface Day {
  gained: Record<Thing, number>;
  /** Gold by what it was given for. */
  spent: Record<string, number>;
  /** What each piece of work has brought, one by one. */
  work: { kind: Work; brought: Record<Thing, number> }[];
}

const nothing = (): Record<Thing, number> => ({ gold: 0, experience: 0, stones: 0, ore: 0 });

/** What a player gains and spends, day by day. */
export class Diary {
  readonly days: Day[] = [];

  constructor(private readonly born: number) {}

  /** Notes what an answer of the server has changed. */
  enter(now: number, command: string, message: object, before: Player, after: Player) {
    const day = Math.floor((now - this.born) / DAY);
    this.days[day] ??= { gained: nothing(), spent: {}, work: [] };
    const { gained, spent, work } = this.days[day];
    const [had, has] = [holdings(before), holdings(after)];
    const brought = nothing();
    for (const thing of THINGS) {
      brought[thing] = Math.max(0, has[thing] - had[thing]);
      gained[thing] += brought[thing];
    }
    if (has.gold < had.gold) spent[command] = (spent[command] ?? 0) + had.gold - has.gold;
    const kind = works[command]?.(message);
    if (kind) work.push({ kind, brought });
  }
}
