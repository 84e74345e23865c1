import { ActColId, ActvityId } from '../core/tables/Enum';
import type { ItemAmount } from '../core/tables/ItemAmount';
import { ItemId } from '../core/tables/ItemId';
import { dayStart } from '../core/time';
import { type Filled, fill } from '../net/blanks';
import type { ActivityRecord } from '../net/operations/events';
import { itemAmount } from '../net/records';

const { SingleRecharge, PreferentialGift, MonthCard, DailyGift, PetMonthCard, WeekCard } = ActvityId;
const { CumulativeRecharge, ContinuousRecharge } = ActvityId;
const { Recycling, FreeSpirit, FestivalLanding, FestivalExchange, NewServiceExchang } = ActColId;

/** The gift for the time online: no screen lists it, it is claimed at home. */
export const ONLINE_GIFT = 201;
/** The gifts for levels, which have a screen of their own. */
export const LEVEL_GIFT = 108;

/** Of a slot: not reached yet, to be claimed, claimed. */
export const SlotState = { Unmet: 0, Open: 1, Taken: 2 } as const;

export const CARD_ACTIVITIES: readonly number[] = [MonthCard, PetMonthCard, WeekCard];
/** Things are given for others, as often as the slot allows. */
export const EXCHANGES: readonly number[] = [FestivalExchange, NewServiceExchang];

const between = (id: number, first: number, last: number) => first <= id && id <= last;

/** The activities that are shown under "特惠" and under "福利". */
export const isOffer = (id: number) => between(id, 1, 8) || between(id, 10, 30) || between(id, 51, 60);
export const isWelfare = (id: number) => (Object.values(ActColId) as number[]).includes(id);

/** The kind of an activity: what it looks like and how it counts. Several may be of one kind. */
export function getShowId(id: number): number {
  if (id === 1 || between(id, 11, 20)) return PreferentialGift;
  if (id === 5 || between(id, 51, 60)) return ContinuousRecharge;
  return between(id, 21, 30) ? SingleRecharge : id;
}

// Time: days are those of the device's calendar

type Span = readonly [from: number, to: number];
const within = ([from, to]: Span, now: number) => from <= now && now <= to;

export const isRunning = ({ ever, st, ed }: Pick<ActivityRecord, 'ever' | 'st' | 'ed'>, now: number) =>
  !!ever || (st <= now && now < ed);

/** The day of a festival on which one of its gifts can be had. */
export const festivalDay = ({ st, ed, items }: ActivityRecord, day: number): Span => [
  day ? dayStart(st, day) : st,
  day === items.length - 1 ? ed : dayStart(st, day + 1) - 1,
];

/** The number in `att` that belongs to a slot; 0 when it is missing or has a wrong type. */
export const numberOf = ({ att }: ActivityRecord, slot: number) => fill([0], att)[slot] ?? 0;

/** When a free meal can be had today; it may last past midnight. */
function mealTime(record: ActivityRecord, meal: number, now: number): Span {
  const from = new Date(dayStart(now)).setHours(record.cond[meal] ?? 0);
  return [from, from + numberOf(record, meal) * 60_000];
}

/** The next gift for the time online, and when it can be claimed. */
export function ripening({ st, sc, con, cond, items }: ActivityRecord) {
  const idx = con.indexOf(SlotState.Unmet);
  return idx < 0 ? null : { idx, at: st - 1000 * sc + 60_000 * (cond[idx] ?? 0), items: items[idx] ?? [] };
}

// What a slot asks for, and whether it is there

/** The offer for gems: `rw` for `gem` gems, `buy` times a day. */
const offer = { gem: 0, buy: 0, rw: [itemAmount] };
export type DailyOffer = Filled<typeof offer>;
export const dailyOffer = ({ att }: ActivityRecord) => fill(offer, att);

/** What is handed in for a slot's reward. */
export function priceOf(record: ActivityRecord, slot: number): ItemAmount | undefined {
  const { id, cond, att } = record;
  if (id === DailyGift) return { id: ItemId.Gem, nm: dailyOffer(record).gem };
  if (id === Recycling) return { id: cond[slot]!, nm: numberOf(record, slot) };
  return EXCHANGES.includes(id) ? (att as ItemAmount[] | undefined)?.[slot] : undefined;
}

/** What `isOpen` has to know of the player and the time. */
export interface Means {
  now: number;
  numByItem(id: number): number;
  /** Until when a card lasts; 0 without one. */
  cardEnd(id: number): number;
}

export const isCardActive = (end: number, now: number) => end > 0 && now <= end;

/** Whether the player can claim a slot's reward, or make the exchange, at this moment. */
export function isOpen(record: ActivityRecord, slot: number, { now, numByItem, cardEnd }: Means) {
  const { id, con, cond, sc } = record;
  const state = con[slot] ?? 0;
  const isThere = (price = priceOf(record, slot)) => !!price && numByItem(price.id) >= price.nm;
  switch (getShowId(id)) {
    case MonthCard:
    case PetMonthCard:
    case WeekCard:
      return state !== SlotState.Taken && isCardActive(cardEnd(id), now);
    case DailyGift:
      return state < dailyOffer(record).buy;
    case ContinuousRecharge:
      return slot <= sc && state === SlotState.Open;
    case Recycling:
      return numberOf(record, slot) > 0 && isThere();
    case FestivalExchange:
    case NewServiceExchang:
      return state < cond[slot]! && isThere();
    case FreeSpirit:
      return state !== SlotState.Taken && within(mealTime(record, slot, now), now);
    case FestivalLanding:
      return state === SlotState.Unmet && within(festivalDay(record, slot), now);
    case ONLINE_GIFT:
      return ripening(record)?.idx === slot && ripening(record)!.at <= now;
    default:
      return state === SlotState.Open;
  }
}

const MONEY: readonly (number | undefined)[] = [ItemId.Gold, ItemId.Gem];

/**
 * How many rewards wait to be claimed, for the red dots. Those that cost gems or gold do not count, nor do days of
 * payment that are still to come.
 */
export function countOpen(record: ActivityRecord, means: Means) {
  const days = getShowId(record.id) === ContinuousRecharge ? record.sc : record.items.length;
  const calls = (slot: number) => !MONEY.includes(priceOf(record, slot)?.id) && isOpen(record, slot, means);
  return record.items.filter((_, slot) => slot < days && calls(slot)).length;
}

/** Nothing is left to reach or to claim: the activity is no longer shown. */
export const isUsedUp = ({ id, con }: ActivityRecord) =>
  id === CumulativeRecharge && con.every((state) => state === SlotState.Taken);

/** The tier of the piggy bank that is sold after so many openings; after the fifth tier it stays the fifth. */
export const tierAfter = (openings: number) => Math.min(openings, 4) + 1;
