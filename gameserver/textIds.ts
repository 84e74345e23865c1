import { anId, Kind } from '../src/net/blanks';

type Fields = Readonly<Record<string, unknown>>;
const isRecord = (value: unknown): value is Fields => !!value && typeof value === 'object';

/** A message with all ids as texts, as some servers write them; `blank` is what the client reads of it. */
export function withTextIds(value: unknown, blank: unknown): unknown {
  if (blank === anId) return typeof value === 'number' ? String(value) : value;
  if (blank instanceof Kind) return withTextIds(value, blank.blank);
  if (Array.isArray(value))
    return value.map((entry) => withTextIds(entry, Array.isArray(blank) ? blank[0] : undefined));
  if (!isRecord(value) || !isRecord(blank)) return value;
  return Object.fromEntries(Object.entries(value).map(([key, one]) => [key, withTextIds(one, blank[key])]));
}
