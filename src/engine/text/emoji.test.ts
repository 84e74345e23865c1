import { expect, test } from 'vitest';
import { EMOJI } from './emoji';

/** Other versions draw another line between emoji and mere signs, and know other signs. */
const isSettled = (sign: string) => process.versions.unicode === '17.0' || /\p{Emoji}|[^\p{S}\p{Cn}]/u.test(sign);

test('all emoji are known, and nothing else is one', () => {
  const [known, asked] = [new RegExp(`[${EMOJI}]`, 'u'), /\p{Extended_Pictographic}/u];
  const signs = Array.from({ length: 0x110000 }, (_, code) => String.fromCodePoint(code));
  expect(signs.filter((sign) => known.test(sign) !== asked.test(sign) && isSettled(sign))).toEqual([]);
});
