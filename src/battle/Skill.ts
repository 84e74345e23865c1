import { curve } from '../core/tables/curve';
import { PropertyID } from '../core/tables/Enum';

/** One skill. Its lists have one value for each level; that of level 1 is at index 0. */
export interface SkillRow {
  id: number;
  /** 1 for the skills that a hero learns, 2 for the plain attacks. */
  attackType: 1 | 2;
  maxlv: number;
  /** The fighter's own turns until the skill can be used again. */
  cooltime: readonly number[];
  /** The rounds that its buff lasts. */
  times?: readonly number[];
  /** The id of the property from which its damage follows, with a factor and an addend. */
  normalId: number;
  normalMult: readonly number[];
  normalAdd: readonly number[];
  /** The same for the damage of its poison in each round. */
  buffId: number;
  buffMult?: readonly number[];
  buffAdd?: readonly number[];
}

const { ClosePower, RangedPower } = PropertyID;
const LEVELS = 80;

const byLevel = (value: (level: number) => number) => Array.from({ length: LEVELS }, (_, i) => value(i + 1));

/** The growth by level of what skills add. Each skill multiplies it by its own base. */
const growth = curve([
  [1, 70],
  [2, 92.75],
  [5, 243.2],
  [10, 650.5],
  [20, 1847.4],
  [30, 3420],
  [40, 5294],
  [41, 5496],
  [50, 7426.6],
  [60, 9789.3],
  [70, 12362],
  [80, 15128.3],
]);
const mult = (base: number) => byLevel((level) => Math.round(base * (1 + (level - 1) / 100) * 1000) / 1000);
const add = (base: number) => byLevel((level) => Math.round(base * growth(level)));

interface Learned {
  id: number;
  cooltime: number;
  normalId: number;
  base: number;
  times?: (level: number) => number;
  poison?: number;
}

const learned = ({ id, cooltime, normalId, base, times, poison }: Learned): SkillRow => ({
  id,
  attackType: 1,
  maxlv: LEVELS,
  cooltime: byLevel(() => cooltime),
  ...(times && { times: byLevel(times) }),
  normalId,
  normalMult: mult(base),
  normalAdd: add(base),
  buffId: poison ? normalId : 0,
  ...(poison && { buffMult: mult(poison), buffAdd: add(poison) }),
});

const plain = (id: number, normalId: number): SkillRow => ({
  id,
  attackType: 2,
  maxlv: 1,
  cooltime: [0],
  normalId,
  normalMult: [1],
  normalAdd: [0],
  buffId: 0,
});

const longerFrom41 = (rounds: number) => (level: number) => (level > 40 ? rounds + 1 : rounds);

/** All skills, by id from 1 on: double strike, poison blade, shield bash, healing, shield, blow, shot. */
export const Skill: readonly SkillRow[] = [
  learned({ id: 1, cooltime: 3, normalId: ClosePower, base: 1 / 7 }),
  learned({ id: 2, cooltime: 3, normalId: RangedPower, base: 13 / 30, times: () => 2, poison: 13 / 60 }),
  learned({ id: 3, cooltime: 4, normalId: ClosePower, base: 3 / 5, times: longerFrom41(1) }),
  learned({ id: 4, cooltime: 3, normalId: ClosePower, base: 3 / 2 }),
  learned({ id: 5, cooltime: 4, normalId: RangedPower, base: 2 / 3, times: longerFrom41(2) }),
  plain(6, ClosePower),
  plain(7, RangedPower),
];
