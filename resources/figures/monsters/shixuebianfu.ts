/*
 * Assembles a flying bat whose wings, ears, feet and jaw all hang on the body, so a turn of the
 * body carries them along. The wings come first among the moving parts and stay behind the body.
 * Poses for fights leave the wings alone except in `fallen`; the flapping comes from `beat` under
 * `always`. That fits whole beats into a clip: one second gives round(1 / 0.36) = 3 beats and
 * seven keys, the first and last alike, so a repeated clip doesn't jump.
 */
import { eyes, monster, part, shadowUnder, standing } from '../fighter';
import { beat } from '../motion';
import { dot, fill, halves, line, mirror, oval } from '../paint';

/**
 * Colours the body, the left ear and the bones of both wings. The right ear has a fixed darker
 * tone instead, which has to be changed along with this one.
 */
const coat = '#6B4A86';
const skin = '#C85A7C';
/**
 * Drawn once, pointing right from the shoulder at (0, 0); the left wing is the same art flipped.
 * The 999 puts the shadow's edge far beyond the tip at x 118, so the wing stays in one tone and
 * flipping can't move a shadow to the wrong side. The bones are painted last, on top of the
 * membrane.
 */
const wing =
  halves('M0 0Q40-70 118-64 108-40 116-16 96-20 84 2 70-12 54 14 40 0 26 24 14 18 0 22z', skin, 999) +
  line('M2 6Q40-62 116-62M30-30L54 12M60-48L84 0M88-58L114-18', coat, 6);

/** A vampire bat, round as a plum and always hungry. It never lands. */
export const shixuebianfu = monster(
  {
    ...standing([100, 246], [100, 150], 44),
    wingL: { at: [68, 130], on: 'body' },
    wingR: { at: [132, 130], on: 'body' },
    earL: { at: [74, 90], to: [56, 40], on: 'body', swings: 0.3 },
    earR: { at: [126, 90], to: [148, 40], on: 'body', swings: 0.3 },
    feet: { at: [100, 190], to: [100, 214], on: 'body', swings: 0.5 },
    jaw: { at: [106, 160], on: 'body' },
  },
  [
    shadowUnder([100, 246], 44),
    part('wingL', 'wingL', wing, { at: [68, 130], flip: true }),
    part('wingR', 'wingR', wing, { at: [132, 130], tint: '#DCD4DC' }),
    part('feet', 'feet', mirror(line('M14-10V8M14 8l-6 8M14 8l6 8', '#3F2A52', 6), 100, 196)),
    part(
      'earL',
      'earL',
      halves('M60 104Q44 60 56 30 84 56 92 90z', coat, 999) + fill('M66 92Q56 64 60 46 76 66 82 86z', skin),
    ),
    part(
      'earR',
      'earR',
      halves('M140 104Q156 60 144 30 116 56 108 90z', '#5A3D72', 999) +
        fill('M134 92Q144 64 140 46 124 66 118 86z', '#AD4A69'),
    ),
    part(
      'coat',
      'body',
      halves('M48 140Q48 82 102 82t52 58-52 60Q48 198 48 140zM70 92l10-16 10 10 12-16 10 16 12-8 6 18z', coat, 106) +
        oval(106, 168, 34, 26, '#8A68A6') +
        line('M92 178l6 5 6-5 6 5 6-5', coat, 3.5) +
        fill('M98 140l9-6 9 6-9 8z', '#3F2A52'),
    ),
    eyes(
      'body',
      [107, 124],
      mirror(oval(22, 0, 15, 16, '#FFE45C') + oval(25, 1, 5, 10, '#B3243B')) +
        line('M-38-16l24 6M38-16l-24 6', '#3F2A52', 7),
      1,
      '#FFE45C',
    ),
    part(
      'jaw',
      'jaw',
      fill('M84 152Q106 160 130 151 130 176 107 178 86 176 84 152z', '#7A1F3A') +
        fill('M90 155l9 1-5 16zM115 156l9-2-4 17z', '#FFFFFF') +
        dot(107, 172, 6, '#E86A86'),
    ),
  ],
  {
    weight: 0.85,
    reach: 122,
    breath: { jaw: { y: 2 }, lift: { y: -10 } },
    ready: { body: { turn: -18 }, jaw: { high: 0.4 } },
    strike: { body: { turn: 20 }, jaw: { high: 1.5, y: 2 }, lift: { y: 16 } },
    ready2: { body: { turn: -30 }, jaw: { high: 0.5 } },
    strike2: { body: { turn: 44 }, jaw: { high: 1.6, y: 2 }, lift: { y: 20 } },
    hurt: { jaw: { high: 1.5 }, body: { turn: -14 } },
    fallen: {
      lift: { y: 58 },
      body: { turn: -120, high: 0.96 },
      wingL: { turn: 64, size: 0.7 },
      wingR: { turn: -50, size: 0.7 },
      jaw: { high: 1.2 },
    },
    dizzy: [
      { jaw: { high: 1.2 }, body: { turn: 9 } },
      { jaw: { high: 1.2 }, body: { turn: -9 } },
    ],
    always: beat(0.36, { wingL: 22, wingR: -22 }, { wingL: -34, wingR: 34 }),
  },
);
