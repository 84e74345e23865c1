import { game } from '../core/views/game';
import { ViewMan } from '../core/views/ViewMan';
import { ifUnlocked } from '../guide/ifUnlocked';
import { HomeToggleType } from './HomeToggleType';

/** Leads to the tab of the home screen on which a screen stands; false when it stands on none. */
export function openTab(view: string) {
  const toggle = (type: HomeToggleType) =>
    ViewMan.share().responseEvent({ type: game.evts.HOME_VIEW_TOGGLE, data: { type } });
  if (view === 'PetsView') toggle(HomeToggleType.Home);
  else if (view === 'AdventureView') ifUnlocked(view, () => toggle(HomeToggleType.Adventure));
  else return false;
  return true;
}
