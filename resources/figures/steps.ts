import type { Step } from '../../tools/step';
import type { Figure } from './figure';
import { writeFigures } from './write';

/** The library that all figures are written with, and what it draws with. */
const library = ['compile', 'figure', 'paint', 'sheet', 'write'].map((file) => `resources/figures/${file}.ts`);
const inputs = [...library, 'resources/art/drawing.ts', 'resources/art/render.ts'];

/** Figures from one folder that share a picture. The folder is only read when it has changed. */
const family = (name: string, folders: readonly string[], load: () => Promise<Record<string, Figure>>): Step => ({
  name: `figures-${name}`,
  inputs: [...inputs, ...folders.map((folder) => `resources/figures/${folder}`)],
  build: async (out) => writeFigures(out, name, await load()),
});

export const steps: Step[] = [
  family('men', ['heroes', 'wear'], async () => ({ men: (await import('./heroes')).men })),
  family('women', ['heroes', 'wear'], async () => ({ women: (await import('./heroes')).women })),
];
