import { isNeeded, Kept, Kind } from '../src/net/blanks';
import { syncBlocks } from '../src/net/records';

/** What a server leaves out of its answers: all that is empty or zero, or what has not changed since it was told. */
export type LeavesOut = 'nothing' | 'empty' | 'known';

type Fields = Readonly<Record<string, unknown>>;

const isRecord = (value: unknown): value is Fields => !!value && typeof value === 'object';
const isEmpty = (value: unknown) => !value || (typeof value === 'object' && !Object.keys(value).length);

/** The plain value of a field's blank. */
const insideOf = (blank: unknown): unknown => (blank instanceof Kind ? insideOf(blank.blank) : blank);

/** What one player has been told, field by field and record by record. */
export class Told {
  private readonly values = new Map<Kept<unknown>, Map<string, string>>();

  /** Whether this value was the last that was told of the field; from now on it is. */
  knows(field: Kept<unknown>, record: string, value: unknown) {
    const told = this.values.get(field) ?? new Map<string, string>();
    const text = JSON.stringify(value);
    const isKnown = told.get(record) === text;
    this.values.set(field, told.set(record, text));
    return isKnown;
  }
}

/** The value without its empty fields; with `told`, without the fields that the player knows. */
function lean(value: unknown, blank: unknown, told?: Told): unknown {
  const inside = insideOf(blank);
  if (Array.isArray(value)) return value.map((entry) => lean(entry, Array.isArray(inside) ? inside[0] : null, told));
  if (!isRecord(value)) return value;
  const fields: Fields = isRecord(inside) ? inside : {};
  const record = Object.keys(fields).filter((key) => isNeeded(fields[key]));
  const name = record.map((key) => value[key]).join();
  return Object.fromEntries(
    Object.entries(value).flatMap(([key, one]) => {
      const field = fields[key];
      if (field instanceof Kept && !isNeeded(field) && told?.knows(field, name, one)) return [];
      const said = lean(one, field, told);
      return told || field instanceof Kept || (key === 'rs' && !(key in fields)) || !isEmpty(said) ? [[key, said]] : [];
    }),
  );
}

/** A message as a server with this habit writes it; `blank` is what the client reads of it. */
export function written(message: object, blank: object, leavesOut: LeavesOut, told: Told): object {
  if (leavesOut === 'nothing') return message;
  if (leavesOut === 'empty') return lean(message, { ...syncBlocks, ...blank }) as object;
  // Sync blocks are sent whole: they hold only changes, or everything for a client that has missed some.
  const [own, sync] = [true, false].map((isOwn) =>
    Object.fromEntries(Object.entries(message).filter(([key]) => key in blank === isOwn)),
  );
  return { ...sync, ...(lean(own, blank, told) as object) };
}
