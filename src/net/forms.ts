import type { Message } from './operation';

const plain = (value: unknown) => (typeof value === 'object' ? JSON.stringify(value) : String(value));

/** "key=value" for each field that has a value, sorted by key and joined by "&". */
export function makeSign(fields: Message, write: (value: unknown) => string = plain) {
  return Object.keys(fields)
    .filter((key) => fields[key] !== null && fields[key] !== undefined)
    .sort()
    .map((key) => `${key}=${write(fields[key])}`)
    .join('&');
}

/** The fields as a query. "%" stays as it is: some values come encoded already. */
export const queryOf = (fields: Message) =>
  makeSign(fields, (value) => plain(value).replace(/[&#+ ]/g, (sign) => encodeURIComponent(sign)));

/** The message as JSON text without the signs that mean something in a form; in a JSON string they may be escaped. */
export const formText = (message: Message) =>
  JSON.stringify(message).replace(/[&%+]/g, (sign) => `\\u00${sign.charCodeAt(0).toString(16)}`);

/** Sessions, passwords, accounts, gift and invitation codes, addresses with tokens, and what players write to each other. */
const PRIVATE = new Set(['sn', 'w', 'k', 'u', 'd', 'o', 'thu', 'hul', 'sk', 'cn', 'str', 'cd', 'icd', 'pa']);

/** A message or reply as it may stand in the log. */
export const forLog = (record: unknown) =>
  JSON.stringify(record, (key, value) => (PRIVATE.has(key) ? undefined : value)) ?? '';

/** An address as it may stand in the log: queries hold sessions. */
export const withoutQuery = (address: string) => address.replace(/\?.*/, '');
