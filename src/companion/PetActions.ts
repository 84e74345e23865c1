/** The animations of a pet. */
export const PetActions = {
  idle: 'idle',
  walk: 'walk',
  enter: 'enter',
  attack: 'attack',
  enterSkill: 'enterSkill',
  die: 'die',
  hit: 'hit',
  relive: 'revive',
  stun: 'stun',
  win: 'win',
  lose: 'lose',
} as const;
