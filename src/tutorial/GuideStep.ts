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
  /** The screen that opens for it. */
  view?: PlainView;
  /** Seconds from when all is there. */
  delay: number;
  /** After this step a player who comes back goes on; with 0 that stays as it was. */
  keyStep: number;
  /** Done only when what the tap asks for has happened. */
  waits?: true;
  /** The player may do here what he likes: the hand waits until his fingers rest, and nothing keeps them off. */
  free?: true;
  /** He leaves this screen when he likes, by any way. */
  leaves?: true;
  /** The fight waits meanwhile. */
  fightStop?: true;
  /** The hand draws the slingshot, until no shot is left. */
  isShot?: true;
}
export type Script = readonly GuideStep[];

/** Seconds for a victory, before the hand points at the way on. */
export const CHEER = 2.5;
/** Seconds for what a tap has brought: a leap for joy, more power, or what flies home. */
export const JOY = 1.2;
/** Seconds of rest after which somebody has spent what he wanted to spend, or looks for the way out. */
const SPENT = 2;
const LEAVE = 4;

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
/** The same in a window where there is more to do than this. */
export const hint = (maskWidget: string, word: string, keyStep: number, delay: number, more?: More): GuideStep =>
  tap(maskWidget, word, keyStep, delay, { free: true, ...more });
/** The way on after something that the player may do again and again. */
export const onward = (maskWidget: string, word: string, keyStep: number, more?: More): GuideStep =>
  hint(maskWidget, word, keyStep, SPENT, more);
/** The way out of a window, which speaks for itself. */
export const leave = (maskWidget: string, keyStep: number): GuideStep =>
  hint(maskWidget, '', keyStep, LEAVE, { leaves: true });

/** What is asked for here must have happened before the guide goes on. */
export const waits = { waits: true } as const;
