/** What a figure sounds like in a fight, by its row: a name of `SoundTable`, or nothing for the common sound. */
export const SoundsByAction = [
  {
    id: 1,
    attack1: '',
    attack2: '',
    crit: '',
    block: '',
    die: '',
    dodge: '',
    drink: '',
    hit: '',
    ranged_bow: '',
    ranged_jav: '',
    ranged_bom: '',
    revive: '',
    skillDouble: '',
    skillHeal: '',
    skillShield: '',
    skillPoison: '',
    skillStun: '',
    spell: '',
  },
];
