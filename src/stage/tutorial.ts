import { features } from '../core/features';

/** Nobody leads the player just now: a popup covers no guide. */
export const isFree = () => features.Tutorial?.().isEnableTutorial() ?? true;
