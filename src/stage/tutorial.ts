import { features } from '../core/features';

/** Nobody leads the player just now: a popup covers no guide. */
export function isFree() {
  const tutorial = features.Tutorial?.();
  return !tutorial || (tutorial.checkFinishByForce() && !tutorial.isActivePart());
}
