import { DAY, dayStart, daysBetween } from '../src/core/time';

/** When something runs: from one midnight to another. */
export interface Run {
  st: number;
  ed: number;
}
/** The run that a time belongs to, for a player who first came at the time `born`. */
export type Calendar = (now: number, born: number) => Run | undefined;

/** 0 is Sunday. */
export const Weekday = { Sunday: 0, Monday: 1, Tuesday: 2, Wednesday: 3, Thursday: 4, Friday: 5, Saturday: 6 } as const;

/** Each week, from a weekday on. */
export const weekly =
  (first: (typeof Weekday)[keyof typeof Weekday], days: number): Calendar =>
  (now) => {
    const passed = (new Date(now).getDay() - first + 7) % 7;
    return passed < days ? { st: dayStart(now, -passed), ed: dayStart(now, days - passed) } : undefined;
  };

/** All month, and then anew. */
export const monthly: Calendar = (now) => {
  const date = new Date(now);
  const first = (later: number) => new Date(date.getFullYear(), date.getMonth() + later).getTime();
  return { st: first(0), ed: first(1) };
};

/** A player's first days. */
export const firstDays =
  (days: number): Calendar =>
  (now, born) => {
    const ed = dayStart(born, days);
    return now < ed ? { st: dayStart(born), ed } : undefined;
  };

/** As `usual`, but a run in which a player first comes begins anew for him on that day, in full length. */
export const fromFirstDay =
  (usual: Calendar): Calendar =>
  (now, born) => {
    const met = usual(born, born);
    const ed = met && dayStart(born, daysBetween(met.st, met.ed));
    return ed && now < ed ? { st: dayStart(born), ed } : usual(now, born);
  };

/** In a player's second week that whole week, otherwise as `usual`. */
export const secondWeekOr =
  (usual: Calendar): Calendar =>
  (now, born) => {
    const own = { st: dayStart(born, 7), ed: dayStart(born, 14) };
    return own.st <= now && now < own.ed ? own : usual(now, born);
  };

/** The number of a week, for what changes weekly. */
export const weekOf = (time: number) => Math.round(time / (7 * DAY));
