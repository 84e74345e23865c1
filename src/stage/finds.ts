import { ItemId } from '../core/tables/ItemId';
import { Origin, pieceId } from '../equipment/ids';

/** Something that may lie along the road, by weight. */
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

/** In the order in which ids count them. */
const SLOTS = [0, 1, 2, 4, 5, 3];
const LINES = 5;
/** No piece of the road is better than that. */
export const BLUE = 3;
/** With luck a piece is of the next grade. */
export const LAST_GRADE = GRADES.length;

/** A blue piece of a stage's grade; `turn` goes through all slots, and each time with another line. */
export const bluePiece = (stage: number, turn: number) =>
  piece((turn % LINES) + 1, BLUE, SLOTS[turn % SLOTS.length]!, gradeAt(stage));

/** From this grade on players wear what smiths have made, and the road has treasures in place of most plain old things. */
const TREASURES = 2;

/** Every slot of a line: the plain old things, those of the grade, and a few blue ones. */
const equipment = (line: number, grade: number) =>
  SLOTS.flatMap((slot): Find[] => [
    { ht: grade < TREASURES ? 33 : 5, id: piece(line, 1, slot, 0), nm: 1 },
    { ht: 26, id: piece(line, 1, slot, grade), nm: 1 },
    { ht: 16, id: piece(line, BLUE, slot, grade), nm: 1 },
  ]);

/** Whoever waits for a boss can still work for stronger slots. */
const stones = (grade: number): Find[] => (grade ? [{ ht: 900, id: ItemId.StrengtheningStone, nm: 60 * grade }] : []);

/** One or two of a night's finds make the morning. */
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

/** The first stages know two lines of equipment, the others all five. Many stages share one list. */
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
