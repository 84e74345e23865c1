/*
 * Builds the figures for states and passing signs: healing, power, time, a bell, dizziness, a
 * shield, blindness and waiting. Heal, power, time and the bell use sparks that are hidden at
 * rest, and their clips fade them in and out once. The others are shown at rest and have clips
 * that repeat a movement. In every figure here the clip has the same name as the export, so
 * `rising` and `dizzy` take that name as an argument.
 */
import type { Key } from '../figure';
import { beat } from '../motion';
import { dot, fill, halves, hoop, line, mirror, put } from '../paint';
import { darkIron, gold, red, white, wood } from '../wear/colours';
import { beam, effect, flight, orbit, several, star } from './effect';

/**
 * Two flat ellipses, much wider than high, read as a circle lying on the ground. `rising` and
 * `time` both use it.
 */
const ring = (colour: string) => hoop(62, 15, colour, 7) + hoop(46, 10, colour, 3);
const cross = (colour: string) => fill('M-6-18H6V-6H18V6H6V18H-6V6H-18V-6H-6z', colour);
/**
 * Drawn around the origin like the crosses, since each picture turns and grows about its own joint
 * as it rises.
 */
const heart = halves('M0 14Q-22-2-18-12-12-22 0-10 12-22 18-12 22-2 0 14z', '#FF7F9C');

/** Pictures that rise from the ground around a fighter, once. */
const rising = (name: string, colour: string, arts: readonly string[], light: string) =>
  effect(
    3,
    1,
    {
      light: {
        at: [0, -80],
        art: beam(light),
        glows: true,
      },
      ring: { art: ring(colour) },
      ...several('bit', 7, (index) => ({
        at: [[-52, 44, -14, 26, -34, 54, 4][index]!, [-10, -16, -26, -2, -40, -34, 2][index]!],
        art: arts[index % arts.length]!,
      })),
    },
    {
      [name]: [
        flight('light', [0.05, 1], { y: -16, from: 0.7, to: 1.05 }, 1.2),
        flight('ring', [0, 0.8], { from: 0.3, to: 1.3 }, 1.2),
        ...Array.from({ length: 7 }, (_, index) =>
          flight(
            `bit${index}`,
            [0.04 + index * 0.07, 0.72 + index * 0.07],
            { y: -110 - (index % 3) * 16, turn: (index % 2 ? 1 : -1) * 14, to: 0.9 },
            1.2,
          ),
        ),
      ],
    },
  );

/**
 * Seven bits share three pictures by `index % 3`: bits 0, 3 and 6 are green crosses, 1 and 4
 * hearts, 2 and 5 pale crosses. The list must not be empty, or the remainder is NaN and no art is
 * found. The last bit runs from 0.46 to 1.14, within the 1.2 seconds.
 */
export const heal = rising('heal', '#7ED957', [cross('#7ED957'), heart, cross('#C9F5A8')], '#C9F5A8');
/**
 * The height of the rise also depends on `index % 3`. With three pictures, each kind therefore has
 * a height of its own: here the red arrows rise 110, the flames 126 and the yellow arrows 142. A
 * list of another length would mix them.
 */
export const power = rising(
  'power',
  '#FF8A2B',
  [
    halves('M0-20L16-2H7V18H-7V-2H-16z', '#FF6A3C'),
    halves('M0-24Q14-8 10 6T0 16-10 6 0-24z', '#FFB53A'),
    halves('M0-20L16-2H7V18H-7V-2H-16z', '#FFD84A'),
  ],
  '#FFD0A0',
);

/**
 * Each of the six turned lines draws two opposite marks, which makes twelve. The hands are sparks
 * of their own at the same point, so they can turn while the face stands still. They do not hang
 * on the clock, so the clip has to fade and lift all three together. Falling `turn` values run the
 * hands backwards, the minute hand by 1380 degrees between 0.25 and 1.
 */
const clock =
  dot(0, 0, 46, gold) +
  dot(0, 0, 38, white) +
  [0, 30, 60, 90, 120, 150].map((turn) => put(line('M0-34V-29M0 34V29', darkIron, 4), 0, 0, turn)).join('') +
  halves('M-12-58H12V-44H-12z', gold);

/** A clock that runs backwards. */
export const time = effect(
  3,
  1,
  {
    ring: { art: ring('#6FB7F2') },
    clock: { at: [0, -120], art: clock },
    hour: { at: [0, -120], art: line('M0 0V-20', darkIron, 7) },
    minute: { at: [0, -120], art: line('M0 0V-30', red, 5) + dot(0, 0, 5, darkIron) },
  },
  {
    time: [
      flight('ring', [0, 0.8], { from: 0.3, to: 1.3 }, 1.3),
      [
        [0, { clock: { alpha: 0, size: 0.2 }, hour: { alpha: 0 }, minute: { alpha: 0 } }],
        [0.25, { clock: { alpha: 1 }, hour: { alpha: 1, turn: -20 }, minute: { alpha: 1, turn: -120 } }, 'back'],
        [1, { clock: { alpha: 1 }, hour: { alpha: 1, turn: -150 }, minute: { alpha: 1, turn: -1500 } }],
        [
          1.3,
          {
            clock: { alpha: 0, size: 1.4, y: -20 },
            hour: { alpha: 0, turn: -150, y: -20 },
            minute: { alpha: 0, turn: -1560, y: -20 },
          },
          'in',
        ],
      ],
    ],
  },
);

/**
 * The origin is near the middle of the bell, not at the knob, so it rocks about its middle. The
 * waves share its joint and spread from the same point. Its swings shrink from 24 to 0 between 0.3
 * and 0.9, and the last wave ends at 1.06, before the clip does.
 */
