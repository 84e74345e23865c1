/*
 * Builds the figures for pets' spells and shots, for strengthening an owner, for reflecting thorns
 * and for a blocked blow. `burst`, `ball` and `bolt` draw the art, while `charge`, `flying` and
 * `blast` make a clip for whichever spark name they are given. That name must be a key of the same
 * figure's sparks. A spell is split into three separate clips, meant to run in the order gather,
 * fly, strike. The strike art and `blast` also serve the common shot and the flash of the thorns.
 */
import type { Clip } from '../figure';
import { beat } from '../motion';
import { dot, fill, halves, hoop, put } from '../paint';
import { gold, white } from '../wear/colours';
import { beam, effect, flight, several, star } from './effect';

/**
 * The bolt lies along x, from -70 to 74, so it already points along the flight to the right. The
 * strike of `dian3` turns three copies of it to 20, 140 and 260 degrees.
 */
const bolt = (colour: string) => fill('M-70-6L-20-16-26 0 20-14 12 2 74-4 14 20 20 6-24 20-16 6z', colour);
/**
 * Long rays in `colour` alternate with pale ones at 0.76 of their length, reaching 78 and about
 * 59. `points` should be even, as in all the calls here; with an odd number the first and last
 * rays would both be pale and stand side by side. The pale disc of radius 32 covers the inner ends
 * of the rays.
 */
const burst = (colour: string, pale: string, points = 10) =>
  Array.from({ length: points }, (_, index) =>
    put(fill('M-10-24L0-78 10-24z', index % 2 ? colour : pale), 0, 0, (index * 360) / points, index % 2 ? 1 : 0.76),
  ).join('') +
  dot(0, 0, 32, pale) +
  dot(0, 0, 20, white);
/**
 * The tail runs back to x -92 and the round head reaches only 40, so the shape suits a flight to
 * the right. The origin lies in the head, not halfway along the picture.
 */
const ball = (colour: string, pale: string) =>
  fill('M-92 0Q-40-34 6-34T40 0 6 34-92 0z', colour) +
  fill('M-56 0Q-20-22 8-22T30 0 8 22-56 0z', pale) +
  dot(10, 0, 12, white);
const bubbles =
  dot(-34, -14, 9, '#7ED957') + dot(30, -26, 7, '#B5F08C') + dot(36, 18, 10, '#7ED957') + dot(-20, 30, 6, '#B5F08C');

/** A spell that gathers before it flies. */
const charge = (name: string): Clip => [
  [
    [0, { [name]: { alpha: 0, size: 0.1 } }],
    [0.3, { [name]: { alpha: 1, size: 0.8, turn: 120 } }, 'out'],
    [0.45, { [name]: { alpha: 1, size: 0.6, turn: 200 } }],
    [0.5, { [name]: { alpha: 0, size: 1.2, turn: 240 } }, 'in'],
  ],
];
/**
 * Two rounds of 0.2 fill the 0.4 seconds. The picture gets longer as it gets flatter, and 1.14 ×
 * 0.88 is about 1, so its area hardly changes. No x or y is set: the clip pulses in place and does
 * not carry the shot anywhere. Alpha is in both poses because the spark is hidden at rest.
 */
const flying = (name: string): Clip => [
  beat(0.2, { [name]: { alpha: 1 } }, { [name]: { alpha: 1, wide: 1.14, high: 0.88 } })(0.4),
];
/**
 * Most of the growth falls in the first 0.14 seconds, from 0.2 to 1.15, which gives the blow its
 * force. The rest is a fade that still grows to 1.4, so the light spreads as it goes out.
 */
const blast = (name: string): Clip => [
  [
    [0, { [name]: { alpha: 1, size: 0.2 } }],
    [0.14, { [name]: { alpha: 1, size: 1.15, turn: 20 } }, 'out'],
    [0.4, { [name]: { alpha: 0, size: 1.4, turn: 30 } }, 'in'],
  ],
];

/** The spells of pets: lightning, fire and poison, each gathering, flying and striking. They fly to the right. */
export const spell = effect(
  3,
  0.8,
  {
    dian: { art: burst('#6FB7F2', '#DDF2FB', 8) },
    dian2: { art: bolt('#6FB7F2') + put(bolt('#FFFFFF'), 0, 1, 0, 0.7) },
    dian3: {
      art:
        burst('#6FB7F2', '#DDF2FB', 12) + [20, 140, 260].map((turn) => put(bolt('#FFFFFF'), 0, 0, turn, 0.9)).join(''),
    },
    huo: { art: burst('#FF8A2B', '#FFD84A', 8) },
    huo2: { art: ball('#FF6A3C', '#FFD84A') },
    huo3: { art: burst('#F2602B', '#FFD84A', 14) },
    du: { art: dot(0, 0, 34, '#6C4BA6') + dot(0, 0, 22, '#9A63C9') + bubbles },
    du2: { art: ball('#6C4BA6', '#7ED957') },
    du3: {
      art:
        dot(0, 0, 40, '#6C4BA6') +
        dot(-40, -20, 22, '#7ED957') +
        dot(38, -26, 26, '#8A5BC4') +
        dot(30, 30, 20, '#7ED957') +
        dot(-32, 30, 24, '#8A5BC4') +
        bubbles,
    },
  },
  {
    spell_dian: charge('dian'),
    spell_dian2: flying('dian2'),
    spell_dian3: blast('dian3'),
    spell_huo: charge('huo'),
    spell_huo2: flying('huo2'),
    spell_huo3: blast('huo3'),
    spell_du: charge('du'),
    spell_du2: flying('du2'),
    spell_du3: blast('du3'),
  },
);

