import { game } from '../core/views/game';
import { type PlainView, ViewMan } from '../core/views/ViewMan';
import { type Entrance, screenOf, wayTo, wayToTab } from '../guide/entrances';
import { LockSystem } from '../guide/LockSystem';
import type { HomeToggleType } from './HomeToggleType';

/** Runs once the player is there. */
type Arrived = () => void;

/** Goes the way that the player has tapped: past the lock, which may say what it waits for, and to the tab if it has one. */
export function goThrough(way: Entrance) {
  past(way, () => {
    if (way.tab !== undefined) toggle(way.tab);
    else open(way);
  });
}
export const enterTab = (tab: HomeToggleType) => goThrough(wayToTab(tab) ?? { tab, at: [] });

/**
 * Takes the player from any screen to where something is done. What stands on a tab closes all that lies above it; what is
 * reached from a tab's screen opens on top of that. False when it is not open yet.
 */
export function enter(view: PlainView, arrived?: Arrived) {
  const way: Entrance = wayTo(view) ?? { view, at: [] };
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

function past(way: Entrance, go: () => void) {
  if (!isOpen(way)) return false;
  go();
  return true;
}

/** Says what a way waits for when it is shut. */
export function isOpen({ view, lock }: Entrance) {
  const tell = (open: boolean, text: string) => open || game.toast?.show(text);
  return !lock || !view || LockSystem.share().checkOpenView(view, tell);
}

/** The tab on whose screen all ways to a screen begin, unless that is open. */
function tabBelow({ at }: Entrance) {
  const [base, ...others] = new Set(at.map((place) => wayTo(screenOf(place))));
  return base?.tab !== undefined && !others.length && !ViewMan.share().activedView(base.view!) ? base : undefined;
}

function toggle(type: HomeToggleType, anew = false, callback?: Arrived) {
  ViewMan.share().responseEvent({ type: game.evts.HOME_VIEW_TOGGLE, data: { type, anew, callback } });
}

function open(way: Entrance, arrived?: Arrived) {
  if (way.press) way.press();
  else if (way.view) ViewMan.share().open({ ...way, opened: arrived });
}
