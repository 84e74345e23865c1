import { game } from '../core/views/game';
import { type PlainView, ViewMan } from '../core/views/ViewMan';
import { type Entrance, screenOf, wayTo, wayToTab } from '../guide/entrances';
import { LockSystem } from '../guide/LockSystem';
import type { HomeToggleType } from './HomeToggleType';

/** Runs once the player is there. */
type Arrived = () => void;

/**
 * Goes the way that the player has tapped: past the lock, which may say what it waits for, and to the tab if it has one.
 * False when it is not open yet.
 */
export function goThrough(way: Entrance) {
  if (!isOpen(way)) return false;
  if (way.tab !== undefined) toggle(way.tab);
  else open(way);
  return true;
}
export const enterTab = (tab: HomeToggleType) => goThrough(wayToTab(tab) ?? { tab, at: [] });

/** Takes the player from any screen to where something is done, past its lock. False when it is not open yet. */
export function enter(view: PlainView, arrived?: Arrived) {
  const lets = isOpen(wayOf(view));
  if (lets) visit(view, arrived);
  return lets;
}

/**
 * The same for who is let in whatever his level. What is reached from a tab's screen opens on top of that; a tab that is
 * open already stays as it is.
 */
export function visit(view: PlainView, arrived?: Arrived) {
  const way = wayOf(view);
  const base = tabBelow(way);
  if (way.tab !== undefined) toggle(way.tab, arrived);
  else if (base) toggle(base.tab!, () => open(way, arrived));
  else open(way, arrived);
}

/** False when the screen stands on no tab of the home screen. */
export function openTab(view: string) {
  const way = wayTo(view);
  if (way?.tab === undefined) return false;
  goThrough(way);
  return true;
}

const wayOf = (view: PlainView): Entrance => wayTo(view) ?? { view, at: [] };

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

function toggle(type: HomeToggleType, callback?: Arrived) {
  ViewMan.share().responseEvent({ type: game.evts.HOME_VIEW_TOGGLE, data: { type, callback } });
}

function open(way: Entrance, arrived?: Arrived) {
  if (way.press) way.press();
  else if (way.view) ViewMan.share().open({ ...way, opened: arrived });
}
