import type { NodeData } from '../engine';

/** The scale of pets in fights, which is larger than at home. */
const SCALE = 1.55;

/** The places of pets on both sides: one on the ground in front of the hero, and one above the hero's shoulder. */
export const petStands = (x: number, ground: number): NodeData[] =>
  [1, 2].flatMap((side) => {
    const out = side === 1 ? -1 : 1;
    return [
      { name: `pet${side}1`, x: out * x, y: ground - 80, scale: SCALE },
      { name: `pet${side}2`, x: out * (x - 15), y: ground + 490, scale: SCALE },
    ];
  });
