import { WinView } from '../battle/WinView';
import { DungeonSystem } from './DungeonSystem';

/** A fight in a dungeon is won. Its words ask for a tap anywhere, so that goes on too. */
export abstract class DungeonWinView extends WinView {
  override start() {
    super.start();
    this.goOnByTap();
  }

  protected prize() {
    return DungeonSystem.share().curFightData;
  }
}
