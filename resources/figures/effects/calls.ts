/*
 * Builds the flash in which a called pet appears and two lasting glows that differ in colour.
 * Drawing helpers return SVG strings, and `effect` turns each named spark into a joint and a part.
 * The clip layers then address those joints by name, so a spark and its keys must be renamed
 * together. `glory` and `glows` are such a pair: one makes the pictures, the other moves them.
 */
import type { Clip, Key, Layer } from '../figure';
import { fill, hoop, put } from '../paint';
import { effect, flight, type Spark, several, star } from './effect';

/** Rays around the middle, every other one longer. */
const shine = (colour: string, count: number, long: number) =>
  Array.from({ length: count }, (_, index) =>
    put(
      fill(`M-${long / 12}-${long * 0.3}L0-${index % 2 ? long * 0.74 : long} ${long / 12}-${long * 0.3}z`, colour),
      0,
      0,
      (index * 360) / count,
    ),
  ).join('');
/**
 * Three see-through circles lie on each other, so the light grows denser inwards without a
 * gradient. With r 44 the radii are 44, 36.08 and 28.16; opacity is 0.34 at the rim and 1 - 0.66³,
 * about 0.71, in the middle.
 */
const disc = (colour: string, r: number) =>
  [1, 0.82, 0.64].map((share) => `<circle r="${r * share}" fill="${colour}" opacity=".34"/>`).join('');

/** The light from which a called pet appears. */
export const petAppear = effect(
  1,
  2,
  {
    ring: { art: hoop(50, 50, '#FFE9A0', 8) },
    shine: { art: shine('#FFF6D8', 10, 74), glows: true },
    heart: { art: disc('#FFFFFF', 44) },
    ...several('star', 6, () => ({ art: star('#FFE27A', 0.9) })),
  },
  {
    petAppear: [
      [
        [0, { heart: { size: 0.2 } }],
        [0.22, { heart: { alpha: 1, size: 1.1 } }, 'in'],
        [0.36, { heart: { alpha: 1, size: 1.5 } }, 'out'],
        [0.46, { heart: { alpha: 0, size: 1.6 } }],
      ],
      [
        [0, { shine: { size: 0.3 } }],
        [0.24, { shine: { alpha: 1, size: 1, turn: 40 } }, 'in'],
        [0.46, { shine: { alpha: 0, size: 1.3, turn: 70 } }, 'out'],
      ],
      [
        [0, { ring: { size: 1.5 } }],
        [0.04, { ring: { alpha: 0.9, size: 1.4 } }, 'step'],
        [0.22, { ring: { alpha: 0.9, size: 0.2 } }, 'in'],
        [0.46, { ring: { alpha: 0, size: 1.9 } }, 'out'],
      ],
      ...[0, 1, 2, 3, 4, 5].map((index) => {
        // Sixty degrees between stars, with 0.4 radians added so that none flies exactly sideways.
        // Star 0 ends near (79, 33).
        const turn = (index * Math.PI) / 3 + 0.4;
        return flight(
          `star${index}`,
          [0.2, 0.46],
          { x: Math.cos(turn) * 86, y: Math.sin(turn) * 86, turn: 90, from: 0.6 },
          0.46,
        );
      }),
    ],
  },
);

/**
 * Every layer of `glows` ends at this time. It must stay above 1.6, the last fixed key of the
 * stars, or their keys run out of order.
 */
const GLOW = 2.4;

/** The light behind a rare pet: it bursts out, and then turns slowly. */
const glory = (colour: string, pale: string): Record<string, Spark> => ({
  halo: { art: disc(colour, 210) },
  rays: { art: shine(pale, 18, 330), sharpness: 0.7, glows: true },
  rays2: { art: shine(colour, 12, 400), sharpness: 0.7, glows: true },
  heart: { art: disc('#FFFFFF', 150) },
  ring: { art: hoop(190, 190, pale, 12) },
  ...several('star', 10, (index) => ({ art: star(index % 2 ? pale : '#FFE27A', 1.5 + (index % 3) * 0.5) })),
});
/**
 * `rays` and `rays2` turn in opposite directions, so the two sets of rays slide across each other.
 */
const glows: Clip = [
  [
    [0, { heart: { size: 0.1 } }],
    [0.3, { heart: { alpha: 1, size: 1.1 } }, 'out'],
    [GLOW, { heart: { alpha: 1 } }],
  ],
  [
    [0, { halo: { size: 0.1 } }],
    [0.3, { halo: { alpha: 1, size: 1.15 } }, 'out'],
    [0.6, { halo: { alpha: 1 } }],
    [GLOW, { halo: { alpha: 1, size: 1.06 } }],
  ],
  [
    [0, { rays: { size: 0.1 } }],
    [0.35, { rays: { alpha: 0.7, size: 1.1, turn: 20 } }, 'out'],
    [GLOW, { rays: { alpha: 0.6, turn: 60 } }, 'linear'],
  ],
  [
    [0, { rays2: { size: 0.1 } }],
    [0.35, { rays2: { alpha: 0.6, turn: -14 } }, 'out'],
    [GLOW, { rays2: { alpha: 0.5, turn: -50 } }, 'linear'],
  ],
  [
    [0, { ring: { alpha: 1, size: 0.1 } }],
    [0.5, { ring: { alpha: 0, size: 2.2 } }, 'out'],
    [GLOW, { ring: { size: 2.2 } }],
  ],
  ...Array.from({ length: 10 }, (_, index): Layer => {
    const turn = (index * Math.PI) / 5;
    // A point on the star's own spoke, as a share of 330. Star 0 is at x 264 after 0.6 seconds,
    // 297 after 1.6 and 330 at the end: a fast burst, then a slow drift.
    const way = (share: number) => ({ x: Math.cos(turn) * 330 * share, y: Math.sin(turn) * 330 * share });
    const keys: Key[] = [
      [0, {}],
      [0.1, { [`star${index}`]: { alpha: 1, size: 0.4 } }, 'step'],
      [0.6, { [`star${index}`]: { ...way(0.8), alpha: 1, turn: 120 } }, 'out'],
      [1.6, { [`star${index}`]: { ...way(0.9), alpha: 1, turn: 150, size: 0.7 } }],
      [GLOW, { [`star${index}`]: { ...way(1), turn: 180, size: 0.3 } }],
    ];
    return keys;
  }),
];
export const glow01 = effect(1, 1, glory('#4FA0F0', '#D3ECFF'), { glow01: glows });
/**
 * Both figures hold the same `glows` array, so a change to it alters both.
 */
export const glow03 = effect(1, 1, glory('#A06BEA', '#FFE9A0'), { glow03: glows });
