import type { ItemAmount } from '../core/tables/ItemAmount';
import { DAY, dayStart, daysBetween } from '../core/time';
import type { ClaimState } from '../core/widgets/ClaimRow';
import type { Invitee, SevenDayTask, ShareInfo, SignInfo } from '../net/operations/rewards';
import { SevenDays, type SevenDaysRow } from './SevenDays';
import { type InviteGift, ShareGiftAcc } from './ShareGifts';
import { Sign, SignNew } from './Sign';

// Sign-in

/** The reward that was taken last: on which day, as its midnight, and its place in the row. */
export interface Signed {
  at: number;
  day: number;
}

/** Where the player stands in the week of daily rewards. After a missed day it begins anew. */
export function dayInRow({ at, day }: Signed, today: number): Pick<SignInfo, 'id' | 'get'> {
  if (at === today) return { id: day, get: 1 };
  return { id: at === dayStart(today, -1) ? (day % Sign.length) + 1 : 1, get: 0 };
}

/** The same for a new player's rewards. They come once, and missed days do not matter. */
export function dayOfNewcomer({ at, day }: Signed, today: number): Pick<SignInfo, 'id1' | 'get1'> {
  const isTaken = at === today || day === SignNew.length;
  return { id1: isTaken ? day : day + 1, get1: isTaken ? 1 : 0 };
}

/** What a day of the week brings, so many times over. */
export function signReward(day: number, vip: number, times = 1): readonly ItemAmount[] {
  const { items = [], vipItems = [] } = Sign[day - 1] ?? {};
  return (vip > 0 ? vipItems : items).map(({ id, nm }) => ({ id, nm: nm * times }));
}

export const GRAND_PRIZE = SignNew.length;

/** How one of a new player's rewards stands. */
export function newcomerState({ id1, get1 }: Pick<SignInfo, 'id1' | 'get1'>, day: number): ClaimState {
  const reached = Math.min(id1, GRAND_PRIZE);
  if (!(day <= reached)) return 'shut';
  return day === reached && !get1 ? 'reached' : 'claimed';
}

// Seven days

export const SEVEN_DAYS = 7 * DAY;

/** A player who begins after this hour has too little left of the day: his first one is the next. */
const LATE = 20;

/** When the seven days begin for a player who first came at that time. */
export const firstMidnight = (born: number) => dayStart(born, new Date(born).getHours() >= LATE ? 1 : 0);

/** Which of the seven days it is: below 1 before they begin, above 7 when they are over. */
export const dayOfSeven = (start: number, now: number) => daysBetween(start, dayStart(now)) + 1;

export const goalsOf = (day: number) => SevenDays.filter((row) => row.day === day);

export const isGoalReached = ({ schedule }: SevenDaysRow, { sc, st }: SevenDayTask) => !st && sc >= schedule;

// Shares and invitations

/** First what can be claimed, then what cannot yet, then what was claimed. */
export function byState<Thing extends { state: ClaimState }>(things: readonly Thing[]) {
  const rank = ({ state }: Thing) => ['reached', 'open', 'shut', 'claimed'].indexOf(state);
  return [...things].sort((a, b) => rank(a) - rank(b));
}

/** The state of a gift for so many shares. */
export function shareState(info: ShareInfo | null, index: number): ClaimState {
  if (info?.cl[index] === 1) return 'claimed';
  return ShareGiftAcc[index]!.num <= (info?.nm ?? 0) ? 'reached' : 'shut';
}

/** The state of the gift for an invited friend: for coming (0) or for his level (1). */
export function inviteState({ lv }: InviteGift, friend: Invitee | undefined, kind: 0 | 1): ClaimState {
  if (!friend) return 'shut';
  if (friend.cl[kind] === 1) return 'claimed';
  return friend.ca >= lv ? 'reached' : 'shut';
}
