import { type GameEvent, game } from '../core/views/game';
import { Screen } from '../core/views/Screen';
import { ViewMan, type ViewName } from '../core/views/ViewMan';
import { ZIndex } from '../core/views/ZIndex';
import { HomeToggleType } from '../home/HomeToggleType';
import type { DungeonItem } from './DungeonItem';
import { DungeonList } from './DungeonList';

const onTop = (view: 'DungeonTrialView') =>
  ViewMan.share().translateView(view, undefined, undefined, undefined, ZIndex.Top);

/** The dungeons' tab: the daily ones, and the tower. */
export class DungeonView extends Screen<ViewName | undefined> {
  list!: DungeonItem[];

  override onLoad() {
    for (const [index, item] of this.list.entries()) item.setItem(DungeonList[index]!);
  }

  override start() {
    if (this.data) onTop(this.data as 'DungeonTrialView');
  }

  responseEvent({ type }: GameEvent) {
    if (type === game.evts.DUNGEON_DAILY_MODUP || type === game.evts.LEVEL_UP)
      for (const item of this.list) item.redraw();
  }

  quit() {
    this.close();
    ViewMan.share().responseEvent({ type: game.evts.HOME_VIEW_TOGGLE, data: { type: HomeToggleType.Square } });
  }
}

declare module '../engine/prefab' {
  interface ComponentTypes {
    DungeonView: DungeonView;
  }
}