/** The common shot of a pet. */
export const cw_gongji = effect(
  1,
  1.6,
  {
    feidan: { art: put(ball('#FFB53A', '#FFF1B8'), 0, 0, 0, 0.6) },
    baodian: { art: put(burst('#FFB53A', '#FFF1B8'), 0, 0, 0, 0.9) },
  },
  { feidan: flying('feidan'), baodian: blast('baodian') },
);

/**
 * The toes form an arch: `Math.abs(x) / 3` puts the outer ones at y -4 and the inner ones at -8.
 * Five paws start 0.08 apart in `niao`; the last ends at 0.75 + 0.32 = 1.07, inside the clip's
 * 1.1. A sixth would end at 1.15 and break the order of its keys.
 */
const paw =
  dot(0, 8, 15, '#FFB53A') + [-18, -6, 6, 18].map((x) => dot(x, -10 + Math.abs(x) / 3, 6.5, '#FFB53A')).join('');

/** A pet strengthens its owner: paws appear around the pet, light around the owner. */
export const chongwuchuchang = effect(
  1,
  1.5,
  {
    ring: { art: hoop(66, 18, gold, 8) },
    light: {
      at: [0, -70],
      // Two pets can do this at once.
      art: `<g opacity=".45">${beam('#FFE9A0')}</g>`,
      glows: true,
    },
    ...several('paw', 5, (index) => ({ at: [[-56, 50, -24, 26, 2][index]!, -20 - index * 8], art: paw })),
    ...several('arrow', 4, (index) => ({
      at: [[-40, 36, -8, 14][index]!, -10],
      art: halves('M0-20L16-2H7V16H-7V-2H-16z', gold),
    })),
  },
  {
    niao: [
      flight('ring', [0, 0.7], { from: 0.3, to: 1.2 }, 1.1),
      ...[0, 1, 2, 3, 4].map((index) =>
        flight(`paw${index}`, [index * 0.08, 0.75 + index * 0.08], { y: -90, turn: index % 2 ? 24 : -24 }, 1.1),
      ),
    ],
    renwu: [
      flight('ring', [0, 0.8], { from: 0.3, to: 1.4 }, 1.1),
      flight('light', [0.05, 1], { from: 0.8 }, 1.1),
      ...[0, 1, 2, 3].map((index) =>
        flight(`arrow${index}`, [0.1 + index * 0.1, 0.8 + index * 0.09], { y: -120 }, 1.1),
      ),
    ],
  },
);

/**
 * Fourteen thorns stand about 25.7 degrees apart, with a hoop over their feet. The inner copy is
 * turned by 12 degrees, nearly half a step, so its points start between the outer ones. In the
 * clip the two make one full turn in opposite directions, so the last pose matches the first and
 * the loop has no jump.
 */
const thorns = (colour: string) =>
  Array.from({ length: 14 }, (_, index) => put(halves('M-7-46L0-68 7-46z', colour), 0, 0, (index * 360) / 14)).join(
    '',
  ) + hoop(48, 48, colour, 7);

/** Thorns that reflect a blow. */
export const fanshang = effect(
  1,
  1.6,
  {
    thorns: { at: [0, -60], art: thorns('#9A63C9') },
    inner: { at: [0, -60], art: put(thorns('#C98AE8'), 0, 0, 12, 0.7) },
    flash: { art: put(burst('#9A63C9', '#F2D6FF', 12), 0, 0, 0, 0.6) },
  },
  {
    fanshang: [
      [
        [0, { thorns: { alpha: 0.8 }, inner: { alpha: 0.7 } }],
        [3, { thorns: { alpha: 0.8, turn: 360 }, inner: { alpha: 0.7, turn: -360 } }, 'linear'],
      ],
    ],
    fankui: blast('flash'),
  },
);

/** A pet that blocks a blow for its owner. */
export const chongwugedang = effect(
  2,
  1,
  {
    flash: { art: burst('#6FB7F2', '#FFFFFF', 12) },
    shield: {
      art:
        halves('M-62-70Q0-92 62-70V6Q62 62 0 90-62 62-62 6z', gold) +
        halves('M-48-56Q0-74 48-56V4Q48 48 0 72-48 48-48 4z', '#4FA3E3') +
        star(white, 2.4),
    },
  },
  {
    gedang: [
      [
        [0, { shield: { alpha: 0, size: 0.3 } }],
        [0.16, { shield: { alpha: 1, size: 1.15 } }, 'out'],
        [0.26, { shield: { alpha: 1 } }],
        [0.5, { shield: { alpha: 1, x: -8 } }],
        [0.7, { shield: { alpha: 0, size: 1.3 } }, 'in'],
      ],
      [
        [0, {}],
        [0.12, { flash: { alpha: 1, size: 0.3 } }, 'step'],
        [0.26, { flash: { alpha: 1, size: 1.3, turn: 20 } }, 'out'],
        [0.5, { flash: { alpha: 0, size: 1.5, turn: 30 } }, 'in'],
        [0.7, {}, 'step'],
      ],
    ],
  },
);
