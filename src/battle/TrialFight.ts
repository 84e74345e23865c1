import { format } from '../core/texts/LocalizeService';
import { StageFight } from './StageFight';

/** A fight of the hero against the monsters on a floor of the tower. */
export class TrialFight extends StageFight {
  override title() {
    return format('DUNGEON_TIP_12', this.mStageId);
  }
}
