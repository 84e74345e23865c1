// Measures of a line in a chat, for its layout and its component.

/** The head beside the words, its distance from them, and the paper around them. */
export const HEAD = 104;
export const GAP = 20;
export const PADDING = { x: 28, y: 21 };
/** Room above the bubble for name and time, and below it before the next line. */
export const ABOVE = 46;
export const BELOW = 38;

/** The width that the words have in a line of that width. */
export const roomFor = (width: number) => width - 2 * (HEAD + GAP + PADDING.x);
