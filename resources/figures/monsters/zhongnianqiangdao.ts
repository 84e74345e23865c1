/*
 * Builds a stout one-eyed robber from joints, painted parts and poses. The belly is layered: white
 * shirt, three stripes, the open waistcoat over their ends, then belt and buckle. The stripes
 * widen with the belly, from x 40 to 160 at y 136 and from 30 to 170 at y 176. Only one eye goes
 * through `eyes`; the patch is a separate part on the head, listed after it. Beard and knot have
 * swinging joints on the head, and the blade hangs on the right arm, so arm and blade turns add
 * up.
 */
import { eyes, leg, monster, part, shadowUnder, standing } from '../fighter';
import { box, dot, fill, halves, line, oval } from '../paint';
import { darkLeather, darkWood, gold, leather, red, skin, steel, white } from '../wear/colours';

/**
 * Colours the beard and the one eyebrow. The strings 'beard' further down are the names of a joint
 * and a part and have nothing to do with this constant.
 */
const beard = '#4A3B35';
/**
 * Sleeve, forearm and hand, from the shoulder at (0, 0) downwards. The hand's centre at y 48 fixes
 * the blade's joint: 140 + 48 = 188. If the arm changes length, that joint has to follow, or the
 * blade floats beside the hand.
 */
const arm =
  halves('M-13-8Q0-16 13-8L13 24Q0 30-13 24z', red) + halves('M-10 22H10V44H-10z', skin) + dot(0, 48, 12, skin);
/**
 * Ends at y 34, deep inside the boot: 208 + 34 = 242, while the boot starts at about 220. The top
 * disappears behind the belly, which is painted later.
 */
const shin = halves('M-12-6H12V34H-12z', '#5D6B85');
/**
 * The sole at y 8 stands on the ground at 246. The toe reaches right to x 28 and the heel only to
 * -16, and both feet use it unflipped, so they point the same way.
 */
const boot = halves('M-15-18Q0-22 13-18L12-4q14 0 16 12H-16z', darkLeather);
/**
 * The origin lies at the top of the handle, where the fist is, so the blade swings about the hand.
 * The shade splits at x 12, about the middle of a blade that runs from -8 to 30; the default of 0
 * would leave most of it dark. The hole is a painted dot, not an opening, and the white edge comes
 * last to lie on the steel.
 */
const cleaver =
  box(-6, -4, 12, 30, darkWood) +
  halves('M-6-4H8L30-14V-84L-8-78z', steel, 12) +
  dot(20, -70, 5, '#FFF3DC') +
  fill('M24-14l6-2V-84l-6 1z', white);

/** Middle-aged and well fed: a belly, a beard, a patch on one eye and a butcher's blade. */
export const zhongnianqiangdao = monster(
  {
    ...standing([100, 246], [100, 206], 26),
    ...leg('L', [78, 206], [76, 238]),
    ...leg('R', [122, 206], [124, 238]),
    armL: { at: [42, 140], on: 'body' },
    armR: { at: [158, 140], on: 'body' },
    blade: { at: [160, 188], on: 'armR' },
    head: { at: [102, 116], on: 'body' },
    beard: { at: [108, 104], to: [108, 160], on: 'head', swings: 0.3 },
    knot: { at: [58, 64], to: [30, 92], on: 'head', swings: 0.7 },
  },
  [
    shadowUnder([100, 246], 70),
    part('armL', 'armL', arm, { at: [42, 140], tint: '#DDD4D4' }),
    part('legL', 'legL', shin, { at: [78, 208] }),
    part('legR', 'legR', shin, { at: [122, 208], tint: '#D4D4D4' }),
    part('footL', 'footL', boot, { at: [76, 238] }),
    part('footR', 'footR', boot, { at: [124, 238], tint: '#D4D4D4' }),
    part(
      'belly',
      'body',
      halves('M34 146Q40 116 100 116t66 30Q180 214 100 222 20 214 34 146z', white, 102) +
        [136, 156, 176]
          .map((y) => line(`M${40 - (y - 136) / 4} ${y}Q100 ${y + 14} ${160 + (y - 136) / 4} ${y}`, '#7C94B8', 7))
          .join('') +
        halves(
          'M34 146Q40 116 74 118L62 216Q20 206 34 146zM166 146Q160 116 130 118L140 216Q180 206 166 146z',
          leather,
          102,
        ) +
        halves('M30 186Q100 206 170 186L168 202Q100 220 32 202z', darkLeather, 102) +
        box(86, 190, 28, 24, gold) +
        box(93, 196, 14, 12, darkLeather),
    ),
    part('blade', 'blade', cleaver, { at: [160, 188], turn: 14 }),
    part('armR', 'armR', arm, { at: [158, 140] }),
    part('knot', 'knot', halves('M62 58Q40 60 22 84L40 84 34 104Q56 94 68 72z', red, 999)),
    part(
      'head',
      'head',
      oval(102, 84, 44, 40, skin) +
        oval(60, 92, 8, 10, '#E0B18E') +
        halves('M56 78Q54 38 102 36t48 42Q126 62 104 62T56 78z', red, 104) +
        [
          [78, 56],
          [100, 48],
          [124, 56],
        ]
          .map(([x, y]) => dot(x!, y!, 4, white))
          .join('') +
        line('M70 66L142 98', '#2B2A33', 4),
    ),
    eyes(
      'head',
      [112, 84],
      oval(-14, 0, 6.5, 8, '#2B1D14') + dot(-12, -3, 2.4, '#fff') + line('M-26-12l18 4', beard, 6),
      0.7,
    ),
    part('patch', 'head', oval(128, 88, 12, 11, '#2B2A33')),
    part(
      'beard',
      'beard',
      halves(
        'M62 96Q72 108 88 102 108 110 128 102 142 108 146 96 154 132 132 150L122 146 114 162 104 150 92 160 86 146Q58 136 62 96z',
        beard,
        106,
      ) +
        oval(112, 98, 10, 8, '#F0A98A') +
        line('M100 118Q110 124 122 117', '#8E3B34', 5),
    ),
  ],
  {
    weight: 1.15,
    reach: 92,
    breath: { armL: 6, armR: -6, head: { y: 3 } },
    ready: { armR: { turn: -146, y: -6 }, blade: 140, armL: 34, head: 4 },
    strike: { armR: -74, blade: 160, armL: 50, head: -6 },
    // He throws himself on the enemy
    ready2: { armR: -120, armL: 120, body: { turn: -10 } },
    strike2: { body: { turn: 30, wide: 1.12, high: 0.9 }, armR: -120, blade: 60, armL: 110, head: -14 },
    hurt: { armL: 44, armR: -50, head: -14 },
    fallen: {
      body: { x: -30, y: -10, turn: -84 },
      armL: -40,
      armR: -60,
      blade: 60,
      footL: { x: 24, y: -20, turn: -60 },
      footR: { x: 10, y: -30, turn: -70 },
    },
    dizzy: [
      { head: 10, armL: 14, armR: -4 },
      { head: -10, armL: -6, armR: -14 },
    ],
    airborne: { footL: { x: -6, turn: 24 }, footR: { x: 6, turn: -10 } },
  },
);
