import { amounts } from '../core/tables/ItemAmount';
import { ItemId } from '../core/tables/ItemId';

/** As the platforms know the game, and as it stands in their lists on players' phones. */
export const GAME_NAME = 'Varnholt';

/** How far a player is with the reward for adding the game to his mini programs. */
export const Added = { NotYet: 0, Ready: 1, Claimed: 2 } as const;

const GEMS = 50;
/** What it brings. */
export const ADD_REWARD = amounts([ItemId.Gem, GEMS]);
