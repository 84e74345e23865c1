import { writeJson } from './json';
import type { WireFields } from './operation';

const plain = (value: unknown) => (typeof value === 'object' ? writeJson(value) : String(value));

/** "key=value" for each field that has a value, sorted by key and joined by "&". */
export function makeSign(fields: WireFields, write: (value: unknown) => string = plain) {
  return Object.keys(fields)
    .filter((key) => fields[key] !== null && fields[key] !== undefined)
    .sort()
    .map((key) => `${key}=${write(fields[key])}`)
    .join('&');
}

/** The fields as a query. "%" is not encoded, since some values are encoded already. */
export const queryOf = (fields: WireFields) =>
  makeSign(fields, (value) => plain(value).replace(/[&#+ ]/g, (sign) => encodeURIComponent(sign)));

/** The message as JSON text, in which signs with a meaning in a form are escaped. */
export const formText = (message: WireFields) =>
  writeJson(message).replace(/[&%+]/g, (sign) => `\\u00${sign.charCodeAt(0).toString(16)}`);

/** Sessions, passwords, accounts, gift and invitation codes, addresses with tokens, and what players write to each other. */
const PRIVATE = new Set(['sn', 'w', 'k', 'u', 'd', 'o', 'thu', 'hul', 'sk', 'cn', 'str', 'cd', 'icd', 'pa']);

export const forLog = (record: unknown) => writeJson(record, (key) => !PRIVATE.has(key)) ?? '';

/** An address for the log: queries contain sessions. */
export const withoutQuery = (address: string) => address.replace(/\?.*/, '');
