import { ActColId, ActvityId } from '../core/tables/Enum';
import { format, get, replace } from '../core/texts/LocalizeService';
import { twoDigits } from '../core/texts/TimeFormat';
import type { Gift } from '../core/widgets/GiftRow';
import { Utils } from '../core/zorv/Utils';
import type { ActivityRecord } from '../net/operations/events';
import { festivalDay, getShowId, numberOf, SlotState } from './rules';

const { SingleRecharge, PreferentialGift, CumulativeRecharge, NewUserRecharge, ContinuousRecharge } = ActvityId;
const { FreeSpirit, FestivalLanding, GemCost, GoldCost } = ActColId;

/** What a slot waits for, by the kind of its activity: text keys with a place for the number. */
const ASKS: Readonly<Record<number, string>> = {
  [SingleRecharge]: 'TID_PRE_ACTIVITY_0_T',
  [PreferentialGift]: 'TID_PRE_ACTIVITY_1_T',
  [NewUserRecharge]: 'TID_PRE_ACTIVITY_1_T',
  [CumulativeRecharge]: 'TID_PRE_ACTIVITY_4_ADD',
  [ContinuousRecharge]: 'TID_PRE_ACTIVITY_5_DAY',
  [GemCost]: 'ACT_COL_COST_GEM',
  [GoldCost]: 'ACT_COL_COST_GOLD',
};
/** In these the number is a day or an hour, so there is no progress to show. */
const UNCOUNTED: readonly number[] = [ContinuousRecharge, FreeSpirit, FestivalLanding];

/** "午餐：12:00-13:30". */
function mealName(record: ActivityRecord, meal: number) {
  const hour = record.cond[meal] ?? 0;
  const minutes = numberOf(record, meal);
  const end = `${hour + Math.floor(minutes / 60)}:${twoDigits(minutes % 60)}`;
  return get(`ACT_COL_FOOD_${meal}`).replace('%s', `${hour}:00`).replace('%e', end);
}

function titleOf(record: ActivityRecord, slot: number) {
  if (record.id === FreeSpirit) return mealName(record, slot);
  if (record.id === FestivalLanding) return format('ACT_COL_FESDAT_DAY', slot + 1);
  const wanted = record.cond[slot] ?? 0;
  const amount = record.id === GoldCost ? Utils.share().formatnumberthousands(wanted) : wanted;
  // A shortened number is a text, but belongs in a number's place.
  return replace(get(ASKS[getShowId(record.id)] ?? ''), 'number', amount);
}

/** Today's gifts of a festival come first, then those to come, then those that are over. */
const Day = { Today: 0, ToCome: 1, Over: 2 } as const;
function dayOf(record: ActivityRecord, slot: number, now: number) {
  const [from, to] = festivalDay(record, slot);
  if (now < from) return Day.ToCome;
  return now > to ? Day.Over : Day.Today;
}

function wordsOf(record: ActivityRecord, slot: number, now: number) {
  if (record.id === FreeSpirit) return 'ACT_COL_FOOD_NO';
  if (record.id !== FestivalLanding) return 'TID_NOT_FINISHED';
  return dayOf(record, slot, now) === Day.ToCome ? 'ACT_COL_FESDAT_NO' : 'ACT_COL_FESDAT_GONE';
}

function orderOf(record: ActivityRecord, slot: number, now: number) {
  if (record.id === FestivalLanding) return dayOf(record, slot, now);
  if (record.id !== GemCost && record.id !== GoldCost) return 0;
  // Of two that ask for the same, the one with more progress comes first.
  return (record.cond[slot] ?? 0) - (record.con[slot] ?? 0) / 10;
}

/** What an activity gives, in the order in which it is shown. The `id` of each is its slot, from 1 on. */
export function giftsOf(record: ActivityRecord, now: number, isOpen: (slot: number) => boolean): Gift[] {
  const stateOf = (slot: number) => {
    if (record.con[slot] === SlotState.Taken) return 'claimed';
    return isOpen(slot) ? 'reached' : 'shut';
  };
  return record.items
    .map((items, slot) => ({ items, slot, order: orderOf(record, slot, now) }))
    .sort((a, b) => a.order - b.order || a.slot - b.slot)
    .map(({ items, slot }) => ({
      ...{ id: slot + 1, title: titleOf(record, slot), items, state: stateOf(slot) },
      words: get(wordsOf(record, slot, now)),
      ...(!UNCOUNTED.includes(getShowId(record.id)) && { reached: record.sc, target: record.cond[slot] ?? 0 }),
    }));
}
