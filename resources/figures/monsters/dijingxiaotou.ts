/*
 * Builds a big-eared goblin with a club and a sack. Unlike a pose table written inside the call,
 * his poses are a named `Manner`, because it is used three times: directly for the figure, and
 * through `accompanies` and `fights` for the extra argument. In that merged object the results of
 * `fights` come last and win wherever both give the same key. The sack is listed first after the
 * shadow, so it lies behind his body, while the club and right arm come after the chest.
 */
import { eyes, leg, monster, part, shadowUnder, standing } from '../fighter';
import { accompanies, fights, type Manner } from '../manner';
import { box, dot, fill, halves, line, mirror, oval, put } from '../paint';
import { bone, darkLeather, gold, leather, wood } from '../wear/colours';

const skin = '#7DB94E';
/**
 * The hand's centre at y 32 sets the club's joint: 182 + 32 = 214. A longer arm needs a lower
 * `stick` joint.
 */
const arm = halves('M-7-5Q0-10 7-5V28Q0 33-7 28z', skin) + dot(0, 32, 9, skin);
/**
 * Bare skin with no boot: it ends at 212 + 26 = 238, one unit above the foot joint.
 */
const shin = halves('M-7-6H7V26H-7z', skin);
/**
 * With the sole at y 7, a foot placed at 239 rests on 246.
 */
const foot = halves('M-12-6Q0-12 10-6 26-4 26 7H-13z', skin);
/**
 * The club's head is a dot of radius 11 at y -42. Three bone spikes are put at that same centre,
 * one upright and two turned by 70 to either side; their bases lie 8 out, inside the wood, and
 * their tips 18 out, so 7 units stick out. Move the head and the three `put` calls must follow.
 */
const stick =
  line('M0 22V-40', wood, 8) +
  dot(0, -42, 11, wood) +
  fill('M-14-50l8 6M14-50l-8 6', wood) +
  put(fill('M-4-8L0-18 4-8z', bone), 0, -42) +
  put(fill('M-4-8L0-18 4-8z', bone), 0, -42, 70) +
  put(fill('M-4-8L0-18 4-8z', bone), 0, -42, -70);
/**
 * Drawn as the left ear, reaching from the pivot to x -66. Placed at 72, 128 its tip comes to 6,
 * 98, near the joint's `to` point; the right ear is the same drawing flipped.
 */
const ear =
  halves('M0 14Q-10-8-66-30-54 18-10 34z', skin, 99) + halves('M-6 14Q-16 0-50-18-40 12-10 24z', '#E79A8A', 99);

/**
 * Its keys must be joint names of the figure below. A change here reaches the figure's own poses
 * as well as what `accompanies` and `fights` make of them. The two `steps` swap the feet: one goes
 * to x 10 while the other goes to -10, and the body leans 3 each way.
 */
const manner: Manner = {
  weight: 0.85,
  reach: 120,
  breath: { earL: 4, earR: -4, sack: -2, armR: -6 },
  ready: { armR: { turn: -140, y: -6 }, stick: 120, sack: -8, head: 6 },
  strike: { armR: -74, stick: 140, sack: 10, head: -6, armL: 40 },
  // The sack comes flying over his head
  ready2: { sack: { turn: -30 }, armL: 120, armR: 140, head: 10 },
  strike2: { sack: { turn: 112, x: 30, y: -20 }, armL: -90, armR: -90, stick: 60, head: -12 },
  hurt: { head: -16, earL: -20, earR: -24, armL: 50, armR: -60, sack: -8 },
  fallen: {
    body: { x: -16, y: -16, turn: 76 },
    sack: -30,
    armL: -50,
    armR: -60,
    head: 6,
    footL: { x: -16, y: -6, turn: 60 },
    footR: { x: -26, y: -16, turn: 70 },
  },
  dizzy: [
    { head: 12, earL: 10, earR: 10, sack: 4, armR: -10 },
    { head: -12, earL: -10, earR: -10, sack: -4, armR: 6 },
  ],
  steps: [
    { footL: { x: 10, turn: -8 }, footR: { x: -10, turn: 14 }, body: { turn: 3 } },
    { footL: { x: -10, turn: 14 }, footR: { x: 10, turn: -8 }, body: { turn: -3 } },
  ],
  airborne: { footL: { x: -10, turn: 30 }, footR: { x: 2, turn: -8 } },
};

/** A goblin thief: ears wider than the rest of him, and a sack twice his weight. */
export const dijingxiaotou = monster(
  {
    ...standing([100, 246], [104, 208], 60),
    ...leg('L', [94, 210], [90, 239]),
    ...leg('R', [116, 210], [122, 239]),
    fire: { at: [170, 170] },
    sack: { at: [88, 206], on: 'body' },
    armL: { at: [84, 182], on: 'body' },
    armR: { at: [124, 182], on: 'body' },
    stick: { at: [126, 214], on: 'armR' },
    head: { at: [108, 176], on: 'body' },
    earL: { at: [72, 132], to: [10, 100], on: 'head', swings: 0.35 },
    earR: { at: [146, 132], to: [200, 100], on: 'head', swings: 0.35 },
  },
  [
    shadowUnder([96, 246], 62),
    part(
      'sack',
      'sack',
      halves('M96 212Q30 234 12 190-2 138 38 100L30 78l16 6 12-12 8 14 16-2-12 20Q112 130 96 212z', '#C49A6C', 60) +
        line('M38 100Q54 110 70 104', darkLeather, 7) +
        box(24, 150, 30, 26, leather, 4) +
        line('M28 156l6 4M28 168l6-3M50 156l-6 4M50 168l-6-3', darkLeather, 3) +
        dot(60, 84, 8, gold) +
        dot(46, 80, 6, '#FFE08A'),
    ),
    part('armL', 'armL', arm, { at: [84, 182], tint: '#DADADA' }),
    part('legL', 'legL', shin, { at: [94, 212] }),
    part('legR', 'legR', shin, { at: [116, 212], tint: '#D4D4D4' }),
    part('footL', 'footL', foot, { at: [90, 239] }),
    part('footR', 'footR', foot, { at: [122, 239], tint: '#D4D4D4' }),
    part(
      'chest',
      'body',
      halves('M82 180Q104 168 128 180L130 214l-8 8-8-6-9 8-10-8-8 6-6-8z', '#8E5A8A', 106) +
        line('M84 184L126 208', darkLeather, 6),
    ),
    part('stick', 'stick', stick, { at: [126, 214], turn: 30 }),
    part('armR', 'armR', arm, { at: [124, 182] }),
    part('earL', 'earL', ear, { at: [72, 128] }),
    part('earR', 'earR', ear, { at: [146, 128], flip: true, tint: '#DCDCDC' }),
    part(
      'head',
      'head',
      halves('M62 130Q62 88 110 88t46 42Q152 176 108 178 66 176 62 130z', skin, 112) +
        halves('M118 130Q146 132 150 146 138 154 116 148z', '#69A33E', 999) +
        line('M84 156Q110 170 136 156', '#3C5E22', 5) +
        fill('M92 159l8 2-5 10zM122 161l8-3-2 11z', bone) +
        line('M96 92Q110 78 124 92', '#4E7D2E', 7),
    ),
    eyes(
      'head',
      [108, 124],
      mirror(oval(20, 0, 13, 15, '#FFF4B8') + dot(23, 1, 6, '#2B1D14')) +
        line('M-34-16l22 6M34-16l-22 6', '#4E7D2E', 6),
      1,
    ),
  ],
  manner,
  // Some of them are pets too.
  { ...accompanies(manner), ...fights(manner) },
);
