/*
 * Collects the pictures of adventures in one record: still signs for the targets, and loose parts
 * such as rod, float and wheel that are drawn separately so that each can be moved by itself.
 * Parts come either from an emoji or from hand-written SVG. With `shape` the path coordinates are
 * in the part's own width and height; with `icon` they are laid out on a ground of 100 by 100 and
 * the last argument sets the size. In the chest and the wagon a darker right half is painted over
 * the full shape, so the order of the paths matters.
 */
import { emoji, icon, line, place, shape } from '../drawing';
import type { Frames } from '../sheet';

/**
 * All targets come out at 96, so they can take each other's place in a row. The scale leaves a
 * margin: an emoji as wide as its ground measures about 83, since 96 × 0.86 = 82.56. `title` does
 * not use this helper because it wants a narrower margin, 0.94.
 */
const sign = (name: string, scale = 0.86) => icon(place(emoji(name), { scale }), 96);
/**
 * Has no margin, so the number is the size of the whole ground. The sizes set the parts in
 * proportion to each other, such as 54 for the bat and 110 for the boar.
 */
const thing = (name: string, size: number) => icon(emoji(name), size);

/** The targets of adventures, by the number in their rows, and the moving parts of those under way. */
export default {
  task_0: sign('fishing-pole'),
  task_2: sign('bow-and-arrow'),
  task_4: sign('basket'),
  task_6: sign('horse'),
  task_8: sign('gem-stone'),
  task_9: sign('compass'),
  /** Experience for a title. */
  title: icon(place(emoji('military-medal'), { scale: 0.94 }), 96),

  rod: shape(190, 110, line('M8 102Q90 60 176 10', '#8a5530', 9) + line('M8 102L40 86', '#e5534b', 13)),
  float: icon(
    '<circle cx="50" cy="50" r="30" fill="#fff"/><path d="M20 50a30 30 0 0 1 60 0z" fill="#e5534b"/><path d="M50 20V4" stroke="#3b2a20" stroke-width="7" stroke-linecap="round"/>',
    40,
  ),
  thread: shape(6, 100, '<path d="M2 0h2v100H2z" fill="#fff"/>'),
  ring: shape(90, 30, '<ellipse cx="45" cy="15" rx="40" ry="11" fill="none" stroke="#fff" stroke-width="5"/>'),
  fish: thing('fish', 76),
  spade: shape(
    50,
    130,
    line('M25 14V84', '#a86a3a', 10) +
      line('M12 12H38', '#7b4524', 10) +
      '<path d="M6 80H44V102Q40 124 25 128 10 124 6 102z" fill="#c3ccd6"/><path d="M25 80H44V102Q40 124 25 128z" fill="#a3afbc"/>',
  ),
  chest: shape(
    130,
    100,
    '<path d="M8 46Q8 8 40 8H90Q122 8 122 46z" fill="#b5713c"/><path d="M65 8H90Q122 8 122 46H65z" fill="#9a5d2f"/><path d="M8 46H122V94H8z" fill="#a8683a"/><path d="M65 46H122V94H65z" fill="#8f5830"/><path d="M8 42H122V54H8z" fill="#ffd25a"/><path d="M22 10h12V94H22zM96 10h12V94H96z" fill="#ffd25a"/><path d="M52 38H78V64Q65 76 52 64z" fill="#ffc53d"/><circle cx="65" cy="52" r="5" fill="#7b4524"/>',
  ),
  basket: thing('basket', 96),
  berry: thing('strawberry', 40),
  leaf: thing('four-leaf-clover', 40),
  butterfly: thing('butterfly', 46),
  lantern: icon(
    line('M50 2V18', '#7b4524', 6) +
      '<path d="M26 22H74L80 32H20z" fill="#7b4524"/><path d="M26 32H74V76H26z" fill="#ffe08a"/><path d="M50 32H74V76H50z" fill="#ffc94d"/><path d="M20 76H80L72 88H28z" fill="#7b4524"/>',
    72,
  ),
  bat: thing('bat', 54),
  boar: thing('boar', 110),
  bush: shape(
    170,
    96,
    '<path d="M6 94a38 38 0 0 1 12-58 50 50 0 0 1 80-24 46 46 0 0 1 60 34q12 30 6 48z" fill="#3f8a4a"/><path d="M100 12a46 46 0 0 1 58 34q12 30 6 48H120Q140 50 100 12z" fill="#37793f"/>',
  ),
  arrow: shape(
    110,
    26,
    line('M8 13H92', '#a86a3a', 6) +
      '<path d="M88 3L108 13 88 23z" fill="#c3ccd6"/><path d="M4 3H20L28 13 20 23H4L12 13z" fill="#e5534b"/>',
  ),
  wagon: shape(
    200,
    140,
    '<path d="M18 70Q20 10 100 10T182 70z" fill="#fff6e0"/><path d="M100 10Q180 10 182 70H100z" fill="#ecdcb6"/><path d="M60 14Q52 40 54 70M140 14Q148 40 146 70" stroke="#e3cfa2" stroke-width="5" fill="none"/><path d="M8 68H192L180 110H20z" fill="#a8683a"/><path d="M100 68H192L180 110H100z" fill="#8f5830"/><path d="M6 64H194V76H6z" fill="#7b4524"/>',
  ),
  wheel: icon(
    `<circle cx="50" cy="50" r="42" fill="none" stroke="#7b4524" stroke-width="13"/>${line('M50 10V90M10 50H90M22 22L78 78M78 22L22 78', '#a8683a', 7)}<circle cx="50" cy="50" r="11" fill="#ffc53d"/>`,
    64,
  ),
} satisfies Frames;
