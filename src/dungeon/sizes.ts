// Sizes that the dungeons' pages share.

/** Below the player's purse and above the tabs. */
export const PANEL = { width: 1040, height: 1400, y: -30 };
export const WIDTH = 960;
/** One floor of the tower. */
export const FLOOR = { width: 860, height: 460 };
/** The line beside the tower that shows how high the player has come. */
export const CLIMB = 900;
