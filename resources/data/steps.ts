import { mkdir, writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import type { Step } from '../../tools/step';
import { items } from './items';
import { petSkills } from './petSkills';
import { refining } from './refining';
import { skins } from './skins';

/** Tables are read as one object, by the row's id. */
const tables: Record<string, () => [id: number, row: object][]> = {
  Item: () => items.map((row) => [row.id, row]),
  Skin: () => skins.map((row) => [row.id, row]),
  Refining: () => refining.map((row) => [row.itemId, row]),
  PetSkills: () => petSkills.map((row) => [row.id, row]),
};

export const steps: Step[] = [
  {
    name: 'tables',
    inputs: ['resources/data', 'resources/figures/wear', 'src/equipment'],
    async build(out) {
      await mkdir(join(out, 'data'), { recursive: true });
      await Promise.all(
        Object.entries(tables).map(([name, rows]) =>
          writeFile(join(out, `data/${name}.json`), JSON.stringify(Object.fromEntries(rows()))),
        ),
      );
    },
  },
];
