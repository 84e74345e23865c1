import { amounts } from '../core/tables/ItemAmount';
import { ItemId } from '../core/tables/ItemId';

/** How far a player is with the reward for adding the game to his mini programs. */
export const Added = { NotYet: 0, Ready: 1, Claimed: 2 } as const;

const GEMS = 50;
/** What it brings. */
export const ADD_REWARD = amounts([ItemId.Gem, GEMS]);
