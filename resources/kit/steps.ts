import { mkdirSync, readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { basename, join } from 'node:path';
import { withImports } from '../../tools/imports';
import { ROOT } from '../../tools/root';
import type { Step } from '../../tools/step';
import { textInputs } from '../texts/steps';
import { readComponents } from './components';
import type { Known } from './layout';

const layouts = ['src', 'resources/kit'].flatMap((folder) =>
  readdirSync(join(ROOT, folder), { recursive: true, encoding: 'utf8' })
    .filter((file) => file.endsWith('.layout.ts'))
    .map((file) => `${folder}/${file}`),
);

/** Files that every layout depends on. */
const shared = withImports('resources/kit/known.ts', 'resources/kit/layout.ts', ...textInputs);

const component = readComponents();

/** The components that these files name, as the build reads them. */
const named = (files: readonly string[]) => {
  const words = files
    .filter((file) => file.startsWith('src/'))
    .flatMap((file) => readFileSync(join(ROOT, file), 'utf8').match(/\w+/g) ?? []);
  return JSON.stringify([...new Set(words)].map(component));
};

const load = (file: string) => import(/* @vite-ignore */ join(ROOT, file));

/** Found once for all layouts that are built together, before the first of them is read. */
let known: Promise<Known> | undefined;

/** Loads in advance what all layouts need. */
export const prepare = () =>
  Promise.all([import('./known').then(({ findKnown }) => findKnown()), ...layouts.map(load)]);

/** One step for each layout, so that a broken one does not stop the others. */
export const steps: Step[] = layouts.map((file) => {
  const name = basename(file, '.layout.ts');
  const sources = withImports(file);
  return {
    name: `layout-${name}`,
    inputs: [...new Set([...sources, ...shared]), 'resources/art'],
    quick: true,
    state: () => named(sources),
    async build(out) {
      known ??= import('./known').then(({ findKnown }) => findKnown());
      const everything = await known;
      const [{ finishLayout }, { default: data }] = await Promise.all([import('./layout'), load(file)]);
      mkdirSync(join(out, 'widget'), { recursive: true });
      writeFileSync(join(out, `widget/${name}.json`), JSON.stringify(finishLayout(name, data, everything)));
    },
  };
});
