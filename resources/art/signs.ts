import { emoji, icon, place, shade } from './drawing';

/** A picture on a round, raised ground. */
export const medal = (colour: string, sign: string, size = 96, extra = '') =>
  icon(
    `<circle cx="50" cy="53" r="46" fill="${shade(colour, 0.7)}"/><circle cx="50" cy="48" r="46" fill="${colour}"/><path d="M50 2a46 46 0 0 1 0 92z" fill="${shade(colour, 0.9)}"/>${place(sign, { scale: 0.66, y: -2 })}${extra}`,
    size,
  );

/** An arrow that points upwards. */
export const rising =
  '<path d="M80 94V68M68 78l12-13 12 13" fill="none" stroke="#fff" stroke-width="15" stroke-linecap="round" stroke-linejoin="round"/><path d="M80 94V68M68 78l12-13 12 13" fill="none" stroke="#3f9b3b" stroke-width="8" stroke-linecap="round" stroke-linejoin="round"/>';

/** The eight powers of a fighter, in the order of their numbers from 10 on. */
export const powers: readonly string[] = [
  emoji('red-heart'),
  emoji('crossed-swords'),
  emoji('bow-and-arrow'),
  emoji('shield'),
  emoji('collision'),
  emoji('feather'),
  emoji('bullseye'),
  emoji('brick'),
];
