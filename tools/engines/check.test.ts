import { expect, test } from 'vitest';
import { findYounger } from './check';

const complaints = (code: string, file = 'game.js', isMiniGame = false) =>
  findYounger(new Map([[file, code]]), isMiniGame).map((complaint) => complaint.replace(/ {2}in .*/s, ''));

test.each([
  ['list.findLast(fits)', 'findLast'],
  ['list?.["findLast"](fits)', 'findLast'],
  ['AbortSignal.timeout(300)', 'AbortSignal.timeout'],
  ['const held = new WeakRef(node)', 'WeakRef'],
  ['Object.assign(frame.style, { inset: "0" })', 'the style inset'],
  ['frame.style.inset = "0"', 'the style inset'],
  ['name ??= "none"', '??='],
  ['class Node { children = [] }', 'a field in a class'],
  ['/(?<=a)b/.test(name)', 'a look behind'],
])('no old phone knows %s', (code, what) => {
  expect(complaints(code)).toEqual([what]);
});

test.each([
  ['/^\\p{L}+$/u.test(name)', '\\p{…}'],
  ['const sign = String.raw`[\\p{Emoji}]`', '\\p{…}'],
  ['RegExp("[\\\\P{Cc}]", "u")', '\\p{…}'],
  ['new Intl.Segmenter()', 'Intl'],
  ['host.screen?.type', '?.'],
  ['name ?? "none"', '??'],
  ['Promise.allSettled(loading)', 'allSettled'],
])('no mini-game knows %s, though browsers do', (code, what) => {
  expect(complaints(code, 'game.js', true)).toEqual([what]);
  expect(complaints(code)).toEqual([]);
});

test('styles of the page are checked too', () => {
  expect(complaints('<style>div { margin: 0; inset: 0 }</style>', 'index.html')).toEqual(['inset']);
});

test.each([
  ['what is older', 'list.map(String); request.timeout = 300; frame.style.top = "0"'],
  ['what the client adds to the language', 'add(Object, { hasOwn: (thing) => thing }); Object.hasOwn(thing, name)'],
  ['what its own things can do', 'class Node { at(path) { return path } }; node.at("root")'],
])('every phone knows %s', (_what, code) => {
  expect(complaints(code)).toEqual([]);
});
