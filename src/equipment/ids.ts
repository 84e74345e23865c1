import type { HeroRecord } from '../net/records';

/*
 * The ids of equipment. Basic things have four digits: two for the slot and two for the style. Finds and forged things
 * have five: their origin, attribute, colour, slot and grade.
 */

/** By slot in the order of a hero's record: the first digits of basic things, and the digit of the slot in other ids. */
const SLOT_CODES = [
  { worn: 'mei', family: 50, digit: 1 },
  { worn: 'dii', family: 52, digit: 2 },
  { worn: 'shi', family: 51, digit: 3 },
  { worn: 'hai', family: 53, digit: 6 },
  { worn: 'dri', family: 54, digit: 4 },
  { worn: 'soi', family: 55, digit: 5 },
] as const;

/** A basic thing of one of the fifteen styles; slots count from 0. */
export const basicId = (slot: number, style: number) => SLOT_CODES[slot]!.family * 100 + style;

/** A whole set of basic things, as a hero's record names it. */
export const outfit = (style: number) =>
  Object.fromEntries(SLOT_CODES.map(({ worn }, slot) => [worn, basicId(slot, style)])) as Pick<
    HeroRecord,
    (typeof SLOT_CODES)[number]['worn']
  >;

/** Where a piece comes from. */
export const Origin = { Smith: 1, Road: 2 } as const;

export interface Piece {
  origin: number;
  /** The attribute that it is for, 1 to 5. */
  line: number;
  /** 1 to 5: white, green, blue, purple, orange. */
  colour: number;
  /** From 0, in the order of a hero's record. */
  slot: number;
  /** 0 to 9. */
  grade: number;
}

export const pieceId = ({ origin, line, colour, slot, grade }: Piece) =>
  origin * 10_000 + line * 1000 + colour * 100 + SLOT_CODES[slot]!.digit * 10 + grade;

/** The parts of an id; undefined for basic things and other items. */
export function pieceOf(id: number): Piece | undefined {
  const [origin, line, colour, digit, grade] = [...String(id)].map(Number);
  const slot = SLOT_CODES.findIndex((each) => each.digit === digit);
  if (id < 10_000 || id >= 30_000 || slot < 0) return undefined;
  return { origin: origin!, line: line!, colour: colour!, slot, grade: grade! };
}

/** The piece that the guide lets a new player put on, and the one that he melts down for it. */
export const FIRST_FIND = pieceId({ origin: Origin.Road, line: 1, colour: 3, slot: 0, grade: 0 });
export const FIRST_SCRAP = pieceId({ origin: Origin.Road, line: 1, colour: 1, slot: 0, grade: 0 });
