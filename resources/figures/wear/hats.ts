/*
 * Draws the fifteen hats as strings of vector markup, each made by joining the results of the
 * paint helpers. Later pieces paint over earlier ones, so the order of the terms in a sum is the
 * order of the layers. The art is picked elsewhere as `hats[style - 1]`, so an entry's place in
 * the array is its style number, and moving one changes what heroes wear. The same string serves
 * both the hero and the item icon. The hat box runs from -95 to 95 across and from -110 to 40
 * down, with y growing downwards, and new art has to fit inside it.
 */
import { dot, fill, halves, line, mirror, oval, put } from '../paint';
import * as c from './colours';

/** A cap down to the brow; (0, 0) is the middle of the head. */
const cap = (colour: string, brow = -22) =>
  halves(`M-63 2Q-68-76 0-78T63 2Q52${brow} 34${brow}H-34Q-52${brow}-63 2z`, colour);
/**
 * The band over a cap's lower edge; it goes after `cap` with the same `brow`, since it reaches 2
 * below the brow and so hides that edge. With the defaults its front runs from -22 - 13 = -35 down
 * to -22 + 2 = -20, and its ends taper to y 8, a little outside the cap. Both `brow - thick` and
 * `brow + 2` must stay below zero: they are glued to the number before them, and only their minus
 * sign separates the two. `-54` and `-35` read as a pair, while `-54` and `5` would fuse into
 * -545.
 */
const rim = (colour: string, brow = -22, thick = 13) =>
  halves(
    `M-66 8Q-54${brow - thick}-34${brow - thick}H34Q54${brow - thick} 66 8 52${brow + 2} 34${brow + 2}H-34Q-52${brow + 2}-66 8z`,
    colour,
  );
/**
 * A crest that starts at (-6, -70), rises to y -100 and sweeps right to x 68 before it curls back
 * to (14, -64). Both ends of its foot lie lower than the crown of `cap`, which peaks at -78, so it
 * has to come before the cap in the sum, as in the plumed helmet; after it, the foot would show on
 * top of the metal.
 */
const plume = (colour: string) => halves('M-6-70Q-10-98 24-100q30 2 44 26-12-6-22-4 6 8 4 16-16-14-36-2z', colour, 20);

