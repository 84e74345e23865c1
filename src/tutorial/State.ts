/** The states of the guide's overlay, which decide about touches. */
export type State =
  /** There is nothing to show, or the player has opened another window. All touches pass. */
  | 'empty'
  /** The step's screen is loading, or its delay is running. Only taps on the node that will be lit up pass. */
  | 'waiting'
  /** The bee talks. A tap shows the whole text at once, and the next one ends the step. */
  | 'talking'
  /** A node is lit up. A tap on it has its usual effect and ends the step. Other taps have no effect. */
  | 'pointing'
  /** The node was tapped, and the step ends when the server agrees. Until then it can be tapped again. */
  | 'asking'
  /** The hand shows how to draw the slingshot, which gets all touches. */
  | 'moving'
  /** The player is on another screen, and is shown the way back. All touches pass. */
  | 'astray';
