/** Where the feet of the best three are, from the middle of the arena's picture. */
export const PODIUM = [
  { x: 0, y: -190 },
  { x: -330, y: -270 },
  { x: 330, y: -300 },
] as const;
