import { Skill } from '../battle/Skill';
import { BasicConfig, RESET_PRICE } from '../core/tables/BasicConfig';
import type { AttributePoints } from '../net/operations/hero';
import { ATTRIBUTES, type HeroRecord, type Level } from '../net/records';
import { Talent } from './Talent';

/*
 * The rules of a hero's points. Functions that change a hero return the changed fields, or undefined when the change is
 * not possible.
 */

type Fields = Partial<HeroRecord> | undefined;

const sum = (numbers: readonly number[]) => numbers.reduce((total, number) => total + number, 0);

// Attributes

/** Points that have been given to attributes. */
export const pointsGiven = (hero: Required<AttributePoints>) => sum(ATTRIBUTES.map((key) => hero[key]));

/** Gives free points to attributes, up to `most` in all. */
export function assignPoints(hero: HeroRecord, points: AttributePoints, most: number): Fields {
  const spent = sum(ATTRIBUTES.map((key) => points[key] ?? 0));
  if (!spent || spent > hero.p || pointsGiven(hero) + spent > most) return undefined;
  const raised = ATTRIBUTES.map((key) => [key, hero[key] + (points[key] ?? 0)]);
  return { ...Object.fromEntries(raised), p: hero.p - spent };
}

export function takePointsBack(hero: HeroRecord): Fields {
  const given = pointsGiven(hero);
  return given ? { ...Object.fromEntries(ATTRIBUTES.map((key) => [key, 0])), p: hero.p + given } : undefined;
}

// Skills and talents

export interface Learnable {
  id: number;
  maxlv: number;
}

/** By the server's number of the kind: the fields with the free points and the levels, and the table. */
export const LEARNT = {
  1: { points: 's', levels: 'ss', table: Skill.filter(({ attackType }) => attackType === 1) },
  2: { points: 't', levels: 'ts', table: Talent },
} as const;
export type LearntKind = keyof typeof LEARNT;

/** Why a hero with so many free points cannot learn more levels; undefined when he can. A level costs one point. */
export function obstacle(points: number, level: number, { maxlv }: Learnable, by = 1) {
  if (points < by) return 'points';
  return level + by > maxlv ? 'last level' : undefined;
}

export const levelOf = (levels: readonly Level[], wanted: number) => levels.find(({ id }) => id === wanted)?.va ?? 0;

export function learn(hero: HeroRecord, kind: LearntKind, id: number, by = 1): Fields {
  const { points, levels, table } = LEARNT[kind];
  const row = table.find((each) => each.id === id);
  const level = levelOf(hero[levels], id);
  if (!row || by < 1 || obstacle(hero[points], level, row, by)) return undefined;
  const others = hero[levels].filter((each) => each.id !== id);
  return { [points]: hero[points] - by, [levels]: [...others, { id, va: level + by }] };
}

/** Takes all points back. Levels are sent as zeros, since the client keeps those that are left out. */
export function forget(hero: HeroRecord, kind: LearntKind): Fields {
  const { points, levels } = LEARNT[kind];
  const bought = sum(hero[levels].map(({ va }) => va));
  if (!bought) return undefined;
  return { [points]: hero[points] + bought, [levels]: hero[levels].map(({ id }) => ({ id, va: 0 })) };
}

// Taking points back

/** Their places in the server's list of prices. */
const PRICES = { attributes: 0, 1: 2, 2: 1 } as const;

/** Gems for taking back all points of one kind. */
export function resetPrice(kind: keyof typeof PRICES, config = BasicConfig.share()) {
  const price = config.contentBy(config.getData().cost_of_reset)?.[PRICES[kind]] ?? -1;
  return price < 0 ? RESET_PRICE : price;
}
