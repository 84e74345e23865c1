import { SuitProperties } from '../core/tables/Enum';
import type { StatValue } from './Refining';

/** A set of equipment. `p2` to `p6` are granted once that many of its pieces are worn. */
export interface SuitRow {
  id: number;
  name: string;
  p2: StatValue[] | null;
  p3: StatValue[] | null;
  p4: StatValue[] | null;
  p5: StatValue[] | null;
  p6: StatValue[] | null;
  /** The items that belong to it, one for each slot at most. */
  parts: number[];
}

const { Power, Ranged, Block, Dodge, Crit, Close, RangedPower, DodgeChance, CritChance, Healt } = SuitProperties;

type Tiers = Partial<Record<'p2' | 'p3' | 'p4' | 'p5' | 'p6', [stat: number, amount: number]>>;

function suit(id: number, name: string, tiers: Tiers, parts: number[]): SuitRow {
  const bonus = (tier: Tiers[keyof Tiers]) => (tier ? [{ id: tier[0], nm: tier[1] }] : null);
  const { p2, p3, p4, p5, p6 } = tiers;
  const bonuses = { p2: bonus(p2), p3: bonus(p3), p4: bonus(p4), p5: bonus(p5), p6: bonus(p6) };
  return { id, name: `${name}套装`, ...bonuses, parts };
}

/** The pieces of a basic set: one number for each family (close weapon, shield, ranged weapon, hat, corselet, shoes). */
const basicParts = (id: number, families = [50, 51, 52, 53, 54, 55]) => families.map((family) => family * 100 + id + 3);

const basic = [
  suit(1, '丛林猎人', { p3: [RangedPower, 1560] }, basicParts(1, [50, 51, 52])),
  suit(2, '熟练的新手', { p2: [Healt, 21600] }, basicParts(2, [50, 52])),
  suit(3, '标准士兵', { p3: [CritChance, 4.14], p5: [Healt, 24840] }, basicParts(3, [50, 51, 53, 54, 55])),
  suit(4, '帝国伍长', { p3: [CritChance, 6.88], p5: [DodgeChance, 6.88] }, basicParts(4, [50, 51, 52, 54, 55])),
  suit(5, '帝国指挥官', { p3: [Close, 3008], p5: [DodgeChance, 7.52] }, basicParts(5, [50, 51, 52, 53, 54])),
  suit(6, '骷髅猎人', { p2: [DodgeChance, 8.24], p4: [Crit, 824], p6: [Power, 824] }, basicParts(6)),
  suit(7, '罗马', { p2: [Close, 4800], p4: [Crit, 1200], p6: [Ranged, 1200] }, basicParts(7)),
  suit(8, '光明骑士', { p2: [Healt, 76800], p4: [Block, 1280], p6: [Dodge, 1280] }, basicParts(8)),
  suit(9, '独眼船长', { p2: [CritChance, 13.7], p4: [Block, 1370], p6: [Power, 1370] }, basicParts(9)),
  suit(10, '深海潜伏者', { p2: [Block, 1848], p4: [Dodge, 1848], p6: [Power, 1848] }, basicParts(10)),
  suit(11, '扶桑武士', { p2: [Crit, 1944], p4: [Ranged, 1944], p6: [Power, 1944] }, basicParts(11)),
  suit(12, '野蛮狩猎者', { p2: [Dodge, 2052], p4: [Crit, 2052], p6: [Ranged, 2052] }, basicParts(12)),
];

/** What smiths call their work, by line (the attribute that it raises, in the order of the stats) and quality. */
export const smithWords = [
  ['巧劲', '强劲', '蛮力', '巨力', '神力'],
  ['尖锐', '锐利', '锋利', '寒光', '圣光'],
  ['坚固', '厚重', '厚实', '御劲', '御敌'],
  ['敏捷', '灵动', '迅捷', '极速', '幻影'],
  ['野性', '烈性', '烈火', '暴烈', '烈阳'],
];
const modelWords = ['探险', '铁匠', '士兵', '重甲', '罗马', '骑士', '船长', '深海', '武士', '野蛮'];

/** The stat that the four-piece bonus raises, by line; the other two raise the line's own. */
const fourPieceStats = [Crit, Dodge, Dodge, Power, Ranged];

/** By quality and model: the bonuses of two, four and six pieces. */
const amounts = [
  [[4], [6], [10], [13, 17], [18, 23], [25, 32], [35, 44, 70], [48, 60, 96], [66, 83, 132], [93, 116, 185]],
  [[4], [7], [12], [16, 20], [22, 27], [30, 38], [42, 52, 84], [58, 72, 116], [79, 99, 159], [111, 139, 222]],
  [[6], [9], [15], [20, 25], [27, 34], [38, 47], [52, 65, 105], [72, 90, 144], [99, 124, 198], [139, 174, 278]],
  [[9], [15], [23], [32, 40], [43, 54], [61, 76], [84, 105, 168], [116, 144, 231], [159, 198, 318], [222, 278, 444]],
  [[13], [21], [34], [47, 58], [63, 79], [89, 111], [122, 153, 244], [168, 211, 337], [232, 289, 463], [324, 405, 648]],
];

const lined = smithWords.flatMap((words, line) =>
  words.flatMap((word, tier) =>
    modelWords.map((model, digit) => {
      const id = (line + 1) * 100 + (tier + 1) * 10 + digit;
      const [two, four, six] = amounts[tier]?.[digit] ?? [];
      const own = line + 1;
      const tiers: Tiers = {};
      if (two) tiers.p2 = [own, two];
      if (four) tiers.p4 = [fourPieceStats[line] ?? own, four];
      if (six) tiers.p6 = [id >= 246 && id <= 249 ? Power : own, six];
      const parts = [1, 2, 3, 4, 5, 6].map((slot) => 10000 + (id - digit) * 10 + slot * 10 + digit);
      return suit(id, word + model, tiers, parts);
    }),
  ),
);

/** Every set, by id: 1 to 12 of basic things, the others of what smiths make. */
export const Suits: Readonly<Record<number, SuitRow>> = Object.fromEntries(
  [...basic, ...lined].map((row) => [row.id, row]),
);
