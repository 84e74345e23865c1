import type { Joint, Layer, Part } from './figure';
import { dot } from './paint';

const cloud = (x: number, y: number, r: number) =>
  dot(x - r * 0.8, y + r * 0.2, r * 0.8, '#EDE6DA') +
  dot(x + r * 0.8, y + r * 0.2, r * 0.85, '#DDD3C4') +
  dot(x, y, r, '#FFFFFF');

/** The dust in which buildings on the ground at (200, 340) are torn down and built. */
export const dust: Part = {
  name: 'dust',
  on: 'dust',
  art:
    cloud(96, 312, 40) +
    cloud(300, 308, 44) +
    cloud(200, 300, 56) +
    cloud(150, 250, 44) +
    cloud(256, 246, 46) +
    cloud(204, 200, 44),
  hidden: true,
};
export const dustJoint: Joint = { at: [200, 330] };

/** The dust rises, and hides everything at the end. */
export const gathers: Layer = [
  [0, { dust: { alpha: 0, size: 0.3 } }],
  [0.5, { dust: { alpha: 1, size: 1 } }, 'out'],
  [1.2, { dust: { alpha: 1, size: 1.12 } }],
];

/** The dust settles, and reveals the building. */
export const settles: Layer = [
  [0, { dust: { alpha: 1, size: 1.12 } }],
  [0.3, { dust: { alpha: 1, size: 1.2 } }],
  [0.8, { dust: { alpha: 0, size: 1.5, y: -30 } }, 'out'],
  [1.2, { dust: { alpha: 0 } }, 'step'],
];
