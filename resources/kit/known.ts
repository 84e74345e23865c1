/*
 * Gathers the pictures, fonts, texts, layouts and components found at the time of the call into
 * the lookups by which `finishLayout` checks a layout. `useTexts` gets the same table that `text`
 * answers from.
 */
import { readdirSync } from 'node:fs';
import { basename, join } from 'node:path';
import { ROOT } from '../../tools/root';
import { findDrawn } from '../art/names';
import { allTexts } from '../texts/read';
import { readComponents } from './components';
import type { Known } from './layout';
import { useTexts } from './text';

const modulesBelow = (folder: string) =>
  readdirSync(join(ROOT, folder), { recursive: true, encoding: 'utf8' })
    .filter((file) => file.endsWith('.ts'))
    .map((file) => join(ROOT, folder, file));

/** Finds the resources that exist now, so that layouts can name them. */
export async function findKnown(): Promise<Known> {
  const [drawn, table] = await Promise.all([findDrawn(), allTexts()]);
  useTexts(table);
  // Other modules keep their ".ts", so "widget/HelpView" is found only through a
  // `HelpView.layout.ts`, in whatever folder below "src".
  const layouts = new Set(modulesBelow('src').map((file) => `widget/${basename(file, '.layout.ts')}`));
  return {
    asset(kind, path) {
      if (kind === 'frame' || kind === 'font') return drawn[kind](path);
      return kind !== 'prefab' || layouts.has(path);
    },
    size: drawn.size,
    component: readComponents(),
    text: (key) => table[key],
  };
}
