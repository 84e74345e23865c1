/*
 * Draws a broad chief and gives the poses from which his fighting clips are made. Arms, feet and
 * staff are drawn around their own origin and set in place by the parts, while belly and head use
 * the coordinates of the whole figure. The staff hangs on the right arm, so its turn adds to that
 * of the arm: in strike -70 and 150, with the 6 of the part itself, lay it almost level at 86.
 * Change one of the two and the other has to follow.
 */
import { eyes, leg, monster, part, shadowUnder, standing } from '../fighter';
import { dot, fill, halves, line, mirror, oval, put } from '../paint';
import { bone, coral, gold, red, teal, wood } from '../wear/colours';

/**
 * Shared by arms, feet, belly and head, so that the separate parts look like one body.
 */
const skin = '#7A4A33';
/**
 * The origin is the shoulder and the hand lies 40 below it. The staff joint is 40 below the arm
 * for that reason; a longer arm needs the joint moved as well.
 */
const arm = halves('M-11-6Q0-14 11-6V34Q0 40-11 34z', skin) + line('M-10 24H10', gold, 7) + dot(0, 40, 12, skin);
/**
 * The toes reach further right than the heel does left, as he faces that way. The sole is 7 below
 * the origin, which puts it on the ground at 246 for feet placed at 239. Both feet share the
 * drawing, and a tint darkens the right one.
 */
const foot = halves('M-16-8Q0-14 12-8 26-6 26 7H-16z', skin) + line('M-12-8H10', gold, 5);
/**
 * The origin is the grip, with 54 of the shaft below the hand. It calls feathers before the place
 * where that is written, which works only because function declarations are hoisted; as a const it
 * would fail on loading.
 */
const staff =
  line('M0 54V-70', wood, 9) +
  put(feathers(3, 34), 0, -66) +
  put(
    halves('M-22-8Q-22-32 0-32T22-8Q22 4 14 8V18H-14V8Q-22 4-22-8z', bone) +
      mirror(oval(9, -8, 6, 7, '#3A2A2A')) +
      line('M-5 12v5M5 12v5', '#3A2A2A', 3),
    0,
    -86,
  ) +
  mirror(halves('M14-112Q40-120 42-146 50-112 22-98z', bone, 99));

/**
 * Draws a fan of feathers from one point as a single string. Colours repeat after the fourth
 * feather.
 */
function feathers(count: number, length: number) {
  const colours = [red, teal, gold, coral];
  return Array.from({ length: count }, (_, index) => {
    // Feathers are drawn upwards, so 180 makes them hang, and the rest spreads them evenly by 30:
    // three of them get 150, 180 and 210.
    const turn = (index - (count - 1) / 2) * 30 + 180;
    return put(
      halves(`M-7 0Q-12-${length * 0.6} 0-${length} 12-${length * 0.6} 7 0z`, colours[index % 4]!),
      0,
      0,
      turn,
    );
  }).join('');
}

