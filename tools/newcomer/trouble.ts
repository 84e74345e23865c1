/**
 * What goes wrong for a newcomer, once at each step: the server refuses, the answer is lost, or he closes the game. With
 * "none" nothing does; with "offered" he accepts the later guides.
 */
export type Trouble = 'refused' | 'lost' | 'interrupted' | 'none' | 'offered';

export interface Led {
  /** His `sp` on the server at the end: 9999 after the whole guide. */
  sp: number;
  /** The later guides that he has finished, as JSON text. */
  sp2: string;
  /** The number of different steps that he was shown. */
  steps: number;
  /** The number of chapters whose fight he has lost. */
  defeats: number;
  /** Errors of the game, and the places where the guide did not go on. */
  failures: string[];
}
