/*
 * Closes a won tower fight: the inherited screen shows the prize and waits for a tap, and the
 * event built here names the tower's view as the place to go on to.
 */
import type { FightResultData } from '../battle/FightViewListener';
import { type GameEvent, game } from '../core/views/game';
import { DungeonWinView } from './DungeonWinView';

/** A floor of the tower is won. */
export class DungeonTrialFightWinView extends DungeonWinView {
  protected override homecoming(): GameEvent {
    return { type: game.evts.DUNGEON_TRAIL_FIGHT_WIN, data: { view: 'DungeonTrialView' } };
  }
}

declare module '../core/views/ViewMan' {
  interface Views {
    DungeonTrialFightWinView: FightResultData;
  }
}
