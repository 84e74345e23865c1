import { figures } from '../../figures/monsters';
import { portrait } from '../portrait';
import type { Frames } from '../sheet';

/** The monsters' faces, by the name of the figure. */
export default Object.fromEntries(
  Object.entries(figures).map(([name, figure]) => [name, portrait(figure, 136)]),
) satisfies Frames;
