import type { NodeData } from '../engine';

/** Pets are larger in fights than at home, like their heroes. */
const SCALE = 1.55;

/** Where pets fight on both sides: one on the ground before its hero, one above his shoulder. */
export const petStands = (x: number, ground: number): NodeData[] =>
  [1, 2].flatMap((side) => {
    const out = side === 1 ? -1 : 1;
    return [
      { name: `pet${side}1`, x: out * x, y: ground - 80, scale: SCALE },
      { name: `pet${side}2`, x: out * (x - 15), y: ground + 490, scale: SCALE },
    ];
  });
