import type { Act } from '../../gameserver/Act';
import { computerPlayer, names, type WholeHero } from '../../gameserver/computerPlayers';
import { timesOf } from '../../gameserver/deeds';
import type { GameServer } from '../../gameserver/GameServer';
import { sendMail } from '../../gameserver/mails';
import type { Player } from '../../gameserver/Player';
import { perPlayer } from '../../gameserver/perPlayer';
import { daysBetween } from '../core/time';
import { Arena } from './Arena';
import { tierOf } from './rules';

/** The ranks of the arena. */

/** The last place; below it there are no ranks. */
export const LAST_RANK = Arena.at(-1)!.max;

/** A player's rank; 0 before the first win. */
export const standing = perPlayer('arena', () => ({ rank: 0 }));
const rankOf = (player: Player) => standing.of(player).rank;

// The computer's fighters

const FIRST_ID = 2001;
const BEST = 90;
const WORST = 5;
const KINDS = [
  ...['贪吃的', '爱笑的', '早起的', '路过的', '不服输的', '打哈欠的', '会唱歌的', '迷路的', '认真的', '害羞的'],
  ...['戴花的', '热心的', '远方的', '想家的', '不怕冷的', '数星星的', '初来的', '带伞的', '赶路的', '爱睡觉的'],
];

/** The level of a fighter by his place: it falls by the same number each time the place is ten times lower. */
const levelOf = (place: number) => Math.round(BEST - ((BEST - WORST) * Math.log(place)) / Math.log(LAST_RANK));

const fighters = new Map<number, WholeHero>();

/** Nothing when it is a player's id. */
export function fighterBy(uid: number) {
  const isFighter = uid >= FIRST_ID && uid < FIRST_ID + LAST_RANK;
  if (isFighter && !fighters.has(uid)) fighters.set(uid, newFighter(uid));
  return fighters.get(uid);
}

export const allFighters = () => Array.from({ length: LAST_RANK }, (_, index) => fighterBy(FIRST_ID + index)!);

function newFighter(uid: number) {
  const place = uid - FIRST_ID + 1;
  const name = KINDS[(7 * place + Math.floor(place / names.length)) % KINDS.length]! + names[place % names.length]!;
  return computerPlayer(uid, name, levelOf(place), (place % 3) - 1);
}

/** At least so many ranks up and down. */
const AROUND = 5;

/** The ids of fighters of about this strength. */
export function fightersOf(strength: number): readonly number[] {
  let [better, worse] = [1, LAST_RANK];
  while (worse - better > 1) {
    const middle = Math.round((better + worse) / 2);
    if (fighterBy(FIRST_ID + middle - 1)!.ho.ft > strength) better = middle;
    else worse = middle;
  }
  const around = Math.max(AROUND, Math.ceil(worse / 20));
  const first = Math.min(LAST_RANK - 2 * around, Math.max(1, worse - around));
  return Array.from({ length: 2 * around }, (_, index) => FIRST_ID - 1 + first + index);
}
/** Who holds a rank. Players have the ranks that they have won, the computer's fighters fill the others. */
export function holderOf({ players }: GameServer, rank: number) {
  const ranks = [...players.all()].map((player) => ({ id: player.id, rank: rankOf(player) }));
  const holder = ranks.find((each) => each.rank === rank);
  const above = ranks.filter((each) => each.rank && each.rank < rank).length;
  return holder?.id ?? FIRST_ID + rank - 1 - above;
}

/** The next lower rank that no player holds; 0 when there is none. */
export function freeBelow({ players }: GameServer, rank: number) {
  const taken = new Set([...players.all()].map(rankOf));
  let free = rank + 1;
  while (taken.has(free)) free++;
  return free > LAST_RANK ? 0 : free;
}

// What a rank brings

const PLACE_MAIL = 24;
/** After a longer absence only so many days are paid. */
const MOST_DAYS = 7;

/** Pays for the player's rank, once for each day since the last visit. */
export function payRank(act: Act, day: number) {
  const { player } = act;
  const rank = rankOf(player) || (timesOf(player, 'arena') ? LAST_RANK + 1 : 0);
  const tier = tierOf(rank);
  if (!tier || !player.day) return;
  const place = rank > LAST_RANK ? `${LAST_RANK}名以外` : `第${rank}名`;
  const days = Math.min(MOST_DAYS, daysBetween(player.day, day));
  for (let i = 0; i < days; i++) {
    sendMail(act, { tp: PLACE_MAIL, cn: `你在竞技场排在${place}，这是当天的奖励。`, rw: tier.danItems });
  }
}
