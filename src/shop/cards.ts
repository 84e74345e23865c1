import { ActvityId } from '../core/tables/Enum';

/** Each gives something when it is bought, and each day while it lasts. */
export const Cards = [
  { activity: ActvityId.MonthCard, icon: 'store_gem_month', days: 30, reward: 'month_reward' },
  { activity: ActvityId.PetMonthCard, icon: 'store_gem_month_2', days: 30, reward: 'month2_reward' },
  { activity: ActvityId.WeekCard, icon: 'store_gem_week', days: 7, reward: 'week_reward' },
] as const;
export type Card = (typeof Cards)[number];

/** By the activity that hands out its daily reward, or by its picture. */
export const cardBy = (mark: number | string | null): Card | undefined =>
  Cards.find(({ activity, icon }) => activity === mark || icon === mark);
