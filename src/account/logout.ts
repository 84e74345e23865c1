import { SceneSession } from '../core/app/SceneSession';
import { resetRooms } from '../core/room';
import { game } from '../core/views/game';
import { ViewMan } from '../core/views/ViewMan';
import { Network } from '../net/Network';
import { UserSystem } from '../net/UserSystem';

/** Ends all that belongs to the player, and shows the login screen. */
function backToLogin(fromLogout?: true) {
  Network.close();
  const views = ViewMan.share();
  // Closed before the services end, since a screen that uses an ended service would start it again.
  views.clear();
  views.closeNetError();
  SceneSession.share().closeWorld();
  resetRooms();
  views.translateView('LoginView', fromLogout);
  views.clearGlobalEvent();
  views.responseEvent({ type: game.evts.EXIT_THE_GAME });
}

/** Logs out as soon as the platform agrees. */
export function logout() {
  UserSystem.share().logout(() => backToLogin(true));
}

/** The player has changed the account in the platform's own pages, and now logs in with that. */
export function changeAccount() {
  UserSystem.share().leave(backToLogin);
}
