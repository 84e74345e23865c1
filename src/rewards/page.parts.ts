/** The tall pages of the room are alike: their panel, and in it the rows of what can be claimed. */
export const PANEL = { width: 980, height: 1560 };
export const TOP = PANEL.height / 2;
export const WIDTH = 880;
export const HALF = WIDTH / 2;
export const ROWS = { width: WIDTH, gap: 14, components: { ListView: {} } };
