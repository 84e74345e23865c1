import { mkdirSync, readdirSync, writeFileSync } from 'node:fs';
import { basename, join } from 'node:path';
import { withImports } from '../../tools/imports';
import { ROOT } from '../../tools/root';
import type { Step } from '../../tools/step';
import { textInputs } from '../texts/steps';
import type { Known } from './layout';

const layouts = ['src', 'resources/kit'].flatMap((folder) =>
  readdirSync(join(ROOT, folder), { recursive: true, encoding: 'utf8' })
    .filter((file) => file.endsWith('.layout.ts'))
    .map((file) => `${folder}/${file}`),
);

const own = ['known', 'layout'].flatMap((file) => withImports(`resources/kit/${file}.ts`));

/** Found out once for all layouts that are built together, and before the first of them is read. */
let known: Promise<Known> | undefined;

/** One step for each layout: a broken one keeps nobody else from building. */
export const steps: Step[] = layouts.map((file) => {
  const name = basename(file, '.layout.ts');
  return {
    name: `layout-${name}`,
    inputs: [...new Set([...withImports(file), ...own, ...textInputs]), 'resources/art'],
    async build(out) {
      known ??= import('./known').then(({ findKnown }) => findKnown());
      const everything = await known;
      const [{ finishLayout }, { default: data }] = await Promise.all([import('./layout'), import(join(ROOT, file))]);
      mkdirSync(join(out, 'widget'), { recursive: true });
      writeFileSync(join(out, `widget/${name}.json`), JSON.stringify(finishLayout(name, data, everything)));
    },
  };
});
