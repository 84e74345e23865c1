import { readdirSync, readFileSync } from 'node:fs';
import { basename, join } from 'node:path';
import { ROOT } from '../../tools/root';
import { findDrawn } from '../art/names';
import { readTexts } from '../texts/read';
import type { Known } from './layout';
import { useTexts } from './text';

const modulesBelow = (folder: string) =>
  readdirSync(join(ROOT, folder), { recursive: true, encoding: 'utf8' })
    .filter((file) => file.endsWith('.ts'))
    .map((file) => join(ROOT, folder, file));

/** Every class of the client: a component is known by the name of its class. */
function classNames() {
  const names = new Set<string>();
  for (const file of modulesBelow('src')) {
    for (const [, name] of readFileSync(file, 'utf8').matchAll(/\bclass (\w+)/g)) names.add(name!);
  }
  return names;
}

/** What exists right now, for the layouts to name. */
export async function findKnown(): Promise<Known> {
  const [drawn, texts] = await Promise.all([findDrawn(), readTexts()]);
  const table: Record<string, string> = Object.assign({}, ...texts.values());
  useTexts(table);
  const classes = classNames();
  const layouts = new Set(modulesBelow('src').map((file) => `widget/${basename(file, '.layout.ts')}`));
  return {
    asset(kind, path) {
      if (kind === 'frame' || kind === 'font') return drawn[kind](path);
      return kind !== 'prefab' || layouts.has(path);
    },
    size: drawn.size,
    component: (name) => classes.has(name),
    text: (key) => table[key],
  };
}
