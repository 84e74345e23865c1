/*
 * Draws the fifteen close weapons as markup strings, upright around the hand at (0, 0), so heads
 * and blades have negative y and grips run down to about 30. Most are a sum of a handle from
 * `hilt` or `shaft` and a head or `blade`, and the later term paints over the earlier one. The
 * cutlass and katana have no `hilt`; they add their own guard last, so that it covers the foot of
 * the blade. An entry's index is its style less one. The box allows 40 to each side, 115 up and 35
 * down.
 */
import { box, dot, fill, halves, line, mirror, put } from '../paint';
import * as c from './colours';

/** Held at (0, 0), the blade upwards. */
const hilt = (guard: string, grip = c.darkLeather, knob = guard) =>
  box(-4.5, 0, 9, 22, grip) + dot(0, 23, 6, knob) + halves('M-17-6q17 5 34 0v8q-17 5-34 0z', guard);

/**
 * Takes a whole outline, whose foot should lie near y -5 to meet the guard of `hilt`. In the long
 * sword, `M-8-5v-74l8-14` climbs from -5 to -79 and ends in a point at -93, well within the 115
 * that the box allows.
 */
const blade = (path: string, colour: string = c.steel) => halves(path, colour, 0);

/**
 * A straight pole 9 wide, from `top` down to `bottom`. `top` must be negative, because its minus
 * sign is all that parts it from the -4.5 before it. Paint it before the head: the hammer's pole
 * ends at -70, hidden behind a head that spans -88 to -58.
 */
const shaft = (top: number, bottom: number, colour: string = c.wood) =>
  halves(`M-4.5${top}h9V${bottom}h-9z`, colour, 0);

/** By style, 1 to 15. */
export const weapons: readonly string[] = [
  // club
  halves('M-5 24L-6-8-15-62q0-22 15-22t15 22L6-8 5 24z', c.wood) +
    dot(-6, -60, 3.5, c.darkWood) +
    dot(5, -44, 3, c.darkWood) +
    dot(-4, -32, 2.5, c.darkWood) +
    box(-6, -6, 12, 18, c.linen),
  // hammer
  shaft(-70, 26) + halves('M-24-88h40q8 0 8 8v14q0 8-8 8h-40q-4-15 0-30z', c.iron) + box(-6, -92, 12, 38, c.darkIron),
  // crook
  line('M0 26V-66q0-26 20-26t17 20q-3 11-13 8', c.wood, 9) +
    line('M-1-40v-26', '#C48A52', 3) +
    box(-6, -10, 12, 8, c.red),
  // hunting knife
  hilt(c.darkLeather, c.wood, c.darkWood) + blade('M-8-6v-34q0-18 10-30 8 20 6 38v26z'),
  // short sword
  hilt(c.darkGold) + blade('M-8-5v-52l8-14 8 14v52z'),
  // long sword
  hilt(c.blue, c.darkLeather, c.iron) + blade('M-8-5v-74l8-14 8 14v74z') + fill('M-1.5-10v-62h3v62z', c.iron),
  // broadsword
  hilt(c.red, c.darkLeather, c.gold) +
    blade('M-12-5l2-62q0-10 10-20 10 10 10 20l2 62z') +
    fill('M-2.5-12v-50h5v50z', c.gold),
  // war hammer
  shaft(-74, 28, c.darkIron) +
    halves('M-24-98h48v42h-48z', c.steel) +
    mirror(box(18, -103, 16, 52, c.iron)) +
    box(-7, -101, 14, 48, c.gold) +
    box(-6, 4, 12, 16, c.darkLeather),
  // bone blade
  box(-5, -4, 10, 28, c.darkLeather) +
    mirror(dot(5, 24, 5, c.bone)) +
    halves('M-9-4q-6-40 4-84 14 14 16 40l-7 4 6 6-7 4 5 6-7 4 5 6-6 14z', c.bone) +
    mirror(dot(9, -4, 6, c.bone)),
  // gladius
  hilt(c.gold, c.bone, c.gold) + blade('M-9-5q-3-30 1-58l8-18 8 18q4 28 1 58z') + fill('M-2-10v-50h4v50z', c.red),
  // knight's sword
  hilt(c.gold, c.blue, c.gold) +
    blade('M-9-5v-78l9-16 9 16v78z', '#E9F6FF') +
    fill('M-2-12v-64l2-6 2 6v64z', '#7FD3FF') +
    mirror(halves('M10-4q14-10 22-4-4 10-22 10z', c.white, 99)),
  // cutlass
  box(-4.5, 0, 9, 20, c.darkLeather) +
    line('M-4 20q-18-4-14-24', c.gold, 6) +
    blade('M-9-5q0-52 16-88 8 10 8 28-2 34-6 60z') +
    halves('M-15-7h30v8h-30z', c.gold),
  // trident
  shaft(-58, 30, c.darkGold) +
    halves('M-24-96l7 9v14q0 10 11 12v-30l6-14 6 14v30q11-2 11-12v-14l7-9v28q0 18-18 22h-12q-18-4-18-22z', c.gold) +
    dot(0, -52, 6, c.teal),
  // katana
  box(-4.5, 0, 9, 28, c.red) +
    line('M-4 6l8 6M-4 14l8 6M-4 22l8 4', '#3A2A2A', 2.5) +
    blade('M-6-4q-2-52 14-94 6 46-2 94z') +
    halves('M-13-5h26v7h-26z', c.darkGold),
  // double axe
  shaft(-84, 28, c.darkWood) +
    mirror(
      halves('M3-84q20-14 31-16 8 24 0 50-12-2-31-16z', c.steel, 99) +
        fill('M34-100q8 24 0 50l-5-2q6-23 0-45z', c.white),
    ) +
    put(
      halves('M-9-6q9-10 18 0l-3 11h-12z', c.bone) + dot(-4, -3, 2.4, '#3A2A2A') + dot(4, -3, 2.4, '#3A2A2A'),
      0,
      -72,
    ) +
    box(-6, -4, 12, 20, c.fur),
];
