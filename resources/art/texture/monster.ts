import { figures } from '../../figures/monsters';
import type { Drawing } from '../drawing';
import { atRest } from '../portrait';
import type { Frames } from '../sheet';

const SIDE = 136;

/** The monsters' faces, by the name of the figure. */
export default Object.fromEntries(
  Object.entries(figures).map(([name, figure]): [string, Drawing] => {
    const [x, y] = figure.parts.find((part) => part.name === 'eyes')?.at ?? [100, 90];
    return [name, { body: atRest(figure), box: [x - SIDE / 2, y - SIDE / 2, SIDE, SIDE], width: 112, height: 112 }];
  }),
) satisfies Frames;
