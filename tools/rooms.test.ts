import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { expect, test } from 'vitest';
import { ROOT } from './root';

/** Two rooms that need each other can only be changed together. These do so far. */
const ENTWINED = [
  ...['assist pets', 'battle companion', 'battle equipment', 'battle hero', 'battle pets', 'battle stage'],
  ...[
    'companion hero',
    'companion pets',
    'dungeon hero',
    'equipment hero',
    'equipment stage',
    'friends mail',
    'guide hero',
  ],
  ...['hero home', 'hero pets', 'hero stage', 'pets stage', 'platform shop'],
];

/** What the client loads of a room, and neither its types nor what only draws and tests it. */
const LOADED = /^(?!.*(?:\.test|\.layout|\.parts|looks|texts|server)\.ts$)(?!.*\btest\/).*\.ts$/;
const IMPORT = /^import (?!type )[^;]*?from '(?:\.\.\/)+(\w+)\//gm;

test('no further rooms need each other', () => {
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
  expect(pairs.sort()).toEqual(ENTWINED);
});
