/*
 * Draws a warrior behind a tall mask and gives the poses from which his fighting clips are made.
 * The mask is a joint of its own that carries the fan and the eyes, so they tilt with it. The
 * spear hangs on the right arm, and its angle is the sum of the arm, the spear and the 10 of the
 * part: strike has -84, 164 and 10, which make 90 and point it straight ahead. In ready the sum is
 * 92, so it stays level while the arm draws back.
 */
import { eyes, leg, monster, part, shadowUnder, standing } from '../fighter';
import { box, dot, fill, halves, line, mirror, put } from '../paint';
import { bone, gold, red, steel, teal, wood } from '../wear/colours';

/**
 * Arms, shins and feet share it, so the seams between these separate parts do not show.
 */
const skin = '#8F5A3A';
const mask = '#C98A4B';
/**
 * The origin is the shoulder and the hand is 40 below. The spear joint at [144, 192] follows from
 * the arm at [142, 152], so both have to move together.
 */
const arm = halves('M-9-6Q0-12 9-6V36Q0 42-9 36z', skin) + line('M-8 6H8M-8 14H8', gold, 4) + dot(0, 40, 10, skin);
/**
 * Reaches 36 down from its origin. Placed at 206 it ends at 242, inside the foot, which hides the
 * joint between them.
 */
const shin = halves('M-9-6H9V36H-9z', skin);
/**
 * The sole is 7 below the origin, so a foot placed at 239 stands on the ground at 246. The longer
 * end on the right is the toes.
 */
const foot = halves('M-12-8Q0-14 10-8 22-6 22 7H-13z', skin) + line('M-10-8H8', gold, 4);
/**
 * The origin is the grip. The shaft runs from 96 above the hand to 54 below, and the blade
 * overlaps its upper end and reaches 132, so a turn moves the point much further than the butt.
 */
const spear =
  box(-4, -96, 8, 150, wood) +
  halves('M-12-92L0-132 12-92 0-82z', steel) +
  fill('M-4-84l-12 16 8-2 0 10zM4-84l12 16-8-2 0 10z', red);
/**
 * Its root is at the origin, so the feathers of the fan can be turned around one common point. The
 * quill is see-through black, which darkens whatever colour is given. The fan lists the upright
 * gold feather last to lay it over the others.
 */
const feather = (colour: string) => halves('M-9 0Q-16-40 0-70 16-40 9 0z', colour) + line('M0-4V-54', '#00000033', 2.5);

/** Hides behind a wooden mask as tall as himself, a fan of feathers on top. */
export const buluozhanshi = monster(
  {
    ...standing([100, 246], [100, 206], 8),
    ...leg('L', [86, 204], [84, 239]),
    ...leg('R', [114, 204], [116, 239]),
    armL: { at: [60, 152], on: 'body' },
    armR: { at: [142, 152], on: 'body' },
    spear: { at: [144, 192], on: 'armR' },
    mask: { at: [100, 190], on: 'body' },
    fan: { at: [102, 70], to: [102, 10], on: 'mask', swings: 0.3 },
  },
  [
    shadowUnder([100, 246], 56),
    part('armL', 'armL', arm, { at: [60, 152], tint: '#DDD4D4' }),
    part('legL', 'legL', shin, { at: [86, 206] }),
    part('legR', 'legR', shin, { at: [114, 206], tint: '#D6D0D0' }),
    part('footL', 'footL', foot, { at: [84, 239] }),
    part('footR', 'footR', foot, { at: [116, 239], tint: '#D6D0D0' }),
    part(
      'skirt',
      'body',
      [-32, -16, 0, 16, 32]
        .map((x) => put(halves('M-10-14H10L13 22 0 30-13 22z', '#E3C474'), 100 + x, 204, -x / 3))
        .join(''),
    ),
    part(
      'fan',
      'fan',
      [-52, -26, 26, 52, 0]
        .map((turn, index) => put(feather([teal, red, red, teal, gold][index]!), 102, 82, turn))
        .join(''),
    ),
    part('spear', 'spear', spear, { at: [144, 192], turn: 10 }),
    part(
      'mask',
      'mask',
      halves('M48 92Q54 58 102 56t54 36Q156 160 132 200 102 216 72 200 48 160 48 92z', mask, 106) +
        halves('M52 96Q58 70 102 68t50 28L150 88Q144 56 102 56T54 88z', red, 106) +
        fill('M100 104h10l8 42q-14 10-26 0z', '#9C6230') +
        mirror(line('M-34 128L-50 122M-32 142L-48 142M-34 156L-46 162', bone, 6), 105, 0) +
        halves('M74 164Q105 152 136 164 132 194 105 196 78 194 74 164z', '#5A2F1B', 106) +
        fill('M80 165l8 14 8-17zM100 161l6 15 7-15zM116 162l8 17 7-14z', bone),
    ),
    eyes('mask', [106, 114], mirror(halves('M8-8Q28-18 34 2 22 12 8 4z', bone, 99) + dot(21, -2, 5, '#2B1D14')), 0.9),
    part('armR', 'armR', arm, { at: [142, 152] }),
  ],
  {
    weight: 1,
    reach: 84,
    breath: { armL: 6, armR: { y: 2 }, mask: { turn: 1.5 } },
    ready: { armR: 42, spear: 40, mask: -5, armL: -30 },
    strike: { armR: -84, spear: 164, mask: 8, armL: 44, footR: { x: 14 } },
    ready2: { armR: { turn: -150, y: -8 }, spear: 210, armL: 130, mask: -8 },
    strike2: { armR: -70, spear: 190, mask: 12, armL: 40 },
    hurt: { mask: -10, armL: 40, armR: -40, spear: 20 },
    fallen: {
      body: { x: -30, y: 10, turn: -86 },
      armL: -10,
      armR: -20,
      spear: 10,
      footL: { x: 18, y: -10, turn: -70 },
      footR: { x: 10, y: -22, turn: -80 },
    },
    dizzy: [
      { mask: 6, armL: 14, armR: -6, spear: 10 },
      { mask: -6, armL: -6, armR: 4, spear: -4 },
    ],
    airborne: { footL: { x: -6, turn: 26 }, footR: { x: 4, turn: -10 } },
  },
);
