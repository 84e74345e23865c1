import { Sundry } from '../core/tables/Sundry';
import { HOUR } from '../core/time';
import { lootOf } from '../raid/rules';

/** From this level on a player has a mine. */
export const MINE_LEVEL = 18;

export const PITS = [1, 2, 3] as const;
/** The pit that has to be bought. */
export const LAST_PIT = 3;

/** Milliseconds that a shift takes. */
export const SHIFT = 2 * HOUR;

/** What a day allows: shifts that begin, talks with those who dig, and early ends of a shift that cost nothing. */
export const DAILY = { shifts: 10, talks: 10, earlyEnds: 3 } as const;

/** What can be done with somebody who digs, by the number that the server knows it by. */
export const Talk = { early: 0, treat: 1, joke: 2 } as const;
export type TalkKind = (typeof Talk)[keyof typeof Talk];

/** How many opponents there are to choose from. */
export const OPPONENTS = 3;

const [FREE_DRAWS, DRAW_PRICE] = Sundry.pitFlush.value;
/** How often other opponents can still be drawn free of charge today, and the gems for the next draw. */
export const freeDraws = (used: number) => Math.max(0, FREE_DRAWS - used);
export const drawPrice = (used: number) => (freeDraws(used) ? 0 : DRAW_PRICE);

export interface Digger {
  level: number;
  /** Combat power. */
  power: number;
  isPet: boolean;
}

/** In a shift a pet digs as much ore as so many towers of a castle hold. */
const TOWERS = 4;

/** The ore of a whole shift. Guests have to be won first, so they are worth two pets of their level. */
export function oreOfShift({ level, power, isPet }: Digger) {
  const steps = isPet ? Sundry.pitPetAdd.value : Sundry.pitUserAdd.value;
  const factor = steps.findLast(({ ft }) => power >= ft)?.add ?? 1;
  return Math.floor(lootOf(level, 0) * TOWERS * (isPet ? 1 : 2) * factor);
}

/** The share of a shift that is done, when it ends at that time. */
export const shareDone = (end: number, now: number) => Math.min(1, Math.max(0, 1 - (end - now) / SHIFT));
