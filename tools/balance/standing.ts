/*
 * Takes a snapshot of a player's gear and levels, and describes what has grown between two of
 * them. The earlier snapshot has to come first, since only increases are reported.
 */
import { companionsOf } from '../../gameserver/Player';
import { pointsGiven } from '../../src/hero/rules';
import { type Level, SLOTS } from '../../src/net/records';
import type { Adventurer } from './Adventurer';

const levels = (list: readonly Level[]) => list.reduce((sum, { va }) => sum + va, 0);

/** All that decides a player's fights. */
export function standingOf({ level, player }: Adventurer) {
  const { hero } = player;
  return {
    worn: SLOTS.map(([, item]) => hero![item]),
    counts: {
      level,
      points: pointsGiven(hero!),
      'skill levels': levels(hero!.ss),
      'talent levels': levels(hero!.ts),
      'slot levels': SLOTS.reduce((sum, [slot]) => sum + hero![slot], 0),
      'pet levels': companionsOf(hero!, player).reduce((sum, { lv, star }) => sum + lv + star, 0),
    },
  };
}
type Standing = ReturnType<typeof standingOf>;

/** The differences between two standings, in a few words. */
export function differences(before: Standing, after: Standing) {
  // Compared slot by slot, so a piece that is swapped counts once, whether it is better or worse.
  const pieces = after.worn.filter((item, slot) => item !== before.worn[slot]).length;
  const grown = Object.entries(after.counts).map(
    ([name, count]) => [name, count - before.counts[name as 'level']] as const,
  );
  // Level 12 to 14 with one slot changed gives `2 level` and `1 pieces`; counts that stay equal or
  // fall are left out.
  return [...grown, ['pieces', pieces] as const].filter(([, by]) => by > 0).map(([name, by]) => `${by} ${name}`);
}
