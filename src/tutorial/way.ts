import type { GuideStep, Script } from './GuideStep';

export type IsThere = (step: GuideStep) => boolean;

/**
 * What the bee says before she points at something on the same screen is said beside it: the step at which she then
 * points. Null when she speaks for herself.
 */
export function pointedAt(script: Script, talk: number): number | null {
  const at = script.findIndex(({ maskWidget }, index) => maskWidget && index > talk);
  const { maskWidget, triggerValue } = script[talk]!;
  if (at < 0 || maskWidget) return null;
  return !triggerValue || triggerValue === screenOf(script[at]!) ? at : null;
}

/** Nobody is shown the way to where he already is, or what he has done by himself. */
export function isBehind(script: Script, at: number, isThere: IsThere): boolean {
  const { maskWidget, waits, leaves, free } = script[at]!;
  if (!maskWidget || waits || leaves) return false;
  const goal = script.find((step, index) => index > at && (step.maskWidget || !script[index + 1]));
  const isElsewhere = goal && screenOf(goal) && screenOf(goal) !== screenOf(script[at]!);
  return !!goal && (!!free || !!isElsewhere) && isThere(goal);
}

/** Where it goes on for somebody who wants nothing of this: at the next new thing that is there, or the next chapter. */
export function past(script: Script, pending: number, isThere: IsThere): number {
  const shown = script.slice(0, pending).map(({ maskWidget }) => maskWidget);
  const at = script.findIndex(
    (step, index) => index > pending && step.maskWidget && !shown.includes(step.maskWidget) && isThere(step),
  );
  return at < 0 ? script.length : at;
}

/**
 * Players lose fights, close screens and come back another day. When the pending step can't be shown, this finds the step
 * that leads on: a later one, when all before it is settled; or an earlier one that leads back to the pending one; or else
 * whatever later one is there.
 */
export function wayOn(script: Script, pending: number, isThere: IsThere): number | null {
  const taps = [...script.keys()].filter((at) => script[at]!.maskWidget && at !== pending && isThere(script[at]!));
  const later = taps.filter((at) => at > pending);
  const isSettled = (at: number) => script.slice(pending, at).every((before) => isLeftOut(before, script[at]!));
  const back = taps.findLast((at) => at < pending && leadsBack(script[at]!));
  return later.find(isSettled) ?? back ?? later[0] ?? null;
}

export const screenOf = ({ maskWidget, triggerValue }: GuideStep) => maskWidget?.split('.')[0] ?? triggerValue;

/** What has to happen is left out only where the player already stands, and it can't be done. */
const isLeftOut = (before: GuideStep, step: GuideStep) => !before.waits || screenOf(before) === screenOf(step);

/** Nothing is done twice for the sake of the way. */
const leadsBack = (step: GuideStep) => !step.waits || screenOf(step) === 'HomeView';
