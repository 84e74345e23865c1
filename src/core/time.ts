// In milliseconds, as all clocks count.
export const SECOND = 1000;
export const MINUTE = 60 * SECOND;
export const HOUR = 60 * MINUTE;
export const DAY = 24 * HOUR;

// Days are those of the device's calendar.

/** The midnight with which a day begins, or that of a day so much later. */
export function dayStart(time: number, later = 0) {
  const date = new Date(time);
  return new Date(date.getFullYear(), date.getMonth(), date.getDate() + later).getTime();
}

/** From one midnight to another; not every day has 24 hours. */
export const daysBetween = (from: number, to: number) => Math.round((to - from) / DAY);
