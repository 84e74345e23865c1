import { type PlainView, ViewMan } from '../core/views/ViewMan';
import { openTab } from '../home/enter';
import type { StageFight } from './StageFight';
import { StageFightLoader } from './StageFightLoader';

/** Leaves the home screen for a fight against monsters. */
export function enterFight(fight: StageFight) {
  showHome(false);
  fight.loader = new StageFightLoader();
  ViewMan.share().translateView('LoadingView', { loader: fight.loader, openView: 'FightView' });
}

/** Returns from a fight: to the `wanted` tab, or to where the fight began. */
export function leaveFight(wanted: PlainView | undefined, back: () => void) {
  showHome(true);
  if (wanted) openTab(wanted);
  else back();
}

function showHome(shown: boolean) {
  const home = ViewMan.share().activedView('HomeView');
  if (home) home.active = shown;
}
