import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { expect, test } from 'vitest';
import { ROOT } from './root';

/** Pairs of rooms that import each other, so they can only be changed together. No further ones should be added. */
const ENTWINED = `
  assist pets, battle companion, battle equipment, battle hero, battle pets, battle stage, companion hero,
  companion pets, dungeon hero, equipment hero, equipment stage, hero home, hero locks, hero pets,
  hero stage, pets stage, platform shop
`;

/** The files of a room that the client loads. */
const LOADED = /^(?!.*(?:\.test|\.layout|\.parts|looks|texts|server)\.ts$)(?!.*\btest\/).*\.ts$/;
const IMPORT = /^import (?!type )[^;]*?from '(?:\.\.\/)+(\w+)\//gm;

test('no further rooms import each other', () => {
  const src = join(ROOT, 'src');
  const needs = new Map<string, Set<string>>();
  for (const file of readdirSync(src, { recursive: true, encoding: 'utf8' })) {
    const [room, ...path] = file.split(/[\\/]/);
    if (!path.length || !LOADED.test(file)) continue;
    const needed = needs.get(room!) ?? new Set();
    for (const [, other] of readFileSync(join(src, file), 'utf8').matchAll(IMPORT)) needed.add(other!);
    needs.set(room!, needed);
  }
  const pairs = [...needs].flatMap(([room, needed]) =>
    [...needed].filter((other) => room < other && needs.get(other)?.has(room)).map((other) => `${room} ${other}`),
  );
  expect(pairs.sort()).toEqual(ENTWINED.trim().split(/,\s+/));
});
