/*
 * Builds a four-legged dragon from three things handed to `monster`: a tree of joints, a list of
 * painted parts and a table of poses. A part's second argument names the joint it moves with, so
 * the jaw follows the head, the head the neck and the neck the body. The list runs from back to
 * front: legs A and D come before the hull and are covered by it, legs B and C come after it. Art
 * with an `at` is drawn around (0, 0), the rest straight in figure coordinates. The string 'wood'
 * is the joint of the thicket, the imported `wood` the colour of the antlers.
 */
import { eyes, leg, monster, part, shadowUnder, standing } from '../fighter';
import { dot, fill, halves, line, mirror, oval, put } from '../paint';
import { bone, darkWood, red, wood } from '../wear/colours';

/**
 * Shared by tail, shins, hull, neck and head. Feet and jaw have darker greens of their own, so a
 * new hide colour has to be matched there by hand.
 */
const hide = '#6FA14A';
const moss = '#3F7F4B';
/**
 * Hangs from its joint at (0, 0) down to y 32. Placed at y 202 it ends at 234, behind the foot at
 * 238, whose sides begin at 230; a shorter shin would open a gap at the ankle.
 */
const shin = halves('M-15-8Q0-18 15-8L13 32H-13z', hide);
/**
 * The sole lies at y 8, so a foot placed at 238 stands on the ground line at 246. The claws need
 * the `join`, or the array would put commas into the markup.
 */
const foot = halves('M-17-8Q0-14 15-8L18 8H-18z', '#557F36') + [-9, 0, 9].map((x) => dot(x, 4, 3.6, bone)).join('');
/**
 * The base sits at (0, 0) and the tip at (0, -46), so the leaf turns about its base: -90 lays the
 * tip at (-46, 0), pointing left. Callers wrap it in a second `put`, which moves the leaf after it
 * has been turned.
 */
const leaf = (turn: number, colour = moss) => put(halves('M0 0Q-18-20 0-46 18-20 0 0z', colour), 0, 0, turn);
/**
 * The stalk stands on (0, 0), so a tilt leaves its foot in place. The cap is painted later and
 * reaches 2 units below the stalk's top, which hides the seam.
 */
const mushroom =
  halves('M-5 0L-4-14H4L5 0z', bone) +
  halves('M-15-12Q-14-28 0-28T15-12z', red) +
  dot(-5, -19, 3, '#FFFFFF') +
  dot(5, -17, 2.4, '#FFFFFF');

