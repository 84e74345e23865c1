/**
 * What a peer leaves out is either empty or unchanged, and its blank says which. A blank shows what a record reads as when
 * nothing was told: a value of its kind for each field, one entry for a list, and `kept` around what then stays as it was.
 * `fill` puts in what was told. Done where a message arrives, once, it makes the types true for all who read it later.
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

/** What no example can show. `read` gives nothing for what makes no sense, and `blank` is that of the value inside. */
export class Kind<Value> {
  constructor(
    readonly read: (told: unknown) => Value | undefined,
    readonly empty: () => Value,
    readonly blank?: unknown,
  ) {}
}

/** Without it a record means nothing: lists leave it out, and nobody hears of the push. */
export class Needed<Value> extends Kind<Value> {}
export const must = <Blank>(blank: Blank) => new Needed(reader(blank), () => fill(blank, undefined), blank);

/** That it was left out says something of its own. */
export const maybe = <Blank>(blank: Blank) =>
  new Kind<Filled<Blank> | undefined>(reader(blank), () => undefined, blank);

/** Told when it has changed: left out, it stays as it was. So nobody can take over a zero that was never told. */
export class Kept<Value> extends Kind<Value | undefined> {}
export const kept = <Blank>(blank: Blank) => new Kept<Filled<Blank>>(reader(blank), () => undefined, blank);

type ChangesOf<Blank> = { [Key in keyof Blank]: Kept<Filled<Blank[Key]>> };
/** The blank of a record that tells only what has changed in it. */
export const changesOf = <Blank extends object>(blank: Blank) =>
  Object.fromEntries(Object.entries(blank).map(([key, field]) => [key, kept<unknown>(field)])) as ChangesOf<Blank>;

/** Also in a record of changes: they are those of nobody without it. */
export const isNeeded = (field: unknown): boolean =>
  field instanceof Needed || (field instanceof Kept && isNeeded(field.blank));

/** Values by id. */
export const byId = <Blank>(blank: Blank) =>
  new Kind<Record<string, Filled<Blank>>>(
    (told) =>
      isObject(told) ? Object.fromEntries(Object.entries(told).map(([id, one]) => [id, fill(blank, one)])) : undefined,
    () => ({}),
  );

/** Whatever was told: whoever reads it knows its kind. */
export const anything = new Kind<unknown>(
  (told) => told,
  () => undefined,
);
/** The same for a record or a list. */
export const anyRecord = new Kind<object | undefined>(
  (told) => parsed(told),
  () => undefined,
);

export const fill = <Blank>(blank: Blank, told: unknown) => whole(blank, told) as Filled<Blank>;

/** Whether a record has all that it needs to mean something. */
export const isWhole = (blank: object, told: unknown) =>
  isObject(told) && Object.entries(blank).every(([key, field]) => !(isNeeded(field) && !told[key]));

const isObject = (value: unknown): value is Readonly<Record<string, unknown>> => !!value && typeof value === 'object';

const reader =
  <Blank>(blank: Blank) =>
  (told: unknown) =>
    read(blank, told) as Filled<Blank> | undefined;

const whole = (blank: unknown, told: unknown) => read(blank, told) ?? empty(blank);

/** Nothing for what makes no sense. */
function read(blank: unknown, told: unknown): unknown {
  if (told === undefined || told === null) return undefined;
  if (blank instanceof Kind) return blank.read(told);
  if (typeof blank === 'string') return isObject(told) ? undefined : String(told);
  if (typeof blank === 'number') return isObject(told) || !Number.isFinite(Number(told)) ? undefined : Number(told);
  const value = parsed(told);
  if (!value) return undefined;
  return Array.isArray(blank) ? entries(blank[0], value) : fields(blank as object, value);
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
  const isRecord = isObject(blank) && !(blank instanceof Kind) && !Array.isArray(blank);
  return Object.values(told).flatMap((entry) => (isRecord && !isWhole(blank, entry) ? [] : [whole(blank, entry)]));
}

/** Some servers write lists and records inside of a message as JSON text. */
function parsed(told: unknown) {
  if (typeof told !== 'string') return isObject(told) ? told : undefined;
  try {
    const value: unknown = JSON.parse(told);
    return isObject(value) ? value : undefined;
  } catch {
    return undefined;
  }
}
