import { PAINT } from '../../kit/look';
import { type Drawing, emoji, icon, place, shape } from '../drawing';
import type { Frames } from '../sheet';

const SHADE = 'fill="#1d130c" opacity=".5"';

/** Pixels by which neighbouring shades overlap. */
const BEYOND = 3;

const HOLE = 'M44 6h32a38 38 0 0 1 38 38v32a38 38 0 0 1-38 38H44a38 38 0 0 1-38-38V44A38 38 0 0 1 44 6z';
const around = (body: string): Drawing => ({
  ...shape(120, 120, body),
  borders: { left: 48, right: 48, top: 48, bottom: 48 },
});
const edge = (colour: string, width: number) =>
  `<path d="${HOLE}" fill="none" stroke="${colour}" stroke-width="${width}"/>`;

/** The bee that leads new players, and how it points. */
export default {
  shade: {
    ...shape(14, 14, `<path d="M0 0h14v14H0z" ${SHADE}/>`),
    borders: { left: 3, right: 3, top: 3, bottom: 3 },
    beyond: BEYOND,
  },
  /** The frame around what has to be tapped; its corners round off the shade. */
  edge: around(edge(PAINT.lips.orange, 12) + edge(PAINT.gold, 7)),
  corners: {
    ...around(`<path d="M-3-3h126v126H-3z${HOLE}" fill-rule="evenodd" ${SHADE}/>`),
    ...{ box: [-BEYOND, -BEYOND, 126, 126], width: 126, height: 126, beyond: BEYOND },
  },
  hand: icon(place(emoji('backhand-index-pointing-up'), { scale: 0.96 }), 130),
  bee: icon(place(emoji('honeybee'), { scale: 0.94, flip: true }), 210),
} satisfies Frames;
