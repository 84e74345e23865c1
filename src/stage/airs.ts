import type { Particles } from '../engine';
import type { Air } from './Lands';

interface Drift extends Pick<Particles, 'rate' | 'life' | 'speed' | 'direction' | 'size'> {
  /** A picture in the atlas of each chapter. */
  picture: string;
  color: number;
}

/** The particles in the air. They drift to the left, since the hero walks to the right, or down, or up. */
export const airs: Readonly<Record<Air, Drift>> = {
  seeds: {
    picture: 'seed',
    color: 0xffffff,
    rate: 2,
    life: [6, 9],
    speed: [40, 90],
    direction: [165, 190],
    size: [34, 54],
  },
  petals: {
    picture: 'petal',
    color: 0xffc0d2,
    rate: 3,
    life: [5, 8],
    speed: [70, 120],
    direction: [200, 225],
    size: [20, 34],
  },
  leaves: {
    picture: 'leaf',
    color: 0xf08a3c,
    rate: 2.5,
    life: [5, 8],
    speed: [70, 130],
    direction: [205, 235],
    size: [28, 46],
  },
  fireflies: {
    picture: 'glow',
    color: 0xf6ff9a,
    rate: 5,
    life: [2, 4],
    speed: [10, 50],
    direction: [0, 360],
    size: [26, 46],
  },
  sand: {
    picture: 'streak',
    color: 0xffe2b0,
    rate: 7,
    life: [1.5, 3],
    speed: [320, 560],
    direction: [176, 184],
    size: [70, 150],
  },
  snow: {
    picture: 'flake',
    color: 0xffffff,
    rate: 9,
    life: [4, 7],
    speed: [80, 150],
    direction: [235, 260],
    size: [8, 20],
  },
  ash: {
    picture: 'flake',
    color: 0xd8d0d6,
    rate: 6,
    life: [5, 8],
    speed: [30, 70],
    direction: [200, 250],
    size: [8, 18],
  },
  embers: {
    picture: 'glow',
    color: 0xffa63c,
    rate: 6,
    life: [2.5, 5],
    speed: [50, 130],
    direction: [70, 115],
    size: [14, 30],
  },
  rain: {
    picture: 'drop',
    color: 0xc8d4f0,
    rate: 34,
    life: [0.5, 0.8],
    speed: [900, 1200],
    direction: [264, 268],
    size: [50, 90],
  },
};
