/*
 * Builds an ape with a boiler from joints, painted parts and poses. The steam is a hidden part
 * above the two pipes: the ready poses bring it to alpha 1, and the strikes let it rise by 26,
 * grow and fade. The pipes come before the chest, which hides their lower ends, and the right arm
 * comes last, in front of everything. Six rivets sit 60 degrees apart on a circle of radius 32, in
 * the middle of the dark ring between 29 and 35; the first is at (132, 168).
 */
import { eyes, leg, monster, part, shadowUnder, standing } from '../fighter';
import { dot, fill, halves, line, mirror, oval } from '../paint';
import { darkGold, darkIron, gold, red } from '../wear/colours';

/**
 * Covers arms, shins, chest and head. Feet, knuckle lines, brow and mouth repeat a darker tone as
 * a literal, so both have to change together.
 */
const coat = '#5B5470';
/**
 * Ears, muzzle and jaw share this tone, so the jaw, a part of its own, still looks like one piece
 * with the face when a strike drops it by 8.
 */
const face = '#A79BB8';
/**
 * Three pieces painted downwards, each overlapping the one before by 6: the upper arm ends at y 46
 * and the cuff starts at 40, the cuff ends at 104 and the fist starts at 98. Keep the overlap when
 * changing a length, or the background shows between them.
 */
const arm =
  halves('M-20-10Q-22-28 0-28T20-10L22 46H-22z', coat) +
  halves('M-24 40H24V92Q24 104 0 104T-24 92z', gold) +
  line('M-24 56H24M-24 84H24', darkGold, 5) +
  halves('M-26 98H26Q32 128 0 130T-26 98z', coat) +
  line('M-10 112V126M2 112V127M13 112V124', '#463F58', 4);
/**
 * Ends at y 30, which is 238 in the figure and thus behind the foot, whose sides start at 230.
 */
const shin = halves('M-15-6H15V30H-15z', coat);
const foot = halves('M-20-8Q0-16 18-8 30-4 30 8H-20z', '#463F58');
/**
 * (x, y) is the middle of the mouth. The shade must split at `x` because the path is in figure
 * coordinates; the default of 0 would darken the whole pipe. `pipe(40, 62)` gives a tube from x 31
 * to 49, 56 long, under a rim from 27 to 53 that covers its upper end.
 */
const pipe = (x: number, y: number) =>
  halves(`M${x - 9} ${y}H${x + 9}V${y + 56}H${x - 9}z`, darkIron, x) +
  halves(`M${x - 13} ${y - 6}H${x + 13}V${y + 6}H${x - 13}z`, gold, x);
/**
 * (x, y) is the centre of the lowest and largest puff, the other two lie above it to the left and
 * right. `cloud(36, 40)` reaches down to y 53, just above the pipe's rim at 56.
 */
const cloud = (x: number, y: number) =>
  dot(x, y, 13, '#FFFFFF') + dot(x - 12, y - 14, 9, '#F0ECE6') + dot(x + 10, y - 18, 8, '#FFFFFF');

