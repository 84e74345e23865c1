import { amounts } from '../core/tables/ItemAmount';
import { ItemId } from '../core/tables/ItemId';

/** The game's name on the platforms and in the lists on players' phones. */
export const GAME_NAME = 'Varnholt';

/** The states of the reward for adding the game to one's mini programs. */
export const Added = { NotYet: 0, Ready: 1, Claimed: 2 } as const;

const GEMS = 50;
/** The reward for adding the game. */
export const ADD_REWARD = amounts([ItemId.Gem, GEMS]);
