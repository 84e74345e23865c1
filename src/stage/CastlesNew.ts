import { Chapters } from './Chapters';

/** The kinds of bonuses of map castles. */
export const CastleBuffType = {
  Property: 1,
  Points: 2,
  Hatching: 3,
  Debris: 4,
  Server1: 5,
  Blueprints: 6,
  Server2: 7,
  Adventure: 8,
} as const;
export type CastleBuffType = (typeof CastleBuffType)[keyof typeof CastleBuffType];

/** The bonus at one level: a number, or an amount for one property, kind of points or kind of adventure. */
export type CastleBuff = number | { id: number; nm: number };

/** A castle on the world map. */
export interface MapCastle {
  id: number;
  /** The stage at which it stands. */
  sid: number;
  /** Ore to raise it from level `lv`, at index `lv`. */
  upItem: readonly number[];
  type: CastleBuffType;
  /** By level, from 1. */
  buffs: readonly CastleBuff[];
}

const CASTLES = 16;

/** The costs and bonuses of one chapter's castles. */
interface Terms {
  upItem: (place: number) => readonly number[];
  health: readonly number[];
  rangedPower: readonly number[];
  others: readonly number[];
  debris: readonly number[];
}

const firstOre = (place: number) => {
  if (place <= 2) return [0, 5000, 8000, 12000, 18000];
  if (place <= 4) return [0, 8000, 12000, 16000, 20000];
  return place <= 7 ? [0, 12000, 15000, 18000, 22000] : [0, 15000, 18000, 21000, 24000];
};

const terms: readonly Terms[] = [
  {
    upItem: firstOre,
    health: [66, 188, 425, 775, 1239],
    rangedPower: [11, 31, 71, 129, 207],
    others: [7, 21, 47, 86, 138],
    debris: [110, 230, 340, 470, 590],
  },
  {
    upItem: () => [0, 30000, 37500, 45000, 52500],
    health: [578, 1270, 2076, 2996, 4030],
    rangedPower: [96, 211, 346, 499, 671],
    others: [64, 141, 230, 333, 447],
    debris: [120, 250, 390, 520, 660],
  },
  {
    upItem: () => [0, 75000, 90000, 105000, 120000],
    health: [1147, 2409, 3784, 5274, 6877],
    rangedPower: [191, 402, 631, 879, 1146],
    others: [128, 268, 421, 586, 765],
    debris: [140, 290, 440, 590, 750],
  },
  {
    upItem: () => [0, 150000, 165000, 180000, 195000],
    health: [1717, 3548, 5493, 7551, 9724],
    rangedPower: [286, 592, 916, 1259, 1621],
    others: [190, 394, 610, 839, 1080],
    debris: [160, 330, 500, 680, 860],
  },
];

const steps = (first: number) => [1, 2, 3, 4, 5].map((level) => Math.round(first * level * 1000) / 1000);
const of = (id: number, values: readonly number[]) => values.map((nm) => ({ id, nm }));

/** The bonus of the castle at a place of its chapter, the same in every chapter. */
function bonus(place: number, terms: Terms): Pick<MapCastle, 'type' | 'buffs'> {
  const property = (id: number, values = terms.others) => ({ type: CastleBuffType.Property, buffs: of(id, values) });
  const bonuses = [
    property(10, terms.health),
    { type: CastleBuffType.Adventure, buffs: of(1, steps(0.025)) },
    property(11),
    { type: CastleBuffType.Hatching, buffs: steps(0.03) },
    property(12, terms.rangedPower),
    { type: CastleBuffType.Server2, buffs: steps(0.025) },
    property(13),
    { type: CastleBuffType.Adventure, buffs: of(6, steps(0.025)) },
    property(14),
    { type: CastleBuffType.Blueprints, buffs: steps(0.025) },
    property(15),
    { type: CastleBuffType.Debris, buffs: terms.debris },
    property(16),
    { type: CastleBuffType.Points, buffs: of(1, steps(5)) },
    property(17),
    { type: CastleBuffType.Server1, buffs: steps(0.015) },
  ];
  return bonuses[place - 1] as Pick<MapCastle, 'type' | 'buffs'>;
}

/** The 64 castles of the world map by id, 16 to a chapter, each at the end of its stretch of stages. */
export const CastlesNew: Readonly<Record<string, MapCastle>> = Object.fromEntries(
  Chapters.flatMap(({ before, castles }, index) =>
    Array.from({ length: CASTLES }, (_, i) => {
      const place = i + 1;
      const id = index * CASTLES + place;
      const own = terms[index]!;
      return [id, { id, sid: before + castles * place, upItem: own.upItem(place), ...bonus(place, own) }];
    }),
  ),
);
