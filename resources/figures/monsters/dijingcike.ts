/*
 * Builds a hooded figure with two sickles out of joints, painted parts and poses. Each blade hangs
 * on its arm, so its own turn adds to the arm's swing. There are no leg parts: the shoes sit on
 * joints of their own under `lift`, and the robe covers the gap above them. Because the feet do
 * not hang on `body`, the `fallen` pose shifts and turns them separately to go with the toppled
 * robe. Scarf and tail have a second point and a `swings` value besides their pivot.
 */
import { eyes, monster, part, shadowUnder, standing } from '../fighter';
import { box, dot, fill, halves, line, mirror, put } from '../paint';
import { iron, red, steel } from '../wear/colours';

/**
 * Shows only on the hands and ears, as the face under the hood is painted nearly black, the same
 * tone as the pupils.
 */
const skin = '#6FA347';
/**
 * Shared by sleeves, robe and hood, so the three stay one garment; the tail has its own darker
 * shade.
 */
const cloak = '#4A3D6B';
/**
 * The hand's centre is 34 below the shoulder: 146 + 34 = 180, the height of both blade joints.
 * Change the arm's length and the blades no longer turn in the hands.
 */
const arm = halves('M-8-8Q0-14 8-8L12 28Q0 34-12 28z', cloak) + dot(0, 34, 9, skin);
/**
 * The sole is at y 7, so placing the shoe at 239 puts it on the ground at 246.
 */
const shoe = halves('M-12-8Q0-14 8-8 26-8 30-14 32 4 22 7H-13z', '#2F2745');
/**
 * The origin lies on the handle, which runs from y -6 to 24, so turning the sickle pivots it in
 * the fist. One drawing serves both hands, flipped for the left one.
 */
const sickle =
  box(-4, -6, 8, 30, '#2F2745') +
  halves('M-5-6Q-10-46 26-66 50-70 56-52 40-60 28-48 8-34 5-6z', steel, 20) +
  line('M-4 4h8M-4 12h8', red, 3);

/** The goblin assassin: a hooded shadow with two sickles, eyes and ear tips are all that one sees. */
export const dijingcike = monster(
  {
    ...standing([100, 246], [100, 200], 20),
    footL: { at: [84, 239], on: 'lift' },
    footR: { at: [118, 239], on: 'lift' },
    tail: { at: [100, 120], to: [78, 236], on: 'body', swings: 0.4 },
    scarf: { at: [80, 128], to: [10, 112], on: 'body', swings: 0.8 },
    armL: { at: [76, 146], on: 'body' },
    bladeL: { at: [76, 180], on: 'armL' },
    armR: { at: [126, 146], on: 'body' },
    bladeR: { at: [126, 180], on: 'armR' },
    head: { at: [102, 128], on: 'body' },
  },
  [
    shadowUnder([100, 246], 50),
    part('scarf', 'scarf', halves('M88 122Q56 102 34 112L4 92 16 112 2 126Q36 132 52 126 70 134 86 136z', red, 999)),
    part('bladeL', 'bladeL', sickle, { at: [76, 180], turn: -130, flip: true }),
    part(
      'tail',
      'tail',
      halves('M78 118H122L152 214 138 208 130 226 114 212 102 232 88 212 72 226 64 208 50 214z', '#3A3056', 100),
    ),
    part('footL', 'footL', shoe, { at: [84, 239] }),
    part('footR', 'footR', shoe, { at: [118, 239] }),
    part('armL', 'armL', arm, { at: [76, 146], tint: '#D4D4D4' }),
    part(
      'robe',
      'body',
      halves('M74 136Q100 122 128 136L142 222 126 214 116 230 101 216 86 230 76 214 60 222z', cloak, 104) +
        line('M70 176Q102 190 134 176', red, 8) +
        fill('M100 180l14 4-3 24-9-8-8 9z', red),
    ),
    part('bladeR', 'bladeR', sickle, { at: [126, 180], turn: 50 }),
    part('armR', 'armR', arm, { at: [126, 146] }),
    part(
      'head',
      'head',
      mirror(halves('M36-8Q50-26 84-34 74 4 40 12z', skin, 99), 104, 92) +
        halves('M52 112Q50 30 112 14 110 34 130 46 160 70 154 112 146 142 104 142 60 142 52 112z', cloak, 106) +
        halves('M64 108Q66 74 108 74t42 34Q142 134 108 134T64 108z', '#17131F', 999),
    ),
    eyes(
      'head',
      [110, 104],
      mirror(put(halves('M-13 3Q-4-10 13-5 10 9-2 9T-13 3z', '#FFE45C', 99), 19, 0) + dot(20, 1, 3.6, '#17131F')),
      0.9,
      '#FFE45C',
    ),
    part('clasp', 'body', dot(104, 140, 8, iron) + dot(102, 138, 3, '#FFFFFF')),
  ],
  {
    weight: 0.8,
    reach: 130,
    breath: { armL: 8, armR: -8, head: { y: 3 }, tail: 2 },
    ready: { armR: 50, bladeR: 60, armL: -30, bladeL: -40, head: 8, body: { turn: -6 } },
    strike: { armR: -100, bladeR: 110, armL: 70, head: -4, body: { turn: 14 } },
    ready2: { armR: -150, bladeR: 100, armL: 150, bladeL: -100, body: { turn: -20 } },
    strike2: { armR: -60, bladeR: 110, armL: -70, bladeL: 60, body: { turn: 18 } },
    hurt: { head: -16, armL: 50, armR: -60 },
    fallen: {
      body: { x: -30, y: 22, turn: -84 },
      armL: -10,
      armR: -30,
      bladeR: 60,
      footL: { x: 20, y: -8, turn: -60 },
      footR: { x: 8, y: -22, turn: -70 },
    },
    dizzy: [
      { head: 11, armL: 16, armR: 6 },
      { head: -11, armL: -6, armR: -16 },
    ],
    airborne: { footL: { x: -12, y: -4, turn: 40 }, footR: { x: -10, y: -6, turn: 30 }, tail: 16 },
  },
);
