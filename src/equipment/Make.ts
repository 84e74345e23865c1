import type { ItemAmount } from '../core/tables/ItemAmount';
import { Origin, pieceId } from './ids';

/** Something that the smith can make. */
export interface Recipe {
  /** The drawing that is needed; for recipes without one, the result itself. */
  draw: number;
  /** The possible results, of which one is made. */
  gid: readonly number[];
  items: readonly ItemAmount[];
  /** The level from which on a player can have it made. */
  castlelv: number;
  /** 1 equipment, 2 other things. */
  itemType: 1 | 2;
}

/** A drawing that is sold. */
export interface DrawingRow {
  gid: number;
  gold: number;
  castle: number;
}

/** By the grade of a drawing, from 1: the player's level, the material and how much of it, and the drawing's price. */
const GRADES = [
  [18, 8101, 1000, 20_000],
  [40, 8101, 1400, 100_000],
  [56, 8102, 2000, 240_000],
  [68, 8102, 3000, 800_000],
  [78, 8102, 4800, 2_900_000],
  [84, 8103, 3200, 7_400_000],
  [90, 8103, 5200, 20_000_000],
  [94, 8103, 8000, 50_000_000],
  [98, 8104, 5000, 98_000_000],
] as const;

/** The best grade that a player of this level can have made. */
const bestAt = (level: number) => GRADES.findLast(([from]) => level >= from) ?? GRADES[0];
export const materialFor = (level: number) => bestAt(level)[1];
/** The material that each boss drops, as a share of what one piece takes. */
export const scrapsFor = (level: number) => {
  const [, id, count] = bestAt(level);
  return { id, nm: Math.round(count / BOSSES / 10) * 10 };
};
const BOSSES = 3;

const SLOTS = [0, 1, 2, 3, 4, 5];
const LINES = [1, 2, 3, 4, 5];
const PURPLE = 4;

const drawingOf = (slot: number, grade: number) => 7000 + 100 * (slot + 1) + grade;

const forged = SLOTS.flatMap((slot) =>
  GRADES.map(([castlelv, material, count], index): Recipe => {
    const grade = index + 1;
    const draw = drawingOf(slot, grade);
    return {
      draw,
      gid: LINES.map((line) => pieceId({ origin: Origin.Smith, line, colour: PURPLE, slot, grade })),
      items: [
        { id: material, nm: count },
        { id: draw, nm: 1 },
      ],
      castlelv,
      itemType: 1,
    };
  }),
);

/** Three lunch boxes make a better one. */
const composed = [6402, 6403, 6404].map(
  (draw): Recipe => ({ draw, gid: [draw], items: [{ id: draw - 1, nm: 3 }], castlelv: 1, itemType: 2 }),
);

/** All recipes by their `draw`. */
export const Make: ReadonlyMap<number, Recipe> = new Map([...composed, ...forged].map((row) => [row.draw, row]));

/** What the travelling merchant sells. */
export const TravelStoreItem: readonly DrawingRow[] = SLOTS.flatMap((slot) =>
  GRADES.map(([castle, , , gold], index) => ({ gid: drawingOf(slot, index + 1), gold, castle })),
);
