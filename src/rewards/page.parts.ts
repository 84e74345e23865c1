import { ALL, INSIDE } from '../../resources/kit';

/** The tall pages of the room are alike: rows of what can be claimed, as many as the window has room for. */
export const WIDTH = INSIDE.large;
export const HALF = WIDTH / 2;
export const ROWS = { width: WIDTH, height: ALL, grows: true, gap: 14, components: { ListView: {} } };
