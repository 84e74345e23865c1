const SIGNS = 'ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789+/';
const VALUES = new Map([...SIGNS].map((sign, value) => [sign.charCodeAt(0), value]));

// Not every host has the browser's own functions for this.

export function toBase64(bytes: Uint8Array) {
  let text = '';
  for (let at = 0; at < bytes.length; at += 3) {
    const [first = 0, second = 0, third = 0] = bytes.subarray(at, at + 3);
    const bits = (first << 16) | (second << 8) | third;
    for (const shift of [18, 12, 6, 0]) text += SIGNS[(bits >> shift) & 63];
  }
  const missing = (3 - (bytes.length % 3)) % 3;
  return text.slice(0, text.length - missing) + '='.repeat(missing);
}

/** Null for a text that is not Base64. */
export function fromBase64(text: string) {
  const signs = text.replace(/={1,2}$/, '');
  if (text.length % 4) return null;
  const bytes = new Uint8Array(Math.floor((signs.length * 3) / 4));
  let bits = 0;
  let at = 0;
  for (let index = 0; index < signs.length; index++) {
    const value = VALUES.get(signs.charCodeAt(index));
    if (value === undefined) return null;
    bits = ((bits << 6) | value) & 0xffffff;
    const rest = (index % 4) * 2;
    if (rest) bytes[at++] = (bits >> (6 - rest)) & 255;
  }
  return bytes;
}
