/*
 * Builds two records of SVG strings, eggs with their patterns and minerals with their bottles,
 * which goods merges by key. An egg takes a pattern that is cut by the shell and, if needed, a
 * second fragment that lies over it uncut, as the crown of item3206 does. A crystal is placed by
 * its foot, leans around it and is 84 units high before scaling: the middle one of item3405 stands
 * at 96 with size 1.12, so its tip is at about 2, just inside the plane. The setting of a gem is
 * painted beneath it and shows only where it is wider.
 */
import { emoji, line, place } from '../drawing';
import { lifeDust } from '../emblems';
import { crystal, dot, egg, fill, gem, halves, phial } from './shapes';

/**
 * A pattern for egg, in the shell's own plane. Each further bend mirrors the control point of the
 * one before, so a change to the first pair of numbers reshapes the whole curl. Item3205 spells
 * out the same path in another colour and does not follow changes made here.
 */
const curl = line('M50 62q-10-10 0-18t16 4-4 18-20 0', '#c2568a', 5);
/** What pets hatch from. */
export const eggs: Record<string, string> = {
  item3201: egg(
    '#f3ead3',
    dot(30, 52, 10, '#7cc25f') +
      dot(62, 34, 9, '#7cc25f') +
      dot(68, 68, 12, '#7cc25f') +
      dot(42, 80, 8, '#7cc25f') +
      dot(46, 24, 5, '#7cc25f'),
  ),
  item3202: egg('#cfe8a8', place(emoji('herb'), { scale: 0.62, y: 10 })),
  item3203: egg(
    '#7cc25f',
    [
      [32, 40],
      [60, 30],
      [46, 60],
      [70, 56],
      [28, 70],
      [60, 80],
    ]
      .map(([x, y]) => dot(x!, y!, 6, '#a9dd8b'))
      .join(''),
    halves('M2 78q48 22 96 0-8 20-48 20T2 78z', '#2f8f5a'),
  ),
  item3204: egg('#ffb3c6', curl),
  item3205: egg('#ffcb4d', line('M50 62q-10-10 0-18t16 4-4 18-20 0', '#b97a1e', 5)),
  item3206: egg(
    '#b58cf0',
    dot(34, 62, 5, '#ffe27a') + dot(66, 62, 5, '#ffe27a') + dot(50, 76, 5, '#ffe27a'),
    place(emoji('crown'), { scale: 0.56, y: -34 }),
  ),
  item3207:
    place(egg('#fff6e0'), { scale: 0.84, y: -8 }) +
    halves('M4 60q46 20 92 0-2 34-46 36T4 60z', '#b97f45') +
    line('M12 70l20 8M40 74l26 4M70 78l18-10M24 84l22 4M56 90l20-8', '#8a5a30', 4),
  item3208: egg('#2f86dd', line('M0 42q12-10 25 0t25 0 25 0 25 0M0 66q12-10 25 0t25 0 25 0 25 0', '#ffffff', 6)),
  item3209: egg(
    '#9b6be0',
    place(emoji('star'), { scale: 0.34, x: -14, y: -6 }) +
      place(emoji('star'), { scale: 0.26, x: 16, y: 10 }) +
      place(emoji('star'), { scale: 0.22, x: -8, y: 30 }) +
      place(emoji('star'), { scale: 0.16, x: 10, y: -24 }),
  ),
};

/**
 * Names are taken by position, so swapping two colours in the list swaps them in every picture
 * that uses them. Each colour serves a pair: green for item3401 and item3501, and so on to gold
 * for item3405 and item3505. The clusters also grow by one crystal per step, from one to five. In
 * the clusters of three and five the outer, smaller crystals come first and the tall middle one
 * last, so that it stands in front.
 */
