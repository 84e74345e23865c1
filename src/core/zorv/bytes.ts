/** The bytes of a text in UTF-8. */
export const encodeUtf8 = (text: string) =>
  (encodeURIComponent(text).match(/%..|./g) ?? []).map((sign) =>
    sign.length > 1 ? Number.parseInt(sign.slice(1), 16) : sign.charCodeAt(0),
  );

/** A character for each byte. */
export const Uint8ArrayToString = (bytes: ArrayLike<number>) =>
  Array.from(bytes, (byte) => String.fromCharCode(byte)).join('');
