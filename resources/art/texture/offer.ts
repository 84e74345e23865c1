/*
 * Draws the large offer pictures as SVG while the module loads, in two forms. A card stacks a
 * coloured plate, an emblem and four corner signs on a canvas of 380 by 262, while a thing is a
 * single piece of art on an icon of size 280.
 */
import { PAINT } from '../../kit/look';
import { type Drawing, emoji, icon, place, shade, shape } from '../drawing';
import { piggyBank } from '../emblems';
import type { Frames } from '../sheet';

const { gold } = PAINT;
/**
 * The transforms work from right to left: the art is centred on the origin by its middle (50, 50),
 * then scaled, turned and moved. The emblem's size of 104 becomes a scale of 1.04 around (190,
 * 125).
 */
const at = (body: string, x: number, y: number, size: number, turn = 0) =>
  `<g transform="translate(${x} ${y}) rotate(${turn}) scale(${size / 100}) translate(-50 -50)">${body}</g>`;

/** A card to carry along, in two tones of a colour, with a golden edge and its emblem in a round window. */
function card(colour: string, emblem: string, corner: string): Drawing {
  // Later pieces cover earlier ones. The dark plate lies 10 lower than the gold one and the
  // coloured plate is inset by 10, which leaves a lip and a golden edge in view.
  const body =
    `<rect x="4" y="12" width="372" height="246" rx="34" fill="${shade(colour, 0.62)}"/>` +
    `<rect x="4" y="2" width="372" height="246" rx="34" fill="${gold}"/>` +
    `<rect x="14" y="12" width="352" height="226" rx="26" fill="${colour}"/>` +
    `<path d="M14 176L240 12H340Q366 12 366 38V58L120 238H40Q14 238 14 212Z" fill="#fff" opacity=".16"/>` +
    `<circle cx="190" cy="125" r="84" fill="${shade(colour, 0.8)}"/><circle cx="190" cy="125" r="72" fill="#fff8e8"/>` +
    at(emoji(emblem), 190, 125, 104) +
    [
      [58, 56],
      [322, 56],
      [58, 194],
      [322, 194],
    ]
      .map(([x, y]) => at(emoji(corner), x!, y!, 46))
      .join('');
  return shape(380, 262, body);
}

const thing = (body: string) => icon(body, 280);

/** The large pictures of offers. */
export default {
  offer2: card('#5b8ff0', 'gem-stone', 'glowing-star'),
  offer8: card('#58b96b', 'paw-prints', 'glowing-star'),
  offer10: card('#f08a4b', 'gem-stone', 'sun'),
  offer3: thing(emoji('wrapped-gift')),
  offer6: thing(piggyBank),
  offer103: thing(place(emoji('love-letter'), { scale: 0.96 })),
} satisfies Frames;
