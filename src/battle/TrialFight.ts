import { format } from '../core/texts/LocalizeService';
import { StageFight } from './StageFight';

/** The hero against the monsters of a floor of the tower. */
export class TrialFight extends StageFight {
  override title() {
    return format('DUNGEON_TIP_12', this.mStageId);
  }
}