/** The chief: as wide as he is high in his cloak of feathers, under the horns of a great skull. */
export const buluoqiuzhang = monster(
  {
    ...standing([100, 246], [100, 212], 4),
    ...leg('L', [82, 212], [80, 239]),
    ...leg('R', [118, 212], [120, 239]),
    cloak: { at: [100, 130], to: [100, 220], on: 'body', swings: 0.25 },
    armL: { at: [52, 158], on: 'body' },
    armR: { at: [150, 158], on: 'body' },
    staff: { at: [154, 198], on: 'armR' },
    head: { at: [102, 140], on: 'body' },
  },
  [
    shadowUnder([100, 246], 80),
    part(
      'cloak',
      'cloak',
      [0, 1, 2]
        .map((row) =>
          Array.from({ length: 9 }, (_, index) => {
            // Nine feathers lie evenly around the middle, closer together in each higher row: the
            // lowest reaches 80 to each side, the next 64 and the last 48.
            const x = (index - 4) * (20 - row * 4);
            // Adding the row shifts the colours by one, so feathers with the same index differ
            // from row to row.
            const colour = [teal, red, gold][(row + index) % 3]!;
            // Each row starts 26 higher and is drawn over the one below, like tiles on a roof.
            // Outer feathers sit a little higher and point outwards: at x 80 in the lowest row, y
            // is about 171 and the turn about -31.
            return put(
              halves('M-13 0Q-16 26 0 44 16 26 13 0z', colour),
              100 + x,
              182 - row * 26 - Math.abs(x) / 7,
              -x / 2.6,
            );
          }).join(''),
        )
        .join(''),
    ),
    part('footL', 'footL', foot, { at: [80, 239] }),
    part('footR', 'footR', foot, { at: [120, 239], tint: '#D6D0D0' }),
    part('armL', 'armL', arm, { at: [52, 158] }),
    part(
      'belly',
      'body',
      halves('M50 164Q56 132 102 132t52 32Q158 224 102 226 46 224 50 164z', skin, 106) +
        line('M66 150Q102 190 140 150', bone, 8) +
        [
          [76, 162],
          [90, 170],
          [116, 170],
          [130, 162],
        ]
          .map(([x, y]) => fill(`M${x! - 5} ${y}h10l-5 14z`, bone))
          .join('') +
        dot(103, 174, 9, red) +
        halves('M54 200Q102 216 152 200L148 222Q102 236 58 222z', red, 106) +
        line('M80 208l0 22M102 212v22M124 208v22', gold, 5),
    ),
    part('staff', 'staff', staff, { at: [154, 198], turn: 6 }),
    part('armR', 'armR', arm, { at: [150, 158] }),
    part(
      'head',
      'head',
      halves('M62 96q0-30 42-30t42 30-10 44-32 14-32-14-10-44z', skin, 108) +
        line('M74 122h12M124 122h12M78 132h10M122 132h10', gold, 4) +
        oval(112, 116, 10, 7, '#5F3624') +
        fill('M88 130Q108 140 130 128 124 148 108 148 92 146 88 130z', '#5A1F1A') +
        fill('M94 133h8l-3 9zM114 134h8l-4 9z', bone) +
        mirror(halves('M34-46Q84-40 90-88 108-26 44-20z', bone, 99), 105, 120) +
        halves('M54 98Q50 34 105 32t51 66L140 84 128 98 105 86 84 98 70 84z', bone, 108) +
        oval(84, 66, 11, 12, '#3A2A2A') +
        oval(126, 66, 11, 12, '#3A2A2A') +
        dot(84, 66, 4.5, red) +
        dot(126, 66, 4.5, red),
    ),
    eyes('head', [109, 104], mirror(dot(16, 0, 7, '#FFFFFF') + dot(17, 0, 4, '#2B1D14')), 0.66, bone),
  ],
  {
    weight: 1.25,
    reach: 76,
    breath: { armL: 5, armR: { y: 3 }, head: { y: 3 } },
    ready: { armR: { turn: -110, y: -10 }, staff: 84, armL: 40, head: 6 },
    strike: { armR: -70, staff: 150, armL: 54, head: -6 },
    ready2: { armR: { turn: -150, y: -14 }, staff: 140, armL: 150, head: 4 },
    strike2: { armR: -30, staff: 30, armL: 50, head: -8, body: { high: 0.94 } },
    hurt: { head: -12, armL: 40, armR: -34, staff: 20 },
    fallen: {
      body: { x: -26, y: -26, turn: -80 },
      armL: -20,
      armR: -20,
      staff: 130,
      footL: { x: 22, y: -22, turn: -60 },
      footR: { x: 14, y: -34, turn: -70 },
    },
    dizzy: [
      { head: 9, armL: 12, armR: -4, staff: 6 },
      { head: -9, armL: -6, armR: 4, staff: -6 },
    ],
  },
);
