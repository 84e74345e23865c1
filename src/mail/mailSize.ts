// Measures of a mail in the box, for its layout and its component.

export const WIDTH = 920;

/** The words, below the upper edge. */
export const TEXT = { y: 24, width: 536 };

/** What can be claimed, so many side by side. */
export const ICONS = { width: 128, height: 172, gap: 28, inLine: 5 };

/** What all mails together have brought, so many side by side. */
export const REWARDS = { gap: 16, inLine: 5 };

/** When it came stands below the words. */
export const TIME = 40;
/** Between the parts, and below the last. */
export const GAP = 18;
/** The least height of a mail, for the picture at its left. */
export const LEAST = 156;
/** The least height with two buttons, one above the other. */
export const TWO_BUTTONS = 216;
