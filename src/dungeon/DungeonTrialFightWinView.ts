import type { FightResultData } from '../battle/FightViewListener';
import { WinView } from '../battle/WinView';
import { type GameEvent, game } from '../core/views/game';
import { DungeonSystem } from './DungeonSystem';

/** A floor of the tower is won. */
export class DungeonTrialFightWinView extends WinView {
  protected prize() {
    return DungeonSystem.share().curFightData;
  }

  protected override homecoming(): GameEvent {
    return { type: game.evts.DUNGEON_TRAIL_FIGHT_WIN, data: { view: 'DungeonTrialView' } };
  }
}

declare module '../core/views/ViewMan' {
  interface Views {
    DungeonTrialFightWinView: FightResultData;
  }
}
