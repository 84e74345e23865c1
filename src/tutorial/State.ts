/** What the overlay does, and so what a finger means to it. */
export type State =
  /** There is nothing to show, or a window of the player's own has opened: every finger passes. */
  | 'empty'
  /** The step's time has not come, or its screen. Only an early tap on what will be lit up passes. */
  | 'waiting'
  /** The bee talks. A tap shows the whole text at once, the next one ends the step. */
  | 'talking'
  /** Something is lit up. A tap on it does what it always does, and ends the step; others do nothing. */
  | 'pointing'
  /** It was tapped, and the step ends when the server agrees. Until then it can be tapped again. */
  | 'asking'
  /** The hand draws the slingshot, and that gets every finger. */
  | 'moving'
  /** The player is elsewhere, and sees what leads back. Every finger passes. */
  | 'astray';
