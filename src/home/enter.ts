import { game } from '../core/views/game';
import { ViewMan, type ViewName } from '../core/views/ViewMan';
import { isComponent } from '../engine';
import { type Entrance, entrances, wayTo } from '../guide/entrances';
import { LockSystem } from '../guide/LockSystem';
import type { HomeToggleType } from './HomeToggleType';

/** Goes the way that the player has tapped: past the lock, which may say what it waits for, and to the tab if it has one. */
export function goThrough({ opens, layer, data, tab, lock }: Omit<Entrance, 'at'>) {
  const views = ViewMan.share();
  const go = () => {
    if (tab !== undefined && (!opens || isComponent(opens))) {
      views.responseEvent({ type: game.evts.HOME_VIEW_TOGGLE, data: { type: tab } });
    } else if (opens) views.pushView(opens as 'MineView', data as undefined, undefined, layer);
  };
  if (!lock || !opens) return go();
  LockSystem.share().checkOpenView(opens, (open, text) => (open ? go() : game.toast?.show(text)));
}

export const enter = (view: ViewName) => goThrough(wayTo(view) ?? { opens: view });
export const enterTab = (tab: HomeToggleType) => goThrough(entrances().find((way) => way.tab === tab) ?? { tab });

/** False when the screen stands on no tab of the home screen. */
export function openTab(view: string) {
  const way = wayTo(view);
  if (way?.tab === undefined) return false;
  goThrough(way);
  return true;
}
