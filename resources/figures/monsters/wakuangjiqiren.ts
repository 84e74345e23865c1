/*
 * Puts together a tracked robot in two groups: track and wheels hang on 'lift', while drill, arm
 * and head hang on 'body'. A pose that turns the body therefore tilts the hull and leaves the
 * undercarriage level. Arm and drill are listed before the hull and slide out from behind it. The
 * beam starts hidden; `ready2` brings it to half alpha and `strike2` back to 0.
 */
import { eyes, monster, part, shadowUnder, standing } from '../fighter';
import { box, dot, fill, halves, line, put } from '../paint';
import { darkIron, gold, iron, steel } from '../wear/colours';

/**
 * Used for the hull alone. Its lower part is covered by a dark band from x 34 to 152 with slanted
 * stripes 24 apart: the first starts at 35 at the bottom, the last ends at 150 at the top, so a
 * narrower hull needs other stripes.
 */
const paintwork = '#F2A93B';
/**
 * Three discs around the hub at (0, 0), the largest first, or it would cover the others. With
 * radius 15 and hubs 40 apart, 10 units stay free between two wheels.
 */
const wheel = dot(0, 0, 15, '#3B4350') + dot(0, 0, 9, iron) + dot(0, 0, 3.5, '#3B4350');
/**
 * Points right from its joint. The sleeve reaches back to x -34 so that it stays tucked behind the
 * hull: in `strike` the drill moves 26 to the right, and the sleeve still begins at 138 - 34 + 26
 * = 130, well inside the hull's edge near 150. The cone is shaded below rather than on the right,
 * so `halves` gets 999 for a flat tone and a darker triangle covers the lower half.
 */
const drill =
  fill('M-34-12H2V12H-34z', iron) +
  halves('M0-30H12V30H0z', darkIron, 999) +
  halves('M12-28L74 0 12 28z', steel, 999) +
  fill('M12 0L74 0 12 28z', iron) +
  line('M24-22Q16 0 26 21M40-15Q32 0 42 14M54-8Q50 0 55 8', darkIron, 4);

/** The mining robot: long and low on its tracks, a lamp for a head and a drill in front. */
export const wakuangjiqiren = monster(
  {
    ...standing([100, 246], [96, 214], 62),
    wheelL: { at: [56, 226], on: 'lift' },
    wheelM: { at: [96, 226], on: 'lift' },
    wheelR: { at: [136, 226], on: 'lift' },
    drill: { at: [138, 176], on: 'body' },
    arm: { at: [44, 150], on: 'body' },
    head: { at: [92, 134], on: 'body' },
    aerial: { at: [62, 88], to: [52, 52], on: 'head', swings: 0.7 },
  },
  [
    shadowUnder([100, 246], 84),
    part(
      'arm',
      'arm',
      halves('M-8-8H8V44H-8z', darkIron) +
        dot(0, 0, 11, gold) +
        halves('M-20 40H20V52L8 74H2V54H-2V74H-8L-20 52z', iron),
      { at: [44, 150] },
    ),
    part(
      'track',
      'lift',
      halves('M34 206H158Q178 226 158 246H34Q14 226 34 206z', '#4A5462', 999) +
        line('M40 209h112M40 243h112', '#2E3641', 6),
    ),
    part('wheelL', 'wheelL', wheel, { at: [56, 226] }),
    part('wheelM', 'wheelM', wheel, { at: [96, 226] }),
    part('wheelR', 'wheelR', wheel, { at: [136, 226] }),
    part('drill', 'drill', drill, { at: [138, 176] }),
    part(
      'hull',
      'body',
      halves('M38 152Q40 132 60 132H128Q146 132 148 152L152 208H34z', paintwork, 96) +
        fill('M34 186H152L152 200H34z', '#3B4350') +
        [44, 68, 92, 116, 140].map((x) => fill(`M${x} 186h10l-9 14h-10z`, gold)).join('') +
        box(52, 146, 36, 28, darkIron, 5) +
        line('M60 154h20M60 160h20M60 166h20', iron, 3) +
        dot(132, 148, 5, '#E5533D'),
    ),
    part('aerial', 'aerial', line('M64 94L54 56', darkIron, 5) + dot(53, 52, 8, '#E5533D')),
    part(
      'head',
      'head',
      halves('M50 136Q48 80 92 78t46 58z', iron, 96) +
        halves('M58 128Q58 92 96 90t40 38z', '#28303B', 999) +
        halves('M80 78q0-18 20-18h22v24H80z', gold, 100) +
        dot(122, 72, 13, '#FFF6C9'),
    ),
    eyes('head', [100, 112], box(-24, -10, 12, 20, '#5CE1FF', 5) + box(10, -10, 12, 20, '#5CE1FF', 5), 0.8, '#5CE1FF'),
    part('beam', 'head', put(fill('M0-8L90-44V44L0 8z', '#FFF6C9'), 130, 72), { hidden: true, glows: true }),
  ],
  {
    weight: 1.05,
    reach: 92,
    breath: { head: { y: 3 }, arm: 6, drill: 2 },
    ready: { body: { turn: -9 }, drill: { x: -16, turn: -6 }, arm: 40, head: 4, wheelL: -90, wheelM: -90, wheelR: -90 },
    strike: { body: { turn: 5 }, drill: { x: 26 }, arm: -30, head: -4, wheelL: 200, wheelM: 200, wheelR: 200 },
    ready2: { body: { turn: -20 }, drill: { turn: -20 }, arm: 150, beam: { alpha: 0.5 } },
    strike2: { body: { turn: 12 }, drill: { x: 14, turn: 16 }, arm: -60, beam: { alpha: 0 } },
    hurt: { head: { turn: -14, y: -6 }, arm: 50, drill: -8 },
    fallen: {
      body: { turn: -14, y: 12 },
      head: { turn: -34, x: -22, y: 16 },
      arm: 30,
      drill: 30,
      wheelL: { x: -26, y: 4 },
      wheelR: { x: 24, y: 4, turn: 90 },
    },
    dizzy: [
      { head: 14, arm: 20, drill: 8 },
      { head: -14, arm: -10, drill: 14 },
    ],
  },
);
