import type { RefiningRow, StatValue } from '../../src/equipment/Refining';
import { Suits } from '../../src/equipment/Suits';
import { type Worn, worn } from './worn';

const sum = (numbers: readonly number[]) => numbers.reduce((total, number) => total + number, 0);
const stat = (id: number, value: number): StatValue[] => [{ id, nm: Math.round(value) }];

const suitOf = new Map(Object.values(Suits).flatMap(({ id, parts }) => parts.map((part) => [part, id])));

// The basic things. By slot: the first and second property (0 for none). Wearing a thing asks for the first, except for
// the shield, which asks for strength.
const basicStats = [
  [1, 3, 1],
  [2, 5, 2],
  [3, 2, 1],
  [5, 0, 5],
  [3, 1, 3],
  [4, 0, 4],
] as const;

/** By look: material value, first and second property, what wearing it asks for, and what ten levels of refining add. */
const basicLevels: [exp: number, first: number, second: number, limit: number, refining: number[]][] = [
  [6, 29, 14, 8, [2, 2, 3, 3, 3, 4, 4, 5, 5, 5]],
  [10, 42, 21, 11, [3, 3, 4, 4, 5, 5, 6, 7, 7, 8]],
  [14, 56, 28, 14, [4, 4, 5, 6, 7, 7, 8, 9, 10, 10]],
  [34, 97, 49, 26, [8, 10, 11, 13, 15, 16, 18, 20, 21, 23]],
  [40, 112, 56, 29, [9, 11, 13, 15, 17, 19, 21, 23, 25, 27]],
  [46, 129, 64, 32, [11, 13, 15, 17, 20, 22, 24, 26, 28, 31]],
  [87, 183, 92, 47, [18, 22, 25, 29, 33, 36, 40, 43, 47, 51]],
  [96, 201, 100, 50, [20, 24, 28, 32, 36, 40, 44, 47, 51, 55]],
  [105, 220, 110, 53, [22, 26, 30, 35, 39, 43, 48, 52, 56, 61]],
  [177, 288, 144, 68, [32, 38, 44, 51, 57, 63, 69, 76, 82, 88]],
  [190, 307, 154, 71, [34, 40, 47, 54, 61, 67, 74, 81, 88, 94]],
  [203, 329, 164, 74, [36, 43, 50, 58, 65, 72, 79, 87, 94, 101]],
  [316, 411, 205, 89, [49, 58, 68, 78, 88, 97, 107, 117, 126, 136]],
  [334, 432, 216, 92, [51, 61, 72, 82, 92, 102, 113, 123, 133, 143]],
  [352, 456, 228, 95, [54, 65, 76, 86, 97, 108, 119, 130, 140, 151]],
];

function ofBasic({ id, name, slot, style, quality }: Worn): RefiningRow {
  const [exp, first, second, limit, refining] = basicLevels[style.style - 1]!;
  const [firstStat, secondStat, limitStat] = basicStats[slot - 1]!;
  const expMax = exp * (45 - 5 * quality);
  return {
    itemId: id,
    name,
    prop1: stat(firstStat, first),
    prop2: secondStat ? stat(secondStat, second) : null,
    prop3: null,
    refining1: refining,
    refining2: refining,
    refining3: null,
    limit: stat(limitStat, limit),
    exp,
    upExp: refining.map((_, level) => Math.round((expMax * (5 + level)) / 95)),
    suitId: suitOf.get(id) ?? 0,
    expMax,
  };
}

// The others. By slot: the stats of the properties, the first property of the poorest and the best model, and what
// thirty levels of refining add to each property.
const linedStats: [stats: number[], poorest: number, best: number, refined: number[]][] = [
  [[1, 3], 33, 778, [972, 486]],
  [[2, 4], 22, 555, [972, 486]],
  [[3, 4], 26, 648, [1134, 324]],
  [[5, 2], 21, 463, [810, 243]],
  [[5, 1, 2], 21, 463, [810, 405, 405]],
  [[4, 1], 19, 463, [810, 405]],
];
const materialValues = [500, 600, 800, 1000, 1300, 1700, 2300, 3000, 3900, 5400];
const limits = [4, 18, 56, 123, 209, 323, 512, 748, 1126, 1577];
/** How much more a better quality gives. */
const qualityFactors = [1, 1.2, 1.5, 2.4, 3.5];
/** Found things give more from the start than a smith's, but belong to no set and gain less by refining. */
const foundFactor = { base: 1.5, refining: 0.8, material: 0.5 };
/**
 * From purple on the smith's things are better than those found on the road at the time when he can make them: model by
 * model they surpass finds of the grade in this table.
 */
const MASTERLY = 4;
const masterGrades = [2, 2.8, 4.2, 5.4, 6.6, 7.8, 8.8, 9.6, 10.3, 11];
const MASTERY = 1.25;
/** The factor of the plainest things, with which newcomers begin. */
const RAGS = 0.15;

const steps = [
  3, 6, 9, 12, 15, 19, 24, 29, 36, 43, 53, 64, 78, 94, 112, 134, 160, 189, 222, 259, 302, 349, 403, 463, 529, 601, 682,
  770, 867, 972,
];
const upExp = [
  500, 2000, 2000, 2000, 3000, 4000, 5000, 6000, 8000, 10000, 13000, 16000, 20000, 24000, 29000, 34000, 40000, 46000,
  54000, 62000, 67000, 72000, 78000, 83000, 89000, 95000, 101000, 107000, 114000, 120000,
];

/** The line's own stat comes second, unless the piece has it already. */
function statsOf(line: number, [first = 0, ...others]: readonly number[]) {
  return line === 1 || line === first || others.includes(line) ? [first, ...others] : [first, line, ...others.slice(1)];
}

function ofLined({ id, slot, style, model, line, quality, made }: Worn): RefiningRow {
  const [stats, poorest, best, refined] = linedStats[slot - 1]!;
  const factor = qualityFactors[quality - 1]!;
  const isRags = !made && quality === 1 && model === 0;
  const isMasterly = made && quality >= MASTERLY;
  const grade = isMasterly ? masterGrades[model]! : model;
  const origin = isMasterly ? MASTERY : made ? 1 : isRags ? RAGS : foundFactor.base;
  const base = poorest * (best / poorest) ** ((grade / 9) ** 1.0225) * factor * origin;
  const growth = factor * (made ? 1 : foundFactor.refining);
  const share = (property: number) => refined[property]! / refined[0]!;
  const [first = 0, second = 0, third] = statsOf(line, stats);
  const gains = (property: number) =>
    steps.map((step) => Math.round((step * refined[property]! * growth) / steps[steps.length - 1]!));
  return {
    itemId: id,
    name: `${style.names[slot - 1]}${id}`,
    prop1: stat(first, base),
    prop2: stat(second, base * share(1)),
    prop3: third ? stat(third, base * share(2)) : null,
    refining1: gains(0),
    refining2: gains(1),
    refining3: third ? gains(2) : null,
    limit: stat(first, limits[model]!),
    exp: Math.round(materialValues[model]! * factor * (made ? 1 : foundFactor.material)),
    upExp,
    suitId: suitOf.get(id) ?? 0,
    expMax: sum(upExp),
  };
}

/** The table "data/Refining". */
export const refining: readonly RefiningRow[] = worn.map((thing) => (thing.line ? ofLined(thing) : ofBasic(thing)));
