import type { ItemAmount } from '../core/tables/ItemAmount';
import { ItemId } from '../core/tables/ItemId';
import type { Weighed } from './AdventureField';

/** Who or what can go along, as the server numbers them. */
export const Companion = { Item: 0, GroundPet: 1, Friend: 2, FlyingPet: 3 } as const;
export type Companion = (typeof Companion)[keyof typeof Companion];

export interface AdventureTaskRow {
  id: number;
  /** The kind of adventure. */
  tp: number;
  /** 0 to 20. */
  lv: number;
  /** Its picture, counted from 0. */
  iconIdx: number;
  /** What it can be about: the texts "TID_ADVENTURE_TARGET_" with the ids. */
  names: readonly Weighed[];
  /** Who has to go: a kind of companion, and how many. */
  conds: readonly { id: Companion; nm: number }[];
  /** Minutes. */
  time: number;
  /** Experience for the title of its kind. */
  ep: number;
  /** Stamina that it takes. */
  vit: number;
  /** Stamina for another task in its place, once the free changes are used. */
  flushVit: number;
  items: readonly ItemAmount[];
  /** One of these is added by chance. */
  itemsRandom: readonly (Weighed & { nm: number })[] | null;
}

const LEVELS = 21;
/** Each kind has thirty things to look for. */
const TARGETS = 30;

/** Equipment of both origins, for all attributes and slots, the better the rarer. */
function equipment(lv: number) {
  const grade = lv < 2 ? 0 : Math.min(9, Math.floor((lv + (lv > 2 ? 1 : 0)) / 2));
  const weights = lv < 2 ? [20, 10, 1] : [40, 20, 4];
  const digits = (count: number) => Array.from({ length: count }, (_, i) => i + 1);
  return weights.flatMap((ht, i) =>
    digits(2).flatMap((origin) =>
      digits(5).flatMap((line) =>
        digits(6).map((slot) => ({ ht, id: origin * 10_000 + line * 1000 + (i + 2) * 100 + slot * 10 + grade, nm: 1 })),
      ),
    ),
  );
}

const experience = [
  20, 20, 49, 86, 127, 171, 217, 266, 316, 367, 420, 474, 529, 585, 642, 699, 758, 817, 878, 938, 1000,
];
const gold = [7, 8, 10, 30, 50, 90, 140, 210, 290, 400, 540, 690, 880, 1090, 1340, 1620, 1940, 2290, 2680, 3120, 3600];
const flushVit = [
  220, 260, 310, 350, 400, 440, 480, 530, 570, 620, 660, 700, 750, 790, 830, 880, 920, 970, 1010, 1050, 1100,
];

const stones = (lv: number) => Math.floor(108 + 12.6 * lv);
const dust = (lv: number) => Math.floor(90 + 10.5 * lv);

interface Kind {
  iconIdx: number;
  conds: AdventureTaskRow['conds'];
  time: number;
  /** Its stamina and its experience for the title, as multiples of the smallest adventure's. */
  size: number;
  /** Stamina at some levels, where it does not follow from the size. */
  vit?: Readonly<Record<number, number>>;
  items: (lv: number) => readonly (readonly [id: number, nm: number])[];
  random?: (lv: number) => AdventureTaskRow['itemsRandom'];
}

const one = (id: Companion) => ({ id, nm: 1 });
const { GroundPet, FlyingPet, Friend } = Companion;

/** The kinds: short ones for a player who stays, long ones for one who leaves. */
const kinds: readonly Kind[] = [
  // Fishing
  {
    iconIdx: 0,
    conds: [one(GroundPet)],
    time: 1,
    size: 1,
    items: (lv) => [[ItemId.Experience, experience[lv]! * 1000]],
  },
  // Treasure hunting
  { iconIdx: 8, conds: [one(FlyingPet)], time: 1, size: 1, items: (lv) => [[ItemId.Gold, gold[lv]! * 1000]] },
  // Gathering
  {
    ...{ iconIdx: 4, conds: [{ id: GroundPet, nm: 2 }], time: 2, size: 2 },
    items: (lv) => [
      [3500, dust(lv)],
      [3400, Math.round(dust(lv) / 9)],
    ],
  },
  // Exploring
  {
    ...{ iconIdx: 9, conds: [{ id: FlyingPet, nm: 2 }], time: 3, size: 3, vit: { 2: 5100, 7: 8700 } },
    items: (lv) => [
      [ItemId.StrengtheningStone, stones(lv)],
      [ItemId.AttributePoint, Math.round(stones(lv) / 100)],
    ],
    random: equipment,
  },
  // Hunting
  {
    ...{ iconIdx: 2, conds: [one(GroundPet), one(FlyingPet)], time: 30, size: 4 },
    items: (lv) => [
      [ItemId.PetFood, Math.floor(stones(lv) / 4)],
      [6401, 1 + Math.floor(lv / 10)],
    ],
  },
  // Escorting
  {
    ...{ iconIdx: 6, conds: [one(GroundPet), one(Friend)], time: 60, size: 5 },
    items: (lv) => [
      [ItemId.Gold, gold[lv]! * 4000],
      [2008, 1 + Math.floor(lv / 10)],
    ],
  },
];

/** The last level looks for the same as the one before. */
function names(kind: number, lv: number) {
  const first = TARGETS * kind + 3 * (Math.min(lv, LEVELS - 2) % 10) + 1;
  return [first, first + 1, first + 2].map((id) => ({ ht: 1000, id }));
}

/** Everything that can be done on the fields, by kind and level. */
export const AdventureTask: readonly AdventureTaskRow[] = kinds.flatMap(
  ({ iconIdx, conds, time, size, vit = {}, items, random }, kind) =>
    Array.from({ length: LEVELS }, (_, lv) => ({
      ...{ id: (kind + 1) * 100 + lv, tp: kind + 1, lv, iconIdx, conds, time },
      names: names(kind, lv),
      ep: 100 * size,
      vit: vit[lv] ?? Math.round(((1200 + 240 * lv) * size) / 100) * 100,
      flushVit: flushVit[lv]!,
      items: items(lv).map(([id, nm]) => ({ id, nm })),
      itemsRandom: random?.(lv) ?? null,
    })),
);
