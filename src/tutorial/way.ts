import type { GuideStep, Script } from './GuideStep';

export type IsThere = (step: GuideStep) => boolean;

/**
 * Finds the step that leads on when the pending one cannot be shown, as after a lost fight, a refusal or a break. It is
 * a later one if all steps before it can be skipped, or else an earlier one that leads back to the pending one, or else
 * any later one.
 */
export function wayOn(script: Script, pending: number, isThere: IsThere): number | null {
  const taps = [...script.keys()].filter((at) => script[at]!.maskWidget && at !== pending && isThere(script[at]!));
  const later = taps.filter((at) => at > pending);
  const isSettled = (at: number) => script.slice(pending, at).every((before) => isLeftOut(before, script[at]!));
  const back = taps.findLast((at) => at < pending && leadsBack(script[at]!));
  return later.find(isSettled) ?? back ?? later[0] ?? null;
}

export const screenOf = ({ maskWidget, triggerValue }: GuideStep) => maskWidget?.split('.')[0] ?? triggerValue;

/** Whether a step before another one can be skipped. If it waits for the server, both have to be on the same screen. */
const isLeftOut = (before: GuideStep, step: GuideStep) => !before.waits || screenOf(before) === screenOf(step);

/** Whether an earlier step can lead back. Steps that wait for the server are not repeated, except on the home screen. */
const leadsBack = (step: GuideStep) => !step.waits || screenOf(step) === 'HomeView';
