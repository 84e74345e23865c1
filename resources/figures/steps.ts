/*
 * Lists the build steps that draw the figures, one for each group. Drawing modules are imported
 * only when a step builds, so reading the list draws nothing.
 */
import { withImports } from '../../tools/imports';
import type { Step } from '../../tools/step';
import type { Figure } from './figure';

const HERE = 'resources/figures';

/** Builds what the module of a folder draws. */
const stepOf = (name: string, load: () => Promise<Record<string, Figure>>, folder = name): Step => ({
  name: `figures-${name}`,
  inputs: withImports(`${HERE}/${folder}/index.ts`, `${HERE}/write.ts`),
  // Figures are written one after another, and a failing one stops the step.
  async build(out) {
    const { writeFigure } = await import('./write');
    for (const [figure, drawn] of Object.entries(await load())) await writeFigure(out, figure, drawn);
  },
});

/**
 * The four castle groups share one folder, so they pass it apart from their step name.
 */
export const steps: Step[] = [
  stepOf('heroes', () => import('./heroes')),
  stepOf('monsters', async () => (await import('./monsters')).figures),
  stepOf('pets', async () => (await import('./pets')).figures),
  stepOf('people', async () => (await import('./people')).figures),
  stepOf('effects', async () => (await import('./effects')).figures),
  stepOf('places', async () => (await import('./places')).figures),
  ...['realms', 'playthings', 'feasts', 'wonders'].map((group) =>
    stepOf(group, async () => (await import('./castles')).groups[group]!, 'castles'),
  ),
  stepOf('login', () => import('./login')),
];
