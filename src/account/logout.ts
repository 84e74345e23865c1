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
  // While what they lean on is still there: who is asked for after its end would begin anew, for nobody.
  views.clear();
  views.closeNetError();
  SceneSession.share().closeWorld();
  resetRooms();
  views.translateView('LoginView', fromLogout);
  views.clearGlobalEvent();
  views.responseEvent({ type: game.evts.EXIT_THE_GAME });
}

/** As soon as the platform agrees. */
export function logout() {
  UserSystem.share().logout(() => backToLogin(true));
}

/** The player has gone on to another account in the platform's own pages: the login screen asks for that one. */
export function changeAccount() {
  UserSystem.share().leave(backToLogin);
}
