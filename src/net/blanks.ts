import type { Id } from '../core/tables/Id';
import { parseJson } from './json';

/**
 * Says what it means when a peer leaves out a field of a record. A blank has a value for each field: that value is read
 * when the field is left out, and its type is the field's type. A list has one entry as its example. `kept` marks
 * fields that are unchanged when they are left out. `fill` makes a complete record of a message and its blank. It is
 * called once, where the message arrives, so all later code can rely on the types.
 *
 *     const friend = { fuid: must(0), name: '', gifts: [itemAmount], rank: maybe(0), given: kept(0) };
 *     type Friend = Filled<typeof friend>;
 */
export type Filled<Blank> =
  Blank extends Kind<infer Value>
    ? Value
    : Blank extends (infer Entry)[]
      ? Filled<Entry>[]
      : Blank extends readonly unknown[]
        ? Blank
        : Blank extends object
          ? Fields<Blank>
          : Blank;

type Fields<Blank> = {
  [Key in keyof Blank as undefined extends Filled<Blank[Key]> ? never : Key]: Filled<Blank[Key]>;
} & {
  [Key in keyof Blank as undefined extends Filled<Blank[Key]> ? Key : never]?: Filled<Blank[Key]>;
} extends infer Whole
  ? { [Key in keyof Whole]: Whole[Key] }
  : never;

/** A field for which an example is not enough. `read` returns undefined for a wrong value; `blank` is the value's own. */
export class Kind<Value> {
  constructor(
    readonly read: (told: unknown) => Value | undefined,
    readonly empty: () => Value = () => undefined as Value,
    readonly blank?: unknown,
  ) {}
}

/** A field without which a record means nothing: such a record is left out of lists, and such a push is dropped. */
export class Needed<Value> extends Kind<Value> {}
export const must = <Blank>(blank: Blank) => new Needed(reader(blank), () => fill(blank, undefined), blank);

/** A field that is undefined when it was left out. */
export const maybe = <Blank>(blank: Blank) => new Kind<Filled<Blank> | undefined>(reader(blank), undefined, blank);

/** A field that is sent only when it has changed. Left out it is undefined, so that no zero replaces the known value. */
export class Kept<Value> extends Kind<Value | undefined> {}
export const kept = <Blank>(blank: Blank) => new Kept<Filled<Blank>>(reader(blank), undefined, blank);

type ChangesOf<Blank> = { [Key in keyof Blank]: Kept<Filled<Blank[Key]>> };
/** The blank of a record that tells only what has changed in it. */
export const changesOf = <Blank extends object>(blank: Blank) =>
  Object.fromEntries(Object.entries(blank).map(([key, field]) => [key, kept<unknown>(field)])) as ChangesOf<Blank>;

/** Whether a record needs the field. That holds for a record of changes too. */
export const isNeeded = (field: unknown): boolean =>
  field instanceof Needed || (field instanceof Kept && isNeeded(field.blank));

/** Values by id. */
export const byId = <Blank>(blank: Blank) =>
  new Kind<Record<string, Filled<Blank>>>(
    (told) =>
      isObject(told) ? Object.fromEntries(Object.entries(told).map(([id, one]) => [id, fill(blank, one)])) : undefined,
    () => ({}),
  );

/** The id of somebody or something that the server alone counts; 0 when it is left out. */
export const anId = new Kind<Id>(
  (told) => {
    const isId = typeof told === 'number' || typeof told === 'bigint' || typeof told === 'string';
    return isId && told !== '0' ? told : undefined;
  },
  () => 0,
);

/** Any value, as it was sent. */
export const anything = new Kind<unknown>((told) => told);
/** Any record or list, as it was sent. */
export const anyRecord = new Kind<object | undefined>(parsed);

export const fill = <Blank>(blank: Blank, told: unknown) => whole(blank, told) as Filled<Blank>;

/** Whether a record has all fields that it needs. */
export const isWhole = (blank: object, told: unknown) =>
  isObject(told) && Object.entries(blank).every(([key, field]) => !(isNeeded(field) && !told[key]));

const isObject = (value: unknown): value is Readonly<Record<string, unknown>> => !!value && typeof value === 'object';

const reader =
  <Blank>(blank: Blank) =>
  (told: unknown) =>
    read(blank, told) as Filled<Blank> | undefined;

const whole = (blank: unknown, told: unknown) => read(blank, told) ?? empty(blank);

/** Undefined for a value of a wrong kind. */
function read(blank: unknown, told: unknown): unknown {
  if (told === undefined || told === null) return undefined;
  if (blank instanceof Kind) return blank.read(told);
  if (typeof blank === 'string') return isObject(told) ? undefined : String(told);
  if (typeof blank === 'boolean') return isObject(told) ? undefined : !['false', '0', ''].includes(String(told));
  if (typeof blank === 'number') return isObject(told) || !Number.isFinite(Number(told)) ? undefined : Number(told);
  const value = parsed(told);
  if (!value) return Array.isArray(blank) ? alone(blank[0], told) : undefined;
  return Array.isArray(blank) ? entries(blank[0], value) : fields(blank as object, value);
}

/** Some servers write a list of one number or id as that alone, and none as 0. */
function alone(blank: unknown, told: unknown) {
  const entry = read(blank, told);
  return entry && (typeof entry === 'number' || blank === anId) ? [entry] : undefined;
}

function empty(blank: unknown): unknown {
  if (blank instanceof Kind) return blank.empty();
  if (Array.isArray(blank)) return [];
  return isObject(blank) ? fields(blank, {}) : blank;
}

const fields = (blank: object, told: Readonly<Record<string, unknown>>) =>
  Object.fromEntries(
    Object.entries(blank)
      .map(([key, field]) => [key, whole(field, told[key])] as const)
      .filter(([, value]) => value !== undefined),
  );

function entries(blank: unknown, told: object) {
  if (!isObject(blank) || blank instanceof Kind || Array.isArray(blank)) {
    return Object.values(told).map((entry) => whole(blank, entry));
  }
  // A list of one record can come as that record.
  const isAlone = !Array.isArray(told) && Object.keys(blank).some((key) => key in told);
  return (isAlone ? [told] : Object.values(told))
    .filter((entry) => isWhole(blank, entry))
    .map((entry) => whole(blank, entry));
}

/** Some servers write lists and records inside of a message as JSON text. */
function parsed(told: unknown) {
  if (typeof told !== 'string') return isObject(told) ? told : undefined;
  try {
    const value: unknown = parseJson(told);
    return isObject(value) ? value : undefined;
  } catch {
    return undefined;
  }
}
