import { curve } from '../core/tables/curve';
import { PropertyID } from '../core/tables/Enum';

/** One skill by level; every list is read at level - 1. */
export interface SkillRow {
  id: number;
  /** 1 for the skills that a hero learns, 2 for the plain attacks. */
  attackType: 1 | 2;
  maxlv: number;
  /** Own turns until it can be used again. */
  cooltime: readonly number[];
  /** Rounds that its buff lasts. */
  times?: readonly number[];
  /** The property whose fight value the skill scales, and how. */
  normalId: number;
  normalMult: readonly number[];
  normalAdd: readonly number[];
  /** The poison's damage per round. */
  buffId: number;
  buffMult?: readonly number[];
  buffAdd?: readonly number[];
}

const { ClosePower, RangedPower } = PropertyID;
const LEVELS = 80;

const byLevel = (value: (level: number) => number) => Array.from({ length: LEVELS }, (_, i) => value(i + 1));

/** All skills add along one curve, each by its own base. */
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

/** Skill n is row n: double strike, poison blade, shield bash, healing, shield, melee, shot. */
export const Skill: readonly SkillRow[] = [
  learned({ id: 1, cooltime: 3, normalId: ClosePower, base: 1 / 7 }),
  learned({ id: 2, cooltime: 3, normalId: RangedPower, base: 13 / 30, times: () => 2, poison: 13 / 60 }),
  learned({ id: 3, cooltime: 4, normalId: ClosePower, base: 3 / 5, times: longerFrom41(1) }),
  learned({ id: 4, cooltime: 3, normalId: ClosePower, base: 3 / 2 }),
  learned({ id: 5, cooltime: 4, normalId: RangedPower, base: 2 / 3, times: longerFrom41(2) }),
  plain(6, ClosePower),
  plain(7, RangedPower),
];
