import { StageFight } from './StageFight';

/** The hero against the monsters of a floor of the tower. */
export class TrialFight extends StageFight {}
