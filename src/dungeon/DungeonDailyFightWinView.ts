import type { FightResultData } from '../battle/FightViewListener';
import { WinView } from '../battle/WinView';
import { DungeonSystem } from './DungeonSystem';

/** A stage of a daily dungeon is won. */
export class DungeonDailyFightWinView extends WinView {
  protected prize() {
    return DungeonSystem.share().curFightData;
  }
}

declare module '../core/views/ViewMan' {
  interface Views {
    DungeonDailyFightWinView: FightResultData;
  }
}
