import { readdirSync, readFileSync } from 'node:fs';
import { expect, test } from 'vitest';
import { readTexts } from './read';

const areas = await readTexts();
const texts: Readonly<Record<string, string>> = Object.assign({}, ...areas.values());

const sources = ['src', 'resources/kit']
  .flatMap((folder) => readdirSync(folder, { recursive: true, encoding: 'utf8' }).map((file) => `${folder}/${file}`))
  .filter((file) => file.endsWith('.ts') && !file.endsWith('.test.ts'))
  .map((file) => ({ file, code: readFileSync(file, 'utf8') }));

const families =
  'TID|IID|ACT|PET|SUIT_PROPERIES|DUNGEON_(?:TIP|LIST|DIFF)|LEVEL_GIFT|TRAVEL_(?:DROP|FORG)|ASK_FOR|START_STEP';
const KEY = new RegExp(`(['"\`])((?:${families})_\\w*)(\\1|\\$)`, 'g');

test('every key that code or a layout names has a text', () => {
  const keys = Object.keys(texts);
  const missing = sources.flatMap(({ file, code }) =>
    [...code.matchAll(KEY)]
      // For a key that is completed by a number or an id, any key of the family will do.
      .filter(([, , key = '', end]) => {
        return !(end === '$' || key.endsWith('_') ? keys.some((other) => other.startsWith(key)) : key in texts);
      })
      .map(([, , key]) => `${key} (${file})`),
  );
  expect([...new Set(missing)]).toEqual([]);
});

test('no key has two texts', () => {
  const twice = [...areas].flatMap(([area, table]) =>
    Object.entries(table)
      .filter(([key, text]) => text !== texts[key])
      .map(([key]) => `${key} (${area})`),
  );
  expect(twice).toEqual([]);
});

/** The number of arguments of a call, read from behind its opening bracket; undefined when a list is spread among them. */
function argumentsAt(code: string, from: number) {
  let [depth, count, at] = [0, 1, from];
  for (; depth >= 0; at++) {
    if (depth === 0 && code.startsWith('...', at)) return undefined;
    if ('([{'.includes(code[at]!)) depth++;
    else if (')]}'.includes(code[at]!)) depth--;
    else if (code[at] === ',' && depth === 0 && !/^\s*\)/.test(code.slice(at + 1))) count++;
  }
  return count;
}

test('a text has a place for each value that it is filled with', () => {
  const wrong = sources.flatMap(({ file, code }) =>
    [...code.matchAll(/\bformat\(\s*(?='(\w+)')/g)]
      .filter(([, key = '']) => texts[key])
      .filter(({ 0: call, 1: key = '', index }) => {
        const places = texts[key]!.match(/%[ds]/g)?.length ?? 0;
        const given = argumentsAt(code, index + call.length);
        return given !== undefined && places !== given - 1;
      })
      .map(([, key = '']) => `${key} "${texts[key]}" (${file})`),
  );
  expect(wrong).toEqual([]);
});
