/*
 * Builds a goblin whose body is a barrel, with metal limbs, a wrench and a steam pipe. Head, arms,
 * pipe and barrel follow the `body` joint, and the wrench follows the right arm, so one body turn
 * moves the whole upper figure. The head is listed before the barrel, which therefore overlaps the
 * chin and makes him sit inside it. Steam begins hidden; the second attack shows it in `ready2`
 * and lets it rise, grow and fade in `strike2`.
 */
import { eyes, leg, monster, part, shadowUnder, standing } from '../fighter';
import { box, dot, fill, halves, line, mirror, oval, put } from '../paint';
import { bone, darkIron, darkLeather, gold, iron, leather, steel, wood } from '../wear/colours';

/**
 * Needed only for the face and ears, since the limbs are metal; the nose has a darker green of its
 * own.
 */
const skin = '#8CC055';
/**
 * Used for both arms. The left one gets a steel pincer added from y 40 down, just under the wrist
 * dot at 38, while the right one holds the wrench, whose joint at 196 is 2 below its wrist at 156
 * + 38 = 194.
 */
const arm = halves('M-6-4H6V36H-6z', darkIron) + dot(0, 0, 10, gold) + dot(0, 38, 9, iron);
/**
 * Runs down to 198 + 44 = 242, slightly past the foot joint at 239, so no gap opens at the ankle;
 * the foot is listed later and covers the end.
 */
const shin = halves('M-7-6H7V44H-7z', iron) + dot(0, 2, 9, darkIron);
/**
 * The gold strip ends at y 7, which puts the sole on 239 + 7 = 246, the ground line.
 */
const foot = halves('M-20 0Q-18-14 2-14T26 0V7H-20z', darkIron) + box(-20, 2, 46, 5, gold, 1);
/**
 * The handle spans y -54 to 14 around the origin, so the wrench turns near its lower end and the
 * jaws swing in a wide arc.
 */
const wrench =
  box(-6, -54, 12, 68, steel) + halves('M-18-84l8 8v10h20v-10l8-8q8 14 0 28-8 10-18 10t-18-10q-8-14 0-28z', steel);
/**
 * Lays five rivets in a row that sags in the middle like the barrel's hoops. For y 152 the centre
 * one at x 100 stays at 152, while the one at x 56 is raised by 44 / 7, to about 145.7. The `join`
 * matters: an array added to a string would put commas into the drawing.
 */
const rivets = (y: number) => [56, 78, 100, 122, 144].map((x) => dot(x, y + Math.abs(x - 100) / -7, 3, gold)).join('');

/** The goblin engineer rides in a barrel on legs and swings a wrench. */
export const dijinggongchengshi = monster(
  {
    ...standing([100, 246], [100, 196], 18),
    ...leg('L', [78, 196], [66, 239]),
    ...leg('R', [122, 196], [134, 239]),
    armL: { at: [46, 156], on: 'body' },
    armR: { at: [156, 156], on: 'body' },
    wrench: { at: [156, 196], on: 'armR' },
    steam: { at: [50, 92], on: 'body' },
    head: { at: [102, 118], on: 'body' },
  },
  [
    shadowUnder([100, 246], 66),
    part('steam', 'steam', dot(46, 76, 12, '#FFFFFF') + dot(34, 62, 9, '#F4EFE6') + dot(54, 58, 7, '#FFFFFF'), {
      hidden: true,
    }),
    part('pipe', 'body', halves('M40 92H58V150H40z', darkIron, 50) + box(36, 88, 26, 9, gold)),
    part('armL', 'armL', arm + mirror(fill('M2 40Q18 46 12 66L2 58z', steel)), { at: [46, 156], tint: '#DADADA' }),
    part('legL', 'legL', shin, { at: [78, 198] }),
    part('legR', 'legR', shin, { at: [122, 198], tint: '#D8D8D8' }),
    part('footL', 'footL', foot, { at: [66, 239] }),
    part('footR', 'footR', foot, { at: [134, 239], tint: '#D8D8D8' }),
    part(
      'head',
      'head',
      mirror(halves('M30-6Q50-24 82-26 72 10 36 14z', skin, 99), 104, 84) +
        halves('M64 90Q62 44 106 42t42 48Q144 126 106 126T64 90z', skin, 108) +
        halves('M60 74Q62 34 106 34t44 40Q106 54 60 74z', leather, 108) +
        line('M62 72Q106 52 150 72', darkLeather, 6) +
        halves('M112 92Q140 92 146 104 132 114 110 108z', '#75A741', 999) +
        mirror(dot(17, 0, 15, gold) + dot(17, 0, 11, '#CDEBFA'), 108, 80) +
        line('M86 112Q108 122 130 112', '#3C5E22', 5) +
        fill('M94 114l8 2-5 9z', bone),
    ),
    eyes('head', [108, 80], mirror(dot(20, 1, 5, '#2B1D14')), 0.66),
    part(
      'barrel',
      'body',
      halves('M44 124Q100 138 156 124 168 168 148 208 100 222 52 208 32 168 44 124z', wood, 104) +
        line(
          'M66 130Q58 168 68 212M88 134Q84 170 90 216M112 134Q116 170 110 216M134 130Q142 168 132 212',
          '#8A5A2E',
          3.5,
        ) +
        halves(
          'M41 136Q100 152 159 136L161 150Q100 166 39 150zM42 190Q100 206 158 190L152 204Q100 220 48 204z',
          iron,
          104,
        ) +
        rivets(152) +
        rivets(206) +
        dot(102, 176, 13, gold) +
        dot(102, 176, 9, '#FFFFFF') +
        line('M102 176l5-6', '#D9483F', 3),
    ),
    part('wrench', 'wrench', wrench, { at: [156, 196], turn: 22 }),
    part('armR', 'armR', arm, { at: [156, 156] }),
    part('spark', 'head', put(oval(0, 0, 5, 5, gold), 150, 40)),
  ],
  {
    weight: 1,
    reach: 94,
    breath: { armL: 5, armR: -5, head: { y: 3 } },
    ready: { armR: { turn: -150 }, wrench: 130, armL: 30, head: 5 },
    strike: { armR: -70, wrench: 154, armL: 50, head: -5, steam: { alpha: 1, y: -12 } },
    ready2: { armR: { turn: -160 }, wrench: 300, armL: 140, steam: { alpha: 1, y: 10 } },
    strike2: { armR: -60, wrench: 154, armL: -80, steam: { alpha: 0, y: -24, size: 1.4 } },
    hurt: { head: { turn: -12, y: 10 }, armL: 40, armR: -50, steam: { alpha: 1, y: -10 } },
    fallen: {
      body: { x: -20, y: 8, turn: -80 },
      armL: -20,
      armR: -30,
      wrench: 60,
      head: { y: 10 },
      footL: { x: 26, y: -20, turn: -60 },
      footR: { x: 0, y: -40, turn: -80 },
    },
    dizzy: [
      { head: 9, armL: 16, armR: -6, steam: { alpha: 1, y: -8 } },
      { head: -9, armL: -6, armR: 10, steam: { alpha: 0, y: -28, size: 1.3 } },
    ],
    airborne: { footL: { x: 8, turn: 14 }, footR: { x: -8, turn: -10 } },
  },
);
