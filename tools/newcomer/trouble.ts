/**
 * What goes wrong for a newcomer, once at each step: the server refuses, the answer is lost, or he leaves the game. Or
 * nothing does, or he accepts what is offered later.
 */
export type Trouble = 'refused' | 'lost' | 'interrupted' | 'none' | 'offered';

export interface Led {
  /** Where the server has him at the end: 9999 when he was led through everything. */
  sp: number;
  /** What he was offered, as JSON text. */
  sp2: string;
  /** How many steps he has been shown, each once. */
  steps: number;
  /** The chapters whose fight he has lost. */
  defeats: number;
  /** What the game threw, and where he was when nothing led on any more. */
  failures: string[];
}
