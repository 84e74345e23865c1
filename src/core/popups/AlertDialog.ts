import { ViewMan } from '../views/ViewMan';

export interface AlertButton {
  /** A text or the key of one. */
  text: string;
  /** Hears whether the box is ticked, and closes the question by returning true. Without it the button just closes. */
  click?: (checked: boolean) => boolean | undefined;
}

/** A question to the player. All texts may be keys. */
export interface AlertData {
  text: string;
  /** First the button that changes nothing, then the one that does what is asked; or the latter alone. */
  buttons: readonly [AlertButton, AlertButton?];
  /** Shows the corner button. */
  close?: boolean;
  /** The corner button calls it in place of closing; the question closes with `done`. */
  closeCallback?: (done: () => void) => void;
  /** Shows a box to tick, with these words. */
  checkBox?: string;
}

/** Asks the player something; while one question is open, no second one opens. */
export const alert = (data: AlertData) => ViewMan.share().pushView('AlertDialogView', data);
