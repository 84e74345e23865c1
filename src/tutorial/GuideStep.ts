import type { PlainView, ViewName } from '../core/views/ViewMan';

/** One thing that the bee says or shows. */
export interface GuideStep {
  /** What the player is to tap, by its path from the screen's name on. Without it, a tap anywhere goes on. */
  maskWidget?: string;
  /** What the bee says. */
  words?: string;
  /** What stands beside the hand. */
  word?: string;
  /** The screen on which the bee says it. */
  triggerValue?: ViewName;
  /** The screen that opens for it, unless it is open. */
  view?: PlainView;
  /** Seconds from when all is there. */
  delay: number;
  /** After this step a player who comes back goes on; with 0 that stays as it was. */
  keyStep: number;
  /** Done only when what the tap asks for has happened. */
  waits?: true;
  /** The fight waits meanwhile. */
  fightStop?: true;
  /** The hand draws the slingshot, until no shot is left. */
  isShot?: true;
}
export type Script = readonly GuideStep[];

type More = Partial<GuideStep>;
/** The bee says something. */
export const say = (words: string, keyStep: number, delay: number, more?: More): GuideStep => ({
  ...{ words, keyStep, delay },
  ...more,
});
/** The hand points at something. */
export const tap = (maskWidget: string, word: string, keyStep: number, delay: number, more?: More): GuideStep => ({
  ...{ maskWidget, word, keyStep, delay },
  ...more,
});
/** What is asked for here must have happened before the guide goes on. */
export const waits = { waits: true } as const;
