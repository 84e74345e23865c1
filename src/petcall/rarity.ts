import type { Grow } from '../pets/Pets';

const RARITY: Readonly<Record<Grow, 1 | 2 | 3>> = { C: 1, B: 1, A: 2, S: 3, 'S+': 3, SSS: 3 };

/** 1 for the common ones, 3 for the rarest. */
export const rarityOf = (grow: Grow) => RARITY[grow];

/** The light in which they come, by rarity. */
export const SHINE = [0xffffff, 0x8ee57f, 0x5fb4ff, 0xc08bff];
