export const twoDigits = (value: number) => String(value).padStart(2, '0');

/**
 * Fills a pattern with a local date: runs of "y", "M", "d", "h" (0 to 23), "m", "s", "q" (quarter) and "S"
 * (milliseconds); a run of one letter gives the plain number, a longer one two digits.
 */
export function formatDate(date: Date, pattern: string) {
  const parts: Record<string, number> = {
    M: date.getMonth() + 1,
    d: date.getDate(),
    h: date.getHours(),
    m: date.getMinutes(),
    s: date.getSeconds(),
    q: Math.floor((date.getMonth() + 3) / 3),
    S: date.getMilliseconds(),
  };
  return pattern
    .replace(/y+/, (run) => String(date.getFullYear()).slice(-run.length))
    .replace(/([MdhmsqS])\1*/g, (run, letter) =>
      run.length > 1 ? twoDigits(parts[letter] ?? 0) : String(parts[letter]),
    );
}

/** [hours, minutes, seconds]; a fraction stays with the seconds. */
export function getHMS(seconds: number): [number, number, number] {
  const rest = seconds % 3600;
  return [Math.floor(seconds / 3600), Math.floor(rest / 60), rest % 60];
}

/** [days, hours, minutes, seconds]. */
export function getDHMS(seconds: number): [number, number, number, number] {
  const [hours, minutes, rest] = getHMS(seconds);
  return [Math.floor(hours / 24), hours % 24, minutes, rest];
}

const wholeSeconds = (milliseconds: number) => getDHMS(Math.floor(Math.max(0, milliseconds) / 1000));

/** What is left of a time: "00:59", "1:00:00", "1天1:01:01". */
export function downFormat(milliseconds: number) {
  const [days, hours, minutes, seconds] = wholeSeconds(milliseconds);
  return `${days ? `${days}天` : ''}${hours ? `${hours}:` : ''}${twoDigits(minutes)}:${twoDigits(seconds)}`;
}

/** "01:05" or "10:00:00"; whole days are left out. */
export function getFormatMS(milliseconds: number) {
  const [, hours, minutes, seconds] = wholeSeconds(milliseconds);
  return `${hours ? `${twoDigits(hours)}:` : ''}${twoDigits(minutes)}:${twoDigits(seconds)}`;
}

/** As `getFormatMS`, with the days in front: "1天 01:01:01". */
export function getFormatDHMS(milliseconds: number) {
  const [days] = wholeSeconds(milliseconds);
  return (days ? `${days}天 ` : '') + getFormatMS(milliseconds);
}

/** "2019/03/05 08:04:09", local time. */
export const getTimeStamp = (milliseconds: number) => formatDate(new Date(milliseconds), 'yyyy/MM/dd hh:mm:ss');

/** "2019-03-05 08:04:09", local time. */
export const getFormatString = (milliseconds: number) => formatDate(new Date(milliseconds), 'yyyy-MM-dd hh:mm:ss');
