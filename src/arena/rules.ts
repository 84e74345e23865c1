import { BasicConfig } from '../core/tables/BasicConfig';
import { ItemId } from '../core/tables/ItemId';
import { LEARNT, pointsGiven } from '../hero/rules';
import type { HeroRecord } from '../net/records';
import { Arena } from './Arena';

/** From this level on players have the arena. */
export const ARENA_LEVEL = 12;

/** Their places in the numbers that the server sends; the local one has them in `gameserver/config.ts`. */
const AT = { challenges: 0, purchases: 1, won: 2, lost: 3, redraws: 8, paidRedraws: 9, redrawPrice: 10 } as const;

/** What the arena allows a day, what a duel brings, and what more of it costs. What the server does not say is 0. */
export function arenaRules(config = BasicConfig.share()) {
  const numbers = config.getData().arena_param ?? [];
  const entries = Object.entries(AT).map(([name, index]) => [name, numbers[index] ?? 0]);
  return Object.fromEntries(entries) as Record<keyof typeof AT, number>;
}

/** Gems for the next challenge while so many can still be bought today; nothing where the server names no price. */
export const challengePrice = (purchasesLeft: number, config = BasicConfig.share()): number | undefined =>
  config.getData().arena_buy?.[arenaRules(config).purchases - purchasesLeft];

/** Gems for other opponents while so many redraws are left today. Only the last ones cost something. */
export function redrawPrice(left: number, config = BasicConfig.share()) {
  const { paidRedraws, redrawPrice: price } = arenaRules(config);
  return left <= paidRedraws ? price : 0;
}

/** Gems for new goods in the shop. */
export const renewalPrice = (config = BasicConfig.share()) => config.contentBy(config.getData().arena_store)?.[1] ?? 0;

/** What a rank brings each day. Without a rank that is nothing. */
export const tierOf = (rank: number) => (rank > 0 ? Arena.findLast(({ min }) => rank >= min) : undefined);

// Points for the hero

type Points = Pick<HeroRecord, 'p' | 's' | 'ss' | 't' | 'ts' | 'sth' | 'prn' | 'blk' | 'doe' | 'crt'>;

const sum = (numbers: readonly number[]) => numbers.reduce((total, number) => total + number, 0);

function isLearnt(kind: keyof typeof LEARNT, hero: Points) {
  const { points, levels, table } = LEARNT[kind];
  return hero[points] + sum(hero[levels].map(({ va }) => va)) >= sum(table.map(({ maxlv }) => maxlv));
}

/** Whether the hero has all points of that kind that can ever be spent. */
export function hasAllPoints(item: number, hero: Points, config = BasicConfig.share()) {
  if (item === ItemId.AttributePoint) return hero.p + pointsGiven(hero) >= (config.getData().props_max ?? Infinity);
  if (item === ItemId.SkillPoint) return isLearnt(1, hero);
  return item === ItemId.TalentPoint && isLearnt(2, hero);
}
