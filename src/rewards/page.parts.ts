import { INSIDE } from '../../resources/kit';

/** Measures of the room's tall pages, whose rows grow with the window. */
export const WIDTH = INSIDE.large;
export const HALF = WIDTH / 2;
export const ROWS = { width: WIDTH, height: 0, grows: true, gap: 14, components: { ListView: {} } };
