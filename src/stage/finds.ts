import { ItemId } from '../core/tables/ItemId';
import { Origin, pieceId } from '../equipment/ids';

/** A possible find along the road; `ht` is its weight. */
export interface Find {
  ht: number;
  id: number;
  nm: number;
}

/** The stages from which on the equipment along the road is of the next grade. */
const GRADES = [0, 15, 24, 65, 105, 153, 203, 251, 301];
const gradeAt = (stage: number) => GRADES.findLastIndex((from) => stage >= from);

const piece = (line: number, colour: number, slot: number, grade: number) =>
  pieceId({ origin: Origin.Road, line, colour, slot, grade });

/** The slots in the order of their digits in ids. */
const SLOTS = [0, 1, 2, 4, 5, 3];
const LINES = 5;
/** The best colour of pieces from the road. */
export const BLUE = 3;
/** The last grade of finds, since a piece can be one grade better than its stage. */
export const LAST_GRADE = GRADES.length;

/** A blue piece of a stage's grade. Counting `turn` up goes through all slots and lines. */
export const bluePiece = (stage: number, turn: number) =>
  piece((turn % LINES) + 1, BLUE, SLOTS[turn % SLOTS.length]!, gradeAt(stage));

/** From this grade on players wear forged pieces, so treasures replace most plain ones on the road. */
const TREASURES = 2;

/** The pieces of a line for every slot: plain ones of the first grade, those of this grade, and a few blue ones. */
const equipment = (line: number, grade: number) =>
  SLOTS.flatMap((slot): Find[] => [
    { ht: grade < TREASURES ? 33 : 5, id: piece(line, 1, slot, 0), nm: 1 },
    { ht: 26, id: piece(line, 1, slot, grade), nm: 1 },
    { ht: 16, id: piece(line, BLUE, slot, grade), nm: 1 },
  ]);

/** Stones to strengthen slots. */
const stones = (grade: number): Find[] => (grade ? [{ ht: 900, id: ItemId.StrengtheningStone, nm: 60 * grade }] : []);

/** Rare things, of which a night brings one or two. */
const treasures = (grade: number): Find[] =>
  grade < TREASURES
    ? []
    : [
        { ht: 240, id: ItemId.LifeDust, nm: 10 * grade },
        { ht: 160, id: ItemId.EvolutionStone, nm: 2 * grade },
        { ht: 60, id: ItemId.CallTicket, nm: 1 },
        { ht: 40, id: ItemId.QuickBattleTicket, nm: 1 },
        { ht: 20, id: SPOTTED_EGG, nm: 1 },
      ];
const SPOTTED_EGG = 3201;

const lists = new Map<string, readonly Find[]>();

/** The finds of a stage. The first stages have two lines of equipment, the others all five. Many stages share one list. */
export function findsAt(stage: number) {
  const [lines, grade] = [stage <= 10 ? 2 : LINES, gradeAt(stage)];
  const key = `${lines}/${grade}`;
  const known = lists.get(key);
  if (known) return known;
  const all = Array.from({ length: lines }, (_, line) => equipment(line + 1, grade)).flat();
  const list = [{ ht: 1000, id: ItemId.PetFood, nm: 1 }, ...stones(grade), ...treasures(grade), ...all];
  lists.set(key, list);
  return list;
}
