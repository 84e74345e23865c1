import type { HeroBlock, Level, PetRecord } from './records';

/** More than any hero has, and still a number that can be reckoned with. */
const MOST = 1e9;

function whole(value: unknown) {
  const number = value === null || typeof value === 'object' ? Number.NaN : Math.floor(Number(value));
  return Number.isNaN(number) ? undefined : Math.min(MOST, Math.max(0, number));
}

const isRecord = (value: unknown): value is Record<string, unknown> => !!value && typeof value === 'object';

/** What `read` makes of the entries that it can read. */
const list = <T>(value: unknown, read: (entry: unknown) => T | undefined) =>
  Array.isArray(value) ? value.map(read).filter((entry) => entry !== undefined) : undefined;

function level(entry: unknown): Level | undefined {
  if (!isRecord(entry)) return undefined;
  const [id, va] = [whole(entry.id), whole(entry.va)];
  return id === undefined || va === undefined ? undefined : { id, va };
}

/** All that can be told of a thing; what can't is as if it had not been said. */
function read(record: unknown, readers: Readonly<Record<string, (value: unknown) => unknown>>) {
  const entries = Object.entries(isRecord(record) ? record : {});
  const told = entries.map(([key, value]) => [key, (readers[key] ?? whole)(value)] as const);
  return Object.fromEntries(told.filter(([, value]) => value !== undefined));
}

const levels = (value: unknown) => list(value, level);
const numbers = (value: unknown) => list(value, (entry) => whole(entry) ?? 0);
/** No points are told as nothing at all. */
const points = (value: unknown) => whole(value) ?? 0;
/** The same for a pet. */
export const soundPet = (entry: unknown): Partial<PetRecord> | undefined =>
  isRecord(entry) ? read(entry, { sk: levels }) : undefined;

/** Reads what the wire says of a hero, whole or only what changed: from here on numbers are numbers, and lists lists. */
export const soundHero = (record: unknown): HeroBlock =>
  read(record, {
    na: (value) => (typeof value === 'string' ? value : undefined),
    ...{ s: points, t: points },
    ...{ ss: levels, ts: levels, pets: (value: unknown) => list(value, soundPet) },
    ...{ pids: numbers, tpid: numbers, ppid: numbers, ds: numbers },
  });