/** The steam ape leans on brass fists; a boiler glows in his chest and his back smokes. */
export const zhengpengxingxing = monster(
  {
    ...standing([100, 246], [92, 204], 24),
    ...leg('L', [70, 206], [66, 238]),
    ...leg('R', [110, 206], [114, 238]),
    steam: { at: [50, 56], on: 'body' },
    armL: { at: [40, 126], on: 'body' },
    armR: { at: [150, 126], on: 'body' },
    head: { at: [116, 116], on: 'body' },
    jaw: { at: [122, 106], on: 'head' },
  },
  [
    shadowUnder([98, 246], 88),
    part('steam', 'steam', cloud(36, 40) + cloud(70, 34), { hidden: true }),
    part('pipes', 'body', pipe(40, 62) + pipe(70, 54)),
    part('armL', 'armL', arm, { at: [34, 124], tint: '#D2D2D6' }),
    part('legL', 'legL', shin, { at: [70, 208] }),
    part('legR', 'legR', shin, { at: [110, 208], tint: '#D2D2D6' }),
    part('footL', 'footL', foot, { at: [66, 238] }),
    part('footR', 'footR', foot, { at: [114, 238], tint: '#D2D2D6' }),
    part(
      'chest',
      'body',
      halves('M24 128Q30 84 92 84t72 48Q160 190 134 212 96 224 58 212 28 180 24 128z', coat, 98) +
        dot(100, 168, 35, darkGold) +
        dot(100, 168, 29, gold) +
        dot(100, 168, 23, '#3A2430') +
        fill('M86 184q-8-16 6-26 2 8 8 10 0-14 10-20-2 12 6 18 6 10-2 18-14 8-28 0z', '#FF8A2B') +
        fill('M94 186q-4-8 4-14 2 6 8 6 4 6-2 10z', '#FFD84A') +
        [0, 60, 120, 180, 240, 300]
          .map((turn) =>
            dot(100 + 32 * Math.cos((turn * Math.PI) / 180), 168 + 32 * Math.sin((turn * Math.PI) / 180), 3, '#8A5F1C'),
          )
          .join(''),
    ),
    part(
      'head',
      'head',
      halves('M70 84Q68 34 116 34t48 50Q164 124 118 124T70 84z', coat, 118) +
        mirror(oval(46, 4, 9, 12, face), 118, 78) +
        halves('M84 82Q80 62 102 62q16 0 18 8 2-8 18-8 20 0 18 20-2 20-36 20T84 82z', face, 120) +
        line('M88 64Q118 50 152 64', '#463F58', 9),
    ),
    eyes('head', [122, 78], mirror(dot(15, 0, 7, '#FFFFFF') + dot(16, 1, 4, red)), 0.66),
    part(
      'jaw',
      'jaw',
      halves('M88 100Q120 86 154 100 156 128 122 130 88 128 88 100z', face, 122) +
        line('M96 112Q122 122 148 112', '#463F58', 5) +
        mirror(dot(6, 0, 3, '#463F58'), 122, 100) +
        fill('M100 113l8 2-5-11zM136 115l8-2-3-10z', '#FFFFFF'),
    ),
    part('armR', 'armR', arm, { at: [156, 124] }),
  ],
  {
    weight: 1.25,
    reach: 84,
    breath: { armL: 3, armR: -3, head: { y: 4 }, jaw: { y: 1 } },
    ready: { armR: { turn: 40, y: -10 }, armL: -10, head: 4, body: { turn: -10 }, steam: { alpha: 1 } },
    strike: {
      armR: { turn: -92, x: 10 },
      armL: 40,
      head: -8,
      jaw: { y: 8 },
      body: { turn: 12 },
      steam: { alpha: 0, y: -26, size: 1.4 },
    },
    // Both fists come down
    ready2: { armR: -165, armL: 165, head: -10, jaw: { y: 8 }, steam: { alpha: 1 } },
    strike2: {
      armR: -56,
      armL: { turn: -66, x: 20 },
      head: 8,
      body: { turn: 14 },
      steam: { alpha: 0, y: -26, size: 1.4 },
    },
    hurt: { head: -14, jaw: { y: 6 }, armL: 26, armR: -30 },
    fallen: {
      body: { x: -24, y: -16, turn: -78 },
      armL: -30,
      armR: -20,
      head: -6,
      footL: { x: 24, y: -26, turn: -60 },
      footR: { x: 12, y: -44, turn: -70 },
    },
    dizzy: [
      { head: 12, armL: 6, armR: -4, jaw: { y: 4 } },
      { head: -12, armL: -4, armR: 6, jaw: { y: 4 } },
    ],
    airborne: { footL: { x: -6, turn: 20 }, footR: { x: -2, turn: 6 } },
  },
);
