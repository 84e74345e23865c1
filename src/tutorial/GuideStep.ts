import type { PlainView, ViewName } from '../core/views/ViewMan';

/** A step of a guide: the bee says something, or the hand points at something. */
export interface GuideStep {
  /** The path of the node to tap, which begins with its screen. Without it, a tap anywhere goes on. */
  maskWidget?: string;
  /** The key of the bee's text. */
  words?: string;
  /** The key of the text beside the hand. */
  word?: string;
  /** The screen on which the bee talks. */
  triggerValue?: ViewName;
  /** The screen that opens for the step, unless it is open already. */
  view?: PlainView;
  /** Seconds to wait when everything for the step is there. */
  delay: number;
  /** The step after which a returning player goes on. 0 keeps the last one. */
  keyStep: number;
  /** Whether the step is done only when the server has agreed to the tap's request. */
  waits?: true;
  /** Whether the fight is paused during the step. */
  fightStop?: true;
  /** Whether the hand shows how to draw the slingshot, until no shot is left. */
  isShot?: true;
}
export type Script = readonly GuideStep[];

type More = Partial<GuideStep>;
/** A step in which the bee talks. */
export const say = (words: string, keyStep: number, delay: number, more?: More): GuideStep => ({
  ...{ words, keyStep, delay },
  ...more,
});
/** A step in which the hand points at something to tap. */
export const tap = (maskWidget: string, word: string, keyStep: number, delay: number, more?: More): GuideStep => ({
  ...{ maskWidget, word, keyStep, delay },
  ...more,
});
/** An option for `tap`: the guide goes on when the server has agreed to the tap's request. */
export const waits = { waits: true } as const;