/** By style, 1 to 15. */
export const hats: readonly string[] = [
  // straw hat
  halves('M-38-34Q-36-76 0-78t38 44z', '#F2CE74') +
    halves('M-39-46h78v13h-78z', c.red) +
    halves('M-82-18Q-60-38 0-38t82 20Q60-6 0-8t-82-10z', '#E8BC58') +
    line('M-62-20Q-40-29 0-29t62 9', '#C99737', 2.5),
  // leather headscarf
  cap(c.leather, -24) +
    rim(c.darkLeather, -24, 9) +
    halves('M52-24q26-2 30 14-14-2-18 4 4 8 0 14-14-10-18-26z', c.leather) +
    dot(-26, -50, 4, c.gold) +
    dot(-6, -58, 4, c.gold) +
    dot(16, -56, 4, c.gold),
  // felt hat
  halves('M-44-30Q-50-74-14-80q14-2 16 6 6-10 22-4 24 12 20 48z', '#6FA35B') +
    halves('M-46-40h92l2 10h-96z', c.darkLeather) +
    halves('M-74-20Q-50-36 0-36t74 16Q50-12 0-14t-74-6z', '#5C8D4A') +
    halves('M26-40q2-34 26-44 0 30-14 44z', c.white, 40),
  // feathered band
  put(halves('M-7 0Q-12-30 0-50 12-30 7 0z', c.teal), -22, -66, -20) +
    put(halves('M-7 0Q-12-34 0-56 12-34 7 0z', c.white), -4, -70, -2) +
    put(halves('M-7 0Q-12-30 0-50 12-30 7 0z', c.red), 14, -68, 18) +
    cap('#B77B45') +
    line('M-30-64Q-34-50-30-40M-6-74V-40M20-70Q24-54 22-40', '#8A5B34', 4) +
    rim(c.red, -22, 14) +
    mirror(fill('M8-29l8 7 8-7-8-7z', c.gold)),
  // leather cap
  cap(c.leather) +
    rim(c.darkLeather) +
    halves('M-5-79H5v46H-5z', c.darkLeather) +
    mirror(halves('M50-4l16 2q2 26-12 34-10-14-4-36z', c.leather, 99)),
  // iron helmet
  cap(c.steel) +
    rim(c.iron) +
    halves('M-6-84H6v51H-6z', c.iron) +
    mirror(dot(50, -14, 3, c.white)) +
    halves('M-6-34H6V4q-6 6-12 0z', c.iron),
  // plumed helmet
  plume(c.red) +
    cap(c.steel) +
    rim(c.gold) +
    halves('M-7-82q7-6 14 0v50H-7z', c.gold) +
    mirror(halves('M48-10l18 4q4 30-14 40-12-18-4-44z', c.steel, 99)),
  // closed helmet
  halves('M-66 30Q-74-80 0-84t66 114L48 44-8 50q-44 0-58-20z', c.steel) +
    halves('M-52-22H66v14h-118z', '#2F3946') +
    fill('M-44-18h106v6H-44z', '#12181F') +
    halves('M-7-88H7V46H-7z', c.gold) +
    line('M22 14h26M22 24h24M-22 14h-26M-22 24h-24', c.darkIron, 4),
  // skull helmet
  halves('M-64 0Q-70-82 0-84T64 0l-14-4-6-20H-44l-6 20z', c.bone) +
    mirror(oval(22, -42, 12, 14, '#4B3B52')) +
    fill('M0-34l5 9H-5z', '#4B3B52') +
    mirror(fill('M10-24h8l-3 11zM26-24h8l-3 11z', c.bone)) +
    mirror(halves('M50-56q28-2 26-34-2 14-24 16-10 2-12 6z', c.bone, 99)),
  // red crest
  halves('M-52-44Q-60-104 6-106 62-100 58-40 44-78 4-80-34-80-52-44z', c.red, 4) +
    cap(c.gold) +
    rim(c.darkGold, -22, 9) +
    mirror(halves('M46-14l20 6q6 32-12 46-14-20-8-52z', c.gold, 99)),
  // winged helmet
  cap(c.white) +
    rim(c.gold) +
    halves('M-6-86H6v54H-6z', c.gold) +
    mirror(
      halves('M50-22q12-44 44-62-2 18-8 28 6-2 10-2-4 14-12 20 4 0 6 2-12 16-32 22z', c.white, 99) +
        line('M60-30q8-20 20-32', '#C9D6EA', 3),
    ) +
    dot(0, -46, 8, '#4FB4F0') +
    dot(-2, -49, 2.5, c.white),
  // captain's hat
  halves('M-80-18Q-84-64-38-72q38-26 76 0 46 8 42 54Q40-40 0-40t-80 22z', '#37364F') +
    line('M-76-22Q-38-46 0-46t76 24', c.gold, 5) +
    halves('M-12-62q0-12 12-12t12 12q0 6-4 8v6H-8v-6q-4-2-4-8z', c.bone) +
    mirror(dot(5, -62, 2.8, '#37364F')) +
    halves('M44-66q20-34 46-20-8 4-8 10 10 2 10 12-22-6-40 6z', c.red, 99),
  // coral crown
  [-48, -24, 0, 24, 48]
    .map((x) => put(line('M0 4V-26M0-8l-9-9M0-14l9-9', c.coral, 7.5), x, -66 + Math.abs(x) / 3, x / 1.6))
    .join('') +
    cap(c.teal) +
    line('M-40-46q8 8 16 0t16 0 16 0 16 0 16 0', '#7FDCC9', 4) +
    rim(c.coral, -22, 13) +
    mirror(dot(16, -28, 4.5, c.white)) +
    dot(0, -28, 5.5, c.white),
  // horned helmet
  cap('#3A3340') +
    halves('M-70 14Q-62-34-34-36H34q28 2 36 50l14 6Q78-40 40-46H-40Q-78-40-84 20z', c.red) +
    halves('M-8-46Q-44-62-46-104-20-82-6-62h12Q20-82 46-104 44-62 8-46z', c.gold) +
    dot(0, -52, 9, c.darkGold),
  // wolf hood
  halves('M-68 30Q-76-78 0-82T68 30Q54-8 40-18H-40Q-54-8-68 30z', '#8C8F9C') +
    mirror(halves('M26-70L40-104 62-58z', '#8C8F9C', 99) + fill('M37-74l5-16 10 22z', '#E9B7AE')) +
    halves('M-26-18Q-26-52 0-54T26-18Q12-8 0-8t-26-10z', '#C6C8D2') +
    mirror(line('M18-46l12-4', '#2B2A33', 5)) +
    oval(0, -20, 8, 6, '#2B2A33') +
    mirror(fill('M8-12h8l-4 13z', c.white)),
];
