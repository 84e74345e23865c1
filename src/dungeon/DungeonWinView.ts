import { WinView } from '../battle/WinView';
import { DungeonSystem } from './DungeonSystem';

/** A fight in a dungeon is won. Its text asks for a tap, so a tap anywhere goes on. */
export abstract class DungeonWinView extends WinView {
  override start() {
    super.start();
    this.goOnByTap();
  }

  protected prize() {
    return DungeonSystem.share().curFightData;
  }
}
