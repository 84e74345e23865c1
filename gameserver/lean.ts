/** What a message says in any case, and what tells only of changes: there a zero is news. */
const SAID = ['rs', 'gt', 'yn'];
const CHANGES = ['su', 'sh', 'spet'];

type Fields = Readonly<Record<string, unknown>>;

const isEmpty = (value: unknown) => !value || (typeof value === 'object' && !Object.keys(value).length);

const eachOf = (record: object, change: (value: unknown) => unknown) =>
  Object.fromEntries(Object.entries(record).map(([key, value]) => [key, change(value)]));

/** What stands in a list keeps its place. */
function lean(value: unknown): unknown {
  if (Array.isArray(value)) return value.map(lean);
  if (!value || typeof value !== 'object') return value;
  return Object.fromEntries(Object.entries(eachOf(value, lean)).filter(([, inside]) => !isEmpty(inside)));
}

function leanChanges(value: unknown): unknown {
  if (Array.isArray(value)) return value.map(leanChanges);
  return value && typeof value === 'object' ? eachOf(value, lean) : value;
}

/** A message without anything that is empty or zero, as other servers write it. */
export const leanMessage = (message: object): Fields =>
  Object.fromEntries(
    Object.entries(message).flatMap(([key, value]) => {
      const said = CHANGES.includes(key) ? leanChanges(value) : lean(value);
      return isEmpty(said) && !SAID.includes(key) ? [] : [[key, said]];
    }),
  );