const bell =
  halves('M-34 26Q-26 16-24-8-22-38 0-40 22-38 24-8 26 16 34 26z', gold) +
  halves('M-40 26H40V36H-40z', '#D99A2B') +
  dot(0, 42, 9, darkIron) +
  dot(0, -44, 7, gold);

/** A ringing bell. */
export const lingsheng = effect(
  3,
  1,
  {
    ...several('wave', 3, () => ({ at: [0, -150], art: hoop(58, 58, '#FFE08A', 6) })),
    bell: { at: [0, -150], art: bell },
  },
  {
    lingsheng: [
      ...[0, 1, 2].map((index) =>
        flight(`wave${index}`, [0.1 + index * 0.18, 0.7 + index * 0.18], { from: 0.5, to: 2 }, 1.2),
      ),
      [
        [0, { bell: { alpha: 0, size: 0.3 } }],
        [0.15, { bell: { alpha: 1, turn: -24 } }, 'back'],
        ...[24, -20, 14, -8, 0].map((turn, index): Key => [0.3 + index * 0.15, { bell: { alpha: 1, turn } }]),
        [1.2, { bell: { alpha: 0, y: -20 } }, 'in'],
      ],
    ],
  },
);

/** Stars around the head. */
const dizzy = (name: string) =>
  effect(
    3,
    1,
    {
      ring: {
        art: `<ellipse rx="66" ry="18" fill="none" stroke="#FFE08A" stroke-width="4" stroke-dasharray="14 12" opacity=".8"/>`,
        shown: true,
      },
      ...several('star', 4, (index) => ({ art: star(index % 2 ? '#FFD84A' : '#FFF1B8', 1.4), shown: true })),
    },
    { [name]: [0, 1, 2, 3].map((index) => orbit(`star${index}`, [66, 18], index / 4, 1.2)) },
  );
/**
 * Four stars follow the dashed ellipse, as `orbit` gets the same radii, 66 and 18. They start a
 * quarter of a round apart: star 1 begins in front at y 18 with size 1.1, star 3 behind at y -18
 * with size 0.6. A whole round takes 1.2 seconds and ends where it began.
 */
export const stun = dizzy('stun');
/**
 * The same picture and motion again, because the clip must carry this name too.
 */
export const status_stunned = dizzy('status_stunned');

/** A protecting bubble. */
export const status_shielded = effect(
  1,
  2.4,
  {
    bubble: {
      at: [0, -84],
      shown: true,
      art: `<ellipse rx="78" ry="92" fill="#7FD3FF" opacity=".26"/><ellipse rx="78" ry="92" fill="none" stroke="#BFEFFF" stroke-width="6" opacity=".85"/><path d="M-54-46Q-38-74-10-78" fill="none" stroke="#FFFFFF" stroke-width="8" stroke-linecap="round" opacity=".85"/><path d="M50 50Q38 68 20 76" fill="none" stroke="#FFFFFF" stroke-width="5" stroke-linecap="round" opacity=".6"/>`,
    },
    rune: {
      at: [0, -150],
      shown: true,
      art: halves('M-13-14Q0-19 13-14V0Q13 12 0 18-13 12-13 0z', '#6FB7F2') + line('M0-9V10M-7-1H7', white, 3.5),
    },
  },
  {
    status_shielded: [
      beat(1.2, { bubble: { size: 1 } }, { bubble: { wide: 1.05, high: 0.97, alpha: 0.85 } })(2.4),
      beat(2.4, {}, { rune: { y: -6 } })(2.4),
    ],
  },
);

/** Soot before the eyes of a blinded fighter. */
export const status_blind = effect(
  1,
  1.6,
  several('cloud', 4, (index) => ({
    at: [[-34, 30, -6, 8][index]!, [4, 0, -14, 12][index]!],
    shown: true,
    art:
      dot(0, 0, [26, 28, 24, 22][index]!, index % 2 ? '#4A3D6B' : '#5E4F86') +
      line('M-10 2Q-2-12 8-2T-2 10', '#8A78BF', 4),
  })),
  {
    status_blind: [0, 1, 2, 3].map((index) =>
      beat(
        1.6,
        { [`cloud${index}`]: { x: index % 2 ? 8 : -8, turn: -20 } },
        { [`cloud${index}`]: { x: index % 2 ? -10 : 10, y: -4, turn: 30, size: 1.12 } },
      )(1.6),
    ),
  },
);

/**
 * The outline looks the same after half a turn, so the frame does not jump when the clip starts
 * over from 0. The sand hangs on the glass and turns with it, then is back in its first place at
 * the restart. Its beat of 0.5 fits three times into the 1.5 seconds.
 */
const glass =
  halves('M-30-52H30V-42H-30zM-30 42H30V52H-30z', wood) +
  halves('M-24-42H24Q24-16 5 0 24 16 24 42H-24Q-24 16-5 0-24-16-24-42z', '#DDF2FB') +
  mirror(line('M24-42V42', wood, 4));

/** An hourglass, as a sign of waiting. */
export const loading = effect(
  1,
  1.5,
  {
    glass: { art: glass, shown: true },
    sand: {
      on: 'glass',
      shown: true,
      art:
        fill('M-17-24H17Q14-12 3-3H-3Q-14-12-17-24z', gold) +
        fill('M-19 40Q0 14 19 40z', '#E0A13A') +
        line('M0-4V30', gold, 3),
    },
  },
  {
    loading: [
      [
        [0, {}],
        [1, {}],
        [1.5, { glass: 180 }, 'back'],
      ],
      beat(0.5, {}, { sand: { high: 0.96 } })(1.5),
    ],
  },
);
