// Measures of a line in a chat, for its layout and its component.

/** The head beside the words, its distance from them, and the paper around them. */
export const HEAD = 104;
export const GAP = 20;
export const PADDING = { x: 28, y: 21 };
/** Above the bubble stands who speaks, and when; below it the next line begins. */
export const ABOVE = 46;
export const BELOW = 38;

/** What the words have in a line of that width. */
export const roomFor = (width: number) => width - 2 * (HEAD + GAP + PADDING.x);
