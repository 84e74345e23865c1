/** The weight of each derived stat in the combat power. */
export const Battle_CE = {
  health: 1.353,
  closePower: 6.667,
  rangePower: 1.693,
  blockPower: 1.767,
  critChance: 2.947,
  dodgeChance: 2.947,
  rangeChance: 2.54,
  blockChance: 1.767,
} as const;
