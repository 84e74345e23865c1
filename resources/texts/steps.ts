import { mkdir, writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import type { Step } from '../../tools/step';
import { readTexts } from './read';

export const steps: Step[] = [
  {
    name: 'texts',
    inputs: ['resources/texts', 'resources/data', 'src/equipment', 'src/hero', 'src/stage'],
    async build(out) {
      const areas = await readTexts();
      await mkdir(join(out, 'data'), { recursive: true });
      await writeFile(join(out, 'data/zh.json'), JSON.stringify(Object.assign({}, ...areas.values())));
    },
  },
];
