/*
 * Draws the fifteen shoes from two shared uppers, `low` and `boot`, to which each style adds a
 * sole, sometimes a cuff, and its own trimmings. Later terms paint over earlier ones, so the upper
 * comes first. One picture serves both feet, which is why a style has no left and right version.
 * The box around it spans -35 to 35 across and -35 to 15 down.
 */
import { box, dot, fill, halves, line } from '../paint';
import * as c from './colours';

/**
 * Reaches only about 8 above the ankle, so `cuff` would float over it.
 */
const low = 'M-14-6Q-2-10 6-7 8-1 16 0q7 2 6 8H-15q-2-7 1-14z';
/**
 * The shaft's top corners are at y -20; `cuff` and several trimmings are fitted to that height.
 */
const boot = 'M-14-20Q0-24 12-20L11-4q12 2 12 12H-15q-2-14 1-28z';
/**
 * Starts at y 4 while both uppers end at 8, so it must follow the upper to cover its lower edge.
 */
const sole = (colour: string) => box(-16, 4, 40, 6, colour, 2);
/**
 * Fits `boot` only: its sides run from -24 to -16 and stick out 2 beyond the shaft, which hides
 * the boot's top edge.
 */
const cuff = (colour: string) => halves('M-16-24Q0-28 14-24v8Q0-12-16-16z', colour);

/** Around the ankle, the toes to the right; the ground is 9 below. By style, 1 to 15. */
export const shoes: readonly string[] = [
  halves(low, '#C98B52') + sole('#8A5A33'),
  halves(boot, '#5E4636') + sole('#2E2722') + box(5, -3, 18, 8, c.iron, 4),
  halves(low, c.skin) + line('M-12-4L6-2M-4-8L10 4M8-6L0 6', '#C99737', 4) + sole('#C99737'),
  halves(boot, '#B77B45') + sole(c.darkLeather) + line('M-14-20v8M-6-22v9M2-22v9M10-20v8', '#8A5B34', 4),
  halves(boot, c.leather) + sole(c.darkLeather) + box(-15, -12, 27, 5, c.darkLeather) + dot(4, -9, 3.4, c.gold),
  halves(boot, '#3D4A63') + sole('#232B3B') + cuff(c.blue),
  halves(boot, c.iron) + sole(c.darkIron) + cuff(c.gold) + line('M-12-8Q0-4 12-8M4 0q8-2 14 2', c.steel, 3),
  halves(boot, c.steel) + sole(c.darkIron) + cuff(c.gold) + line('M-13-9Q0-5 12-9M6-2q9 0 15 4', c.iron, 3.5),
  halves(boot, '#4B3B52') +
    sole('#33283A') +
    cuff(c.bone) +
    dot(9, 4, 4.5, c.bone) +
    dot(16, 5, 4, c.bone) +
    dot(21, 6, 3, c.bone),
  halves(boot, c.skin) + line('M-14-18L11-12M11-18L-14-12M-14-8L10-2M10-8L-14-2', c.leather, 4) + sole(c.darkLeather),
  halves(boot, c.white) + sole(c.gold) + cuff(c.gold) + fill('M-2-14l5 7-5 7-5-7z', '#4FB4F0'),
  halves(boot, '#4A3328') +
    sole('#2B1D16') +
    halves('M-19-27Q0-32 17-27l-2 12Q0-10-17-15z', c.leather) +
    dot(6, -2, 4, c.gold),
  halves(boot, c.teal) +
    halves('M6-4q18-2 22 12H-2z', '#7FDCC9', 99) +
    line('M10 0l8 6M14-1l10 7', c.teal, 2.5) +
    halves('M-13-16q-14-6-16-18 12-2 18 6z', c.coral, 99) +
    sole('#237E78'),
  halves(boot, '#3A3340') + sole(c.red) + fill('M-15-18Q0-22 13-18v5Q0-17-15-13zM-15-8Q0-12 12-8v5Q0-7-15-3z', c.red),
  halves(boot, '#6B4A33') +
    sole('#3E2A1D') +
    halves('M-20-20l5-9 5 3 5-5 5 4 6-4 4 5 6 0-2 9 3 6-8 0-5 5-6-4-6 5-5-5-8 0z', '#C6C8D2'),
];
