import { SceneSession } from '../core/app/SceneSession';
import { resetRooms } from '../core/room';
import { game } from '../core/views/game';
import { ViewMan } from '../core/views/ViewMan';
import { Network } from '../net/Network';
import { UserSystem } from '../net/UserSystem';

/** Ends all that belongs to the player, as soon as the platform agrees, and shows the login screen. */
export function logout() {
  UserSystem.share().logout(() => {
    Network.close();
    const views = ViewMan.share();
    // While what they lean on is still there: who is asked for after its end would begin anew, for nobody.
    views.clear();
    SceneSession.share().closeWorld();
    resetRooms();
    views.translateView('LoginView', true);
    views.clearGlobalEvent();
    views.responseEvent({ type: game.evts.EXIT_THE_GAME });
  });
}
