/** Nicknames can end in half an emoji, which cannot be encoded. */
const encode = (value: unknown) => encodeURIComponent(String(value ?? '').replace(/[\ud800-\udfff]/gu, ''));

/** The fields in their order, as a form or as the query of an address. */
export const joinFields = (fields: object) =>
  Object.entries(fields)
    .map(([name, value]) => `${name}=${encode(value)}`)
    .join('&');