const [green, teal, blue, violet, gold] = ['#6ccb5f', '#3fc4b4', '#4fa0f0', '#a574ea', '#ffc53d'];
/** What is dug up or distilled. */
export const stones: Record<string, string> = {
  item3400: crystal('#a574ea', 50, 96, 1.1) + place(emoji('star'), { scale: 0.36, y: 6 }),
  item3401: crystal(green, 50, 90, 0.86, 8),
  item3402: crystal(teal, 34, 92, 0.8, -14) + crystal(teal, 64, 92, 0.98, 8),
  item3403: crystal(blue, 26, 92, 0.72, -22) + crystal(blue, 76, 92, 0.72, 22) + crystal(blue, 50, 94, 1.04),
  item3404:
    crystal(violet, 20, 90, 0.66, -34) +
    crystal(violet, 80, 90, 0.66, 34) +
    crystal(violet, 34, 94, 0.92, -12) +
    crystal(violet, 66, 94, 1, 10),
  item3405:
    crystal(gold, 14, 88, 0.62, -44) +
    crystal(gold, 86, 88, 0.62, 44) +
    crystal(gold, 30, 94, 0.88, -20) +
    crystal(gold, 70, 94, 0.88, 20) +
    crystal(gold, 50, 96, 1.12) +
    place(emoji('sparkles', { '#f9c23c': '#fff8dc' }), { scale: 0.4, x: 26, y: -30 }),
  item3500: lifeDust,
  item3501: phial(green, fill('M50 14C64 36 74 48 74 62a24 24 0 0 1-48 0c0-14 10-26 24-48z', '#d8ffcf')),
  item3502: phial(teal, fill('M16 80Q14 22 84 18 84 78 34 76l-10 12z', '#d9fff6')),
  item3503: phial(blue, emoji('white-heart')),
  item3504: phial(violet, emoji('white-flower')),
  item3505: phial(
    gold,
    emoji('sparkles', { '#f9c23c': '#fffbe6' }),
    fill('M26 56Q8 60 0 40q16 4 26-4zM74 56q18 4 26-16-16 4-26-4z', '#ffffff') +
      fill('M26 70q-16 2-22-12 12 2 22-4zM74 70q16 2 22-12-12 2-22-4z', '#e8edf2'),
  ),
  item3702:
    place(emoji('rock', { '#9b9b9b': '#7f93ad', '#d3d3d3': '#b3c4da', '#e6e6e6': '#cfdcec', '#636363': '#5d6f88' }), {
      scale: 0.52,
      x: -20,
      y: 18,
    }) +
    place(emoji('rock', { '#9b9b9b': '#7f93ad', '#d3d3d3': '#b3c4da', '#e6e6e6': '#cfdcec', '#636363': '#5d6f88' }), {
      scale: 0.46,
      x: 22,
      y: 22,
      flip: true,
    }) +
    place(emoji('rock', { '#9b9b9b': '#7f93ad', '#d3d3d3': '#b3c4da', '#e6e6e6': '#cfdcec', '#636363': '#5d6f88' }), {
      scale: 0.42,
      x: 2,
      y: -14,
    }),
  item3703:
    halves('M8 58Q8 18 50 18t42 40q0 30-42 30T8 58z', '#4fa0f0') +
    fill('M18 46q4-20 28-20-16 6-20 22z', '#bfe0ff') +
    place(fill('M44 38h12v58H44zM16 8h58q14 4 14 30H16z', '#ffffff'), { scale: 0.46, turn: 40, y: 4 }),
  item8001:
    halves('M14 66L22 34l24-20 30 10 14 30-14 32-40 6z', '#4a4456', 52) +
    fill('M46 14l30 10-20 18z', '#6b6280') +
    fill('M22 34l24-20 10 28z', '#5a5268') +
    line('M40 62l10-10 8 8 10-14', '#b58cf0', 5),
  item8101: gem('#565064'),
  item8102: gem('#3f8fe0', fill('M26 17h48l24 29-48 52L2 46z', '#c7d3df')),
  item8103: gem('#9b5fe0', fill('M26 17h48l24 29-48 52L2 46z', '#ffc94d')),
  item8104:
    place(gem('#ff8b2e'), { scale: 0.9, y: -8 }) +
    line('M12 94Q2 66 20 50M88 94q10-28-8-44M50 98V78', '#3e8a5a', 11) +
    fill('M14 54L30 42 26 60zM86 54L70 42l4 18zM44 80l6-18 6 18z', '#f3ead3'),
};