/** The forest dragon carries a small wood on its back: four legs, a long neck, antlers of branches. */
export const senlinyoulong = monster(
  {
    ...standing([100, 246], [78, 196], 14),
    ...leg('A', [42, 200], [36, 238]),
    ...leg('B', [66, 206], [66, 239]),
    ...leg('C', [100, 206], [104, 239]),
    ...leg('D', [120, 200], [128, 238]),
    tail: { at: [34, 184], to: [-10, 160], on: 'body', swings: 0.35 },
    wood: { at: [78, 160], on: 'body' },
    neck: { at: [118, 170], on: 'body' },
    head: { at: [148, 104], on: 'neck' },
    jaw: { at: [150, 96], on: 'head' },
  },
  [
    shadowUnder([84, 246], 82),
    part(
      'tail',
      'tail',
      halves('M50 172Q14 176-4 158L-22 164-12 148-22 134-2 140Q18 158 46 154z', hide, 999) +
        put(leaf(-60), -4, 152) +
        put(leaf(-100, '#5CA05E'), -2, 152),
    ),
    part('legA', 'legA', shin, { at: [42, 202], tint: '#CFCFCF' }),
    part('footA', 'footA', foot, { at: [36, 238], tint: '#CFCFCF' }),
    part('legD', 'legD', shin, { at: [120, 202], tint: '#CFCFCF' }),
    part('footD', 'footD', foot, { at: [128, 238], tint: '#CFCFCF' }),
    part(
      'wood',
      'wood',
      [-50, -20, 12, 40]
        .map((turn, index) => put(leaf(turn, index % 2 ? '#5CA05E' : moss), 56 + index * 16, 156))
        .join('') +
        halves('M62 152L66 112H80L84 152z', darkWood, 73) +
        dot(56, 92, 22, moss) +
        dot(92, 92, 22, '#356D40') +
        dot(74, 74, 26, '#5CA05E') +
        dot(66, 68, 6, '#8CCB7A') +
        dot(84, 88, 5, red) +
        dot(60, 98, 5, red) +
        put(mushroom, 108, 154, 14) +
        put(mushroom, 40, 160, -14, 0.8),
    ),
    part(
      'hull',
      'body',
      halves('M26 180Q28 148 78 148t60 34Q136 218 80 220 26 216 26 180z', hide, 96) +
        halves('M24 174Q36 142 80 144q44 0 58 26-12 8-20-2-10 12-22 2-10 12-22 2-12 10-22 0-12 10-28 2z', moss, 96) +
        line('M52 204Q82 214 112 204', '#557F36', 4),
    ),
    part('legB', 'legB', shin, { at: [66, 208] }),
    part('footB', 'footB', foot, { at: [66, 239] }),
    part('legC', 'legC', shin, { at: [100, 208] }),
    part('footC', 'footC', foot, { at: [104, 239] }),
    part(
      'neck',
      'neck',
      halves('M98 178Q118 150 124 96L164 100Q164 160 136 204z', hide, 134) +
        line('M134 122L158 126M130 142L154 148M124 162L148 170', '#9CC97A', 5) +
        put(leaf(-70, '#5CA05E'), 118, 134, 0, 0.7) +
        put(leaf(-80), 112, 156, 0, 0.7),
    ),
    part(
      'head',
      'head',
      mirror(line('M10-30Q14-58 34-68M18-52L8-70M26-62L44-56', wood, 7), 142, 76) +
        halves('M104 80Q104 46 144 46 170 46 176 62 200 64 200 82 198 100 172 100H132Q104 102 104 80z', hide, 148) +
        dot(188, 74, 3.4, '#3B5E24') +
        put(leaf(-40, '#5CA05E'), 116, 62, 0, 0.8) +
        put(leaf(-84), 112, 74, 0, 0.8),
    ),
    eyes(
      'head',
      [148, 72],
      mirror(oval(15, 0, 8.5, 10, '#FFF4B8') + oval(17, 1, 4, 7, '#2B1D14')) +
        line('M-26-11l17 3M26-11l-17 3', '#3B5E24', 5),
      0.88,
    ),
    part(
      'jaw',
      'jaw',
      halves('M130 95H194Q190 110 166 111 136 112 130 95z', '#5C8A3C', 148) +
        fill('M158 95h8l-4 8zM174 95h8l-4 8z', bone),
    ),
  ],
  {
    weight: 1.3,
    reach: 74,
    breath: { neck: 3, head: { turn: -3 }, wood: { y: 1 }, tail: 4 },
    ready: { neck: -26, head: 22, jaw: { turn: 4 }, body: { turn: -8 }, wood: -4 },
    strike: { neck: 30, head: -18, jaw: { turn: 24 }, body: { turn: 4 }, wood: 5 },
    ready2: { body: { turn: -28 }, neck: -10, head: 20, footC: { y: -24, x: 6 }, footD: { y: -28, x: 10 }, wood: -6 },
    strike2: { body: { turn: 6 }, neck: 22, head: -16, jaw: { turn: 26 }, wood: 8, footC: { x: 12 }, footD: { x: 12 } },
    hurt: { neck: -18, head: -10, jaw: { turn: 18 }, wood: -8 },
    fallen: {
      body: { y: 28 },
      neck: 62,
      head: -30,
      jaw: { turn: 12 },
      wood: 6,
      footA: { x: -20 },
      footB: { x: -12 },
      footC: { x: 12 },
      footD: { x: 20 },
    },
    dizzy: [
      { neck: 8, head: 10, jaw: { turn: 8 }, wood: 4 },
      { neck: -8, head: -10, jaw: { turn: 8 }, wood: -4 },
    ],
    airborne: {
      footA: { x: -8, turn: 20 },
      footB: { x: -6, turn: 16 },
      footC: { x: 6, turn: -8 },
      footD: { x: 8, turn: -10 },
    },
  },
);
