import { expect, test } from 'vitest';
import { fromBase64, toBase64 } from './base64';

test.each([0, 1, 2, 3, 4, 1000])('%i bytes are written in the standard form, and read again', (length) => {
  const bytes = Uint8Array.from({ length }, (_, index) => index * 37);
  const text = Buffer.from(bytes).toString('base64');
  expect(toBase64(bytes)).toBe(text);
  expect(fromBase64(text)).toEqual(bytes);
});

test.each(['abc', '{"m":1}=', 'ab=='.repeat(2)])('%s is not Base64', (text) => {
  expect(fromBase64(text)).toBeNull();
});
