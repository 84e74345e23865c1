import { expect, test } from 'vitest';
import { encodeUtf8, Uint8ArrayToString } from './bytes';
import { filterAsName, isEmojiCharacter, utf8LengthByString } from './names';

test.each([
  ['ab^', 4],
  ['六个汉字的名', 12],
  ['七个汉字的名字', 14],
  ['😀', 4],
])('"%s" is %d long', (name, length) => {
  expect(utf8LengthByString(name)).toBe(length);
});

test.each([
  ['a b\u3000c\u00a0', 'abc'],
  ['a!b，c', 'abc'],
  ['小\u{1f600}石\u{1f680}头', '小石\u{1f680}头'],
  ['a-b_c%', 'a-b_c%'],
  [undefined, ''],
])('"%s" is kept as "%s"', (name, kept) => {
  expect(filterAsName(name)).toBe(kept);
});

test.each([
  ['abc', false],
  ['a.b', true],
  ['\u27a1', true],
  ['a\u27a1', false],
  ['1\u20e3', true],
  ['好\u{1f600}', true],
  ['', false],
])('"%s" holds an emoji or punctuation: %s', (text, holds) => {
  expect(isEmojiCharacter(text)).toBe(holds);
});

test('a text becomes the bytes of UTF-8, and bytes become characters', () => {
  expect([encodeUtf8('hi%中'), Uint8ArrayToString([104, 105, 255])]).toEqual([
    [104, 105, 37, 228, 184, 173],
    'hi\u00ff',
  ]);
});
