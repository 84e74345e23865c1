/*
 * Draws the fifteen shields as markup strings, joined from the back layer to the front one: first
 * the body, then the facing, then bosses and emblems. The place in the array is the style number
 * less one, so the order of the entries must hold. Art is centred on the hand and framed by a box
 * from -45 to 45 across and -55 to 55 down; the spokes of the ship's wheel, 44 long each way, stay
 * within it at every turn.
 */
import { box, dot, fill, halves, line, mirror, oval, put } from '../paint';
import * as c from './colours';

/**
 * A disc around (0, 0) as two half-circle arcs: for `r` 11 the path starts at (-11, 0), goes over
 * the top to (11, 0) and returns below. One arc could not do it, because an arc that ends where it
 * starts draws nothing. To put a disc elsewhere, wrap it in `put`, as the sun shield does to lower
 * its middle to y -4.
 */
const round = (r: number, colour: string) =>
  halves(`M${-r} 0a${r} ${r} 0 0 1 ${2 * r} 0a${r} ${r} 0 0 1 ${-2 * r} 0z`, colour);
/**
 * The outer outline shared by the army, eagle and sun shields: 60 wide, with its upper corners at
 * y -34 and its point at y 42. It is painted first and shows only as a border once `inner` lies on
 * it.
 */
const kite = 'M-30-34Q0-44 30-34V-2Q30 28 0 42-30 28-30-2z';
/**
 * The field inside `kite`, painted straight after it. It leaves a border of 7 at the sides, 6 at
 * the upper corners and 9 at the point. The white cross of the army shield is cut to this shape,
 * 46 wide and starting at y -32 where the curved top peaks, so a change here must be carried over
 * to that cross.
 */
const inner = 'M-23-28Q0-36 23-28V-3Q23 22 0 33-23 22-23-3z';

/** Around the hand at (0, 0), by style, 1 to 15. */
export const shields: readonly string[] = [
  // planks
  halves('M-28-32h17v66h-17zM-9-36H9v74H-9zM11-32h17v66H11z', c.wood) +
    box(-32, -20, 64, 8, c.darkWood) +
    box(-32, 14, 64, 8, c.darkWood),
  // pot lid
  round(34, c.iron) + round(26, c.steel) + box(-12, -6, 24, 12, c.darkIron, 6) + box(-7, -3, 14, 5, c.iron),
  // wicker
  round(34, '#C89A5B') +
    line('M-30-10Q0 0 30-10M-32 6Q0 16 32 6M-24-24Q0-16 24-24M-24 22Q0 30 24 22', '#9C6F38', 3.5) +
    line('M-12-31Q-18 0-12 31M12-31Q18 0 12 31', '#E3BE84', 3.5),
  // bark
  halves('M-26-34l14-6 12 5 16-5 12 10-2 30 2 22-14 20-14 4-16-6-12-16 4-28z', c.darkWood) +
    line('M-12-24l2 20-4 18M6-28l-2 24 6 26', '#54331B', 4) +
    put(halves('M0 12Q-16 0 0-16 16 0 0 12z', '#7DB94E'), 8, -6, 30),
  // round shield
  round(36, c.darkLeather) +
    round(30, c.leather) +
    line('M0-30V30M-30 0H30', c.darkLeather, 5) +
    round(11, c.iron) +
    dot(-3, -3, 3, c.white),
  // army shield
  halves(kite, c.steel) + halves(inner, c.blue) + fill('M-4-32h8v62q-4 4-8 0zM-23-12h46v8h-46z', c.white),
  // eagle shield
  halves(kite, c.gold) +
    halves(inner, c.red) +
    mirror(fill('M0 12q-8-4-8-14-8 6-14-4 2-12-1-18 10 10 23 12z', c.gold)) +
    dot(0, -14, 6, c.gold) +
    fill('M3-17l10 3-9 4z', c.darkGold),
  // tower shield
  halves('M-30-44h60v80q-30 16-60 0z', c.darkIron) +
    halves('M-23-37h46v68q-23 11-46 0z', c.steel) +
    box(-4, -37, 8, 72, c.gold, 1) +
    mirror(dot(26.5, -38, 2.6, c.gold) + dot(26.5, 30, 2.6, c.gold)),
  // skull shield
  round(36, '#4B3B52') +
    halves('M-24-6q0-22 24-22T24-6q0 12-9 17v13h-30V11q-9-5-9-17z', c.bone) +
    mirror(oval(10, -3, 6.5, 8, '#4B3B52')) +
    fill('M0 5l4 8h-8z', '#4B3B52') +
    line('M-7 18v6M0 18v6M7 18v6', '#4B3B52', 2.5),
  // red curved shield
  halves('M-30-44Q0-52 30-44V40Q0 48-30 40z', c.red) +
    line('M-26-40Q0-47 26-40V36Q0 43-26 36z', c.gold, 4) +
    mirror(line('M6 0L22-24M6 0L22 24M8 0h14', c.gold, 4)) +
    round(10, c.gold),
  // sun shield
  halves(kite, c.white) +
    halves(inner, '#6FB7F2') +
    [0, 45, 90, 135, 180, 225, 270, 315].map((turn) => put(fill('M-4-10L0-22 4-10z', c.gold), 0, -4, turn)).join('') +
    put(round(11, c.gold), 0, -4) +
    dot(-4, -8, 3, c.white),
  // ship's wheel
  [0, 45, 90, 135].map((turn) => put(box(-3.5, -44, 7, 88, c.wood), 0, 0, turn)).join('') +
    `<circle r="27" fill="none" stroke="${c.darkWood}" stroke-width="11"/><circle r="27" fill="none" stroke="${c.gold}" stroke-width="3"/>` +
    round(10, c.gold),
  // turtle shell
  halves('M0-42q32 6 32 40T0 42-32-2 0-42z', '#3E8A5A') +
    halves('M0-34q25 5 25 32T0 34-25-2 0-34z', '#62B36F') +
    line(
      'M-12-12L0-20 12-12V8L0 16-12 8zM0-20v-14M12-12l12-6M12 8l10 8M0 16v17M-12 8l-10 8M-12-12l-12-6',
      '#3E8A5A',
      3.5,
    ),
  // lacquer shield
  halves('M-26-42h52l6 10v60l-10 12h-44l-10-12v-60z', '#3A2A2A') +
    halves('M-21-36h42l5 8v54l-8 9h-36l-8-9v-54z', c.red) +
    round(13, c.gold) +
    fill('M0-13a6.5 6.5 0 0 1 0 13 6.5 6.5 0 0 0 0 13A13 13 0 0 1 0-13z', c.red),
  // fangs
  halves('M0-42l14 8 18-2-2 18 8 16-10 14 0 18-18 2L0 42l-10-10-18-2 0-18-10-14 8-16-2-18 18 2z', c.fur) +
    round(24, '#C9A277') +
    mirror(fill('M5-25q8 0 10 2l-5 15zM6 24q7 0 10-3L10 9z', c.bone)) +
    mirror(fill('M4-5l14-6-2 10q-8 3-12-4z', c.red)),
];
