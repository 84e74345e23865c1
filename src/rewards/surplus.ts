import { format } from '../core/texts/LocalizeService';
import { getDHMS } from '../core/texts/TimeFormat';

const UNITS = ['TID_DAY', 'TID_HOUR', 'TID_MINUTE', 'TID_SECOND_F2'];

/** What is left of a time, by its largest unit alone: "剩余3天". */
export function surplus(milliseconds: number) {
  const parts = getDHMS(Math.floor(Math.max(0, milliseconds) / 1000));
  const largest = parts.findIndex((part, unit) => part > 0 || unit === UNITS.length - 1);
  return format('TID_SURPLUS_', format(UNITS[largest]!, parts[largest]!));
}
