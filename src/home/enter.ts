import { game } from '../core/views/game';
import { ViewMan, type ViewName } from '../core/views/ViewMan';
import { type Entrance, screenOf, wayTo, wayToTab } from '../guide/entrances';
import { LockSystem } from '../guide/LockSystem';
import type { HomeToggleType } from './HomeToggleType';

type Way = Partial<Entrance>;
/** Runs once the player is there. */
type Arrived = () => void;

/** Goes the way that the player has tapped: past the lock, which may say what it waits for, and to the tab if it has one. */
export function goThrough(way: Way) {
  past(way, () => {
    if (way.tab !== undefined) toggle(way.tab);
    else open(way);
  });
}
export const enterTab = (tab: HomeToggleType) => goThrough(wayToTab(tab) ?? { tab });

/**
 * Takes the player from any screen to where something is done. What stands on a tab closes all that lies above it; what is
 * reached from a tab's screen opens on top of that. False when it is not open yet.
 */
export function enter(view: ViewName, arrived?: Arrived) {
  const way: Way = wayTo(view) ?? { opens: view };
  const base = tabBelow(way);
  return past(way, () => {
    if (way.tab !== undefined) toggle(way.tab, true, arrived);
    else if (base) toggle(base.tab!, true, () => open(way, arrived));
    else open(way, arrived);
  });
}

/** False when the screen stands on no tab of the home screen. */
export function openTab(view: string) {
  const way = wayTo(view);
  if (way?.tab === undefined) return false;
  goThrough(way);
  return true;
}

function past({ opens, lock }: Way, go: () => void) {
  const tell = (isOpen: boolean, text: string) => isOpen || game.toast?.show(text);
  const isOpen = !lock || !opens || LockSystem.share().checkOpenView(opens, tell);
  if (isOpen) go();
  return isOpen;
}

/** The tab on whose screen all ways to a screen begin, unless that is open. */
function tabBelow({ at = [] }: Way) {
  const [base, ...others] = new Set(at.map((place) => wayTo(screenOf(place))));
  return base?.tab !== undefined && !others.length && !ViewMan.share().activedView(base.opens!) ? base : undefined;
}

function toggle(type: HomeToggleType, anew = false, callback?: Arrived) {
  ViewMan.share().responseEvent({ type: game.evts.HOME_VIEW_TOGGLE, data: { type, anew, callback } });
}

function open({ opens, data, layer, press }: Way, arrived?: Arrived) {
  if (press) press();
  else if (opens) ViewMan.share().pushView(opens as 'MineView', data as undefined, arrived, layer);
}
