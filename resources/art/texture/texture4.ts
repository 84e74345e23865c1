/*
 * Draws the pictures of the mine: single emblems through thing, and the cart, the heap and the
 * boards as shapes with their own proportions. The heap is generated from a table of nuggets and
 * the boards from three slightly turned planks, so both are changed by their numbers and not by
 * redrawing. The heap is 170 wide and the cart 210, which leaves the ore narrower than the cart in
 * front of it.
 */
import { type Drawing, emoji, icon, place, shape } from '../drawing';
import { halves } from '../items/shapes';
import type { Frames } from '../sheet';

const thing = (body: string): Drawing => icon(body, 128);

/**
 * Each entry is x, y and size, in rows of four, three, two and one from the bottom up, so higher
 * nuggets are painted over lower ones. The nugget's path reaches about 20 from its middle, hence
 * the scale of size / 20: the top one, of size 14, is drawn at 0.7. The index gives the turn, 47
 * degrees more each time, and the colour: 0, 3, 6 and 9 are golden. Inserting an entry therefore
 * changes the look of those after it.
 */
const nuggets = [
  [24, 92, 20],
  [62, 94, 22],
  [104, 92, 22],
  [146, 94, 20],
  [42, 66, 19],
  [84, 64, 21],
  [126, 68, 19],
  [64, 40, 17],
  [104, 40, 17],
  [85, 20, 14],
] as const;

/** The things of the mine. */
export default {
  /** The cart's front, and the ore that grows behind it. */
  cart: shape(
    210,
    150,
    '<path d="M14 20h182l-22 92H36z" fill="#8a94a6"/><path d="M120 20h76l-22 92h-62z" fill="#727c8e"/><path d="M6 8h198v22H6z" fill="#a3adbd"/><path d="M120 8h84v22h-84z" fill="#8a94a6"/><path d="M40 30l10 82M170 30l-10 82" stroke="#59606e" stroke-width="8"/><circle cx="60" cy="122" r="24" fill="#4a4f5b"/><circle cx="150" cy="122" r="24" fill="#4a4f5b"/><circle cx="60" cy="122" r="9" fill="#c3cad6"/><circle cx="150" cy="122" r="9" fill="#c3cad6"/>',
  ),
  heap: shape(
    170,
    116,
    nuggets
      .map(
        ([x, y, size], i) =>
          `<g transform="translate(${x} ${y}) rotate(${i * 47}) scale(${size / 20})"><path d="M-20-4l12-16 20 2 10 16-12 18-22-2z" fill="${i % 3 ? '#a9b2c4' : '#ffcf4a'}"/><path d="M-8-20l20 2 10 16-14 2z" fill="${i % 3 ? '#c9d0dd' : '#ffe27a'}"/></g>`,
      )
      .join(''),
  ),
  pick: thing(place(emoji('pick'), { scale: 0.94 })),
  helmet: thing(place(emoji('rescue-workers-helmet'), { scale: 0.94 })),
  /** Dinner is ready, a treat, a joke. */
  talk0: thing(place(emoji('pot-of-food'), { scale: 0.96 })),
  talk1: thing(place(emoji('poultry-leg'), { scale: 0.94 })),
  talk2: thing(place(emoji('face-with-tears-of-joy'), { scale: 0.94 })),
  /** Boards over a pit that has not been bought yet. */
  boards: shape(
    760,
    250,
    [
      [10, 22, 3],
      [0, 98, -3],
      [14, 170, 2],
    ]
      .map(
        ([x, y, turn]) =>
          `<g transform="translate(${x} ${y}) rotate(${turn} 370 28)">${halves('M0 0h730v54H0z', '#b3773f', 0, '#b3773f')}<path d="M0 0h730v12H0z" fill="#c98a52"/><path d="M0 44h730v10H0z" fill="#8a5530"/><circle cx="26" cy="28" r="7" fill="#59606e"/><circle cx="704" cy="28" r="7" fill="#59606e"/></g>`,
      )
      .join(''),
  ),
} satisfies Frames;
