/*
 * Builds the markers of the world map from SVG shapes and emoji, with three round plates sharing
 * one builder and the rest drawn on their own.
 */
import { emoji, icon, place, shade } from '../drawing';
import type { Frames } from '../sheet';

/**
 * The shaded ellipse sits 10 lower than the white one and shows below it as the plate's edge. The
 * sign comes last, on top.
 */
const plate = (colour: string, sign: string) =>
  icon(
    `<ellipse cx="50" cy="66" rx="46" ry="28" fill="${shade(colour, 0.68)}"/><ellipse cx="50" cy="56" rx="46" ry="28" fill="#fff"/><ellipse cx="50" cy="56" rx="38" ry="22" fill="${colour}"/>${sign}`,
    96,
  );
const step = '<ellipse cx="50" cy="50" rx="44" ry="28" fill="#fff" opacity=".85"/>';

/** The way from stage to stage on the world map. */
export default {
  lock: plate('#b5a795', place(emoji('locked'), { scale: 0.4, y: -4 })),
  unlock: plate('#6ccb5f', place(emoji('star'), { scale: 0.42, y: 2 })),
  challenge: plate('#ffa52c', place(emoji('crossed-swords'), { scale: 0.6, y: -10 })),
  step: icon(step, 28),
  /** Points at where the player is. */
  pin: icon(
    '<path d="M50 100L28 70H72z" fill="#d97a12"/><circle cx="50" cy="44" r="44" fill="#d97a12"/><circle cx="50" cy="41" r="42" fill="#ffa52c"/><circle cx="50" cy="41" r="35" fill="#fff"/>',
    144,
  ),
  flag: icon(place(emoji('triangular-flag'), { scale: 0.96 }), 96),
} satisfies Frames;
