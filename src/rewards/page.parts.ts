import { INSIDE } from '../../resources/kit';

/** The tall pages of the room are alike: rows of what can be claimed, as long as the window has room for more. */
export const WIDTH = INSIDE.large;
export const HALF = WIDTH / 2;
export const ROWS = { width: WIDTH, height: 0, grows: true, gap: 14, components: { ListView: {} } };
