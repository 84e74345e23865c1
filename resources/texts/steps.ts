import { readdirSync } from 'node:fs';
import { mkdir, writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import { withImports } from '../../tools/imports';
import { filesOfRooms } from '../../tools/rooms';
import { ROOT } from '../../tools/root';
import type { Step } from '../../tools/step';
import { allTexts } from './read';

/** The files that the texts depend on, with the tables from which some take their numbers. */
export const textInputs = withImports(
  ...readdirSync(join(ROOT, 'resources/texts')).map((file) => `resources/texts/${file}`),
  ...filesOfRooms('texts.ts'),
);

export const steps: Step[] = [
  {
    name: 'texts',
    quick: true,
    inputs: textInputs,
    async build(out) {
      await mkdir(join(out, 'data'), { recursive: true });
      await writeFile(join(out, 'data/zh.json'), JSON.stringify(await allTexts()));
    },
  },
];
