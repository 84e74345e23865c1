import type { Step } from '../../tools/step';
import type { Figure } from './figure';
import { writeFigures } from './write';

/** The library that all figures are written with, and what it draws with. */
const library = ['compile', 'figure', 'paint', 'sheet', 'write'].map((file) => `resources/figures/${file}.ts`);
const inputs = [...library, 'resources/art/drawing.ts', 'resources/art/render.ts'];

type Load = () => Promise<Record<string, Figure>>;

/** Figures that are seen alone: each has its own picture. */
const singles = (name: string, sources: readonly string[], load: Load): Step => ({
  name: `figures-${name}`,
  inputs: [...inputs, ...sources.map((source) => `resources/figures/${source}`)],
  async build(out) {
    for (const [figure, drawn] of Object.entries(await load())) await writeFigures(out, figure, { [figure]: drawn });
  },
});

export const steps: Step[] = [
  singles('heroes', ['heroes', 'wear'], () => import('./heroes')),
  singles('monsters', ['monsters', 'fighter.ts', 'wear'], async () => (await import('./monsters')).figures),
  singles('pets', ['pets', 'fighter.ts', 'wear'], async () => (await import('./pets')).figures),
  family('denglu', ['heroes', 'wear', 'login'], async () => ({ denglu: (await import('./login')).denglu })),
];
