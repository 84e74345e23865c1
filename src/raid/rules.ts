import { Sundry } from '../core/tables/Sundry';
import { Castles } from '../stage/Castles';
import { oreOf } from './Drop';

/** The items for raids, and the one that pays for a bounty. */
export const Supply = { shell: 3010, permit: 3008, sight: 3007, poster: 3001 } as const;

/** A castle has so many towers, at some of these places. */
export const TOWERS = 3;
export const PLACES = [1, 2, 3, 4, 5] as const;

/** Stones that every raid begins with. */
export const FREE_STONES = 5;

/** The gold for all towers of a castle with a bounty, how many raids may try, and the hours for which it runs. */
export const BOUNTY = { gold: 100_000, raids: 5, hours: 24 } as const;

const [ATTACKS] = Sundry.pitAtkCastleParam.value;

/** Attacks that are left today; each beyond the daily ones takes a permit. */
export const freeAttacks = (used: number) => Math.max(0, ATTACKS - used);
export const attacksLeft = (used: number, permits: number) => freeAttacks(used) + permits;

/** The ore that a raider of this level gets for a tower, when so many have fallen before it. */
export function lootOf(level: number, fallen: number) {
  const row = Castles[Math.min(Math.max(level, 1), Castles.length) - 1]!;
  return oreOf(row.dropId[Math.min(fallen, TOWERS - 1)]!);
}
