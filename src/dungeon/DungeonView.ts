/*
 * Runs the dungeons' tab: it gives the cards their dungeons, redraws them when DungeonSystem or
 * User changes, and can open a page above itself at once.
 */
import { follow } from '../core/changes';
import { game } from '../core/views/game';
import { Screen } from '../core/views/Screen';
import { ViewMan, type Views } from '../core/views/ViewMan';
import { ZIndex } from '../core/views/ZIndex';
import { HomeToggleType } from '../home/HomeToggleType';
import { User } from '../net/User';
import type { DungeonItem } from './DungeonItem';
import { DungeonList } from './DungeonList';
import { DungeonSystem } from './DungeonSystem';

/** The dungeons' tab: the daily ones, and the tower. */
export class DungeonView extends Screen<Views['DungeonView']> {
  /**
   * In the order of DungeonList, since onLoad pairs the two by index.
   */
  list!: DungeonItem[];

  override onLoad() {
    for (const [index, item] of this.list.entries()) item.setItem(DungeonList[index]!);
    follow(this, [DungeonSystem, User], () => {
      for (const item of this.list) item.redraw();
    });
  }

  /**
   * Data is set when the player is to land on a page directly.
   */
  override start() {
    if (this.data) ViewMan.share().open({ view: this.data, layer: ZIndex.Top, alone: true });
  }

  quit() {
    this.close();
    ViewMan.share().responseEvent({ type: game.evts.HOME_VIEW_TOGGLE, data: { type: HomeToggleType.Square } });
  }
}
