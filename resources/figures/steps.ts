import type { Step } from '../../tools/step';
import type { Figure } from './figure';
import { writeFigures } from './write';

/** The library that all figures are written with, and what it draws with. */
const library = ['compile', 'figure', 'motion', 'paint', 'sheet', 'write'].map(
  (file) => `resources/figures/${file}.ts`,
);
const inputs = [...library, ...['drawing', 'pack', 'render'].map((file) => `resources/art/${file}.ts`)];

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
  singles(
    'monsters',
    ['monsters', 'fighter.ts', 'manner.ts', 'wear'],
    async () => (await import('./monsters')).figures,
  ),
  singles('pets', ['pets', 'fighter.ts', 'manner.ts', 'wear'], async () => (await import('./pets')).figures),
  singles('people', ['people', 'heroes', 'wear'], async () => (await import('./people')).figures),
  singles('effects', ['effects', 'wear'], async () => (await import('./effects')).figures),
  singles(
    'places',
    ['places', 'castles', 'dust.ts', 'pets', 'fighter.ts', 'manner.ts', 'wear'],
    async () => (await import('./places')).figures,
  ),
  ...['realms', 'playthings', 'feasts', 'wonders'].map((group) =>
    singles(group, ['castles', 'dust.ts'], async () => (await import('./castles')).groups[group]!),
  ),
  singles('login', ['heroes', 'wear', 'login'], () => import('./login')),
];
