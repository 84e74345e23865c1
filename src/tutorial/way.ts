import type { GuideStep, Script } from './GuideStep';

export type IsThere = (step: GuideStep) => boolean;

/**
 * Players lose fights, are refused and come back another day. When the pending step can't be shown, this finds the step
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
