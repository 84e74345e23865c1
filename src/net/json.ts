/** Stands before a long number while it is text. Nobody can type it. */
const MARK = '\uffff';

const TOKEN = /"[^"\\]*(?:\\.[^"\\]*)*"|-?\d[\d.eE+-]*/g;
const isLong = (token: string) => /^-?\d{16,}$/.test(token) && !Number.isSafeInteger(Number(token));

/** Reads JSON text. Whole numbers that are too long for a number, such as ids of 19 digits, become bigints. */
export function parseJson(text: string): unknown {
  if (!/\d{16}/.test(text)) return JSON.parse(text);
  const marked = text.replace(TOKEN, (token) => (isLong(token) ? `"${MARK}${token}"` : token));
  return JSON.parse(marked, (_, value) =>
    typeof value === 'string' && /^\uffff-?\d+$/.test(value) ? BigInt(value.slice(1)) : value,
  );
}

/** Writes JSON text, with bigints as the numbers that they came as. `has` says which fields to write. */
export function writeJson(value: unknown, has = (_key: string) => true) {
  const marked = JSON.stringify(value, (key, one) => {
    if (!has(key)) return undefined;
    return typeof one === 'bigint' ? `${MARK}${one}` : one;
  });
  return marked?.replace(/"\uffff(-?\d+)"/g, '$1');
}
