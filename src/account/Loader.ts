import { LoaderBase, step, together, type Work } from '../core/loading/LoaderBase';
import { eachRoom, joinedRooms, LOGIN, worksAt } from '../core/room';
import { service } from '../core/service';
import { ViewMan } from '../core/views/ViewMan';
import { ZIndex } from '../core/views/ZIndex';
import { UserSystem } from '../net/UserSystem';
import { logout } from './logout';

/** Prepares the whole game after a login, and opens the home screen. */
export class Loader extends LoaderBase {
  static readonly share = service(() => new Loader());

  override tasksBy() {
    return LOGIN.map((stretch) => {
      const work = together(worksAt(stretch));
      return step(stretch === 'news' ? onlyOnce(work) : work);
    });
  }

  override loadFinish() {
    const views = ViewMan.share();
    UserSystem.share().hostUser()?.isEntered(true);
    const [unfinished] = joinedRooms().flatMap((room) => room.resumes?.() ?? []);
    if (unfinished) views.open({ view: unfinished, layer: ZIndex.Top, alone: true });
    else views.open({ view: 'HomeView', layer: ZIndex.HomeView, alone: true });
    eachRoom('entering the game', (room) => room.enter?.());
  }

  /** Back to the login screen. */
  override leave() {
    logout();
  }
}

/** Fails only once, so that news which the server refuses to tell does not keep the player out of the game. */
function onlyOnce(work: Work): Work {
  let failed = false;
  return (done, isAt) =>
    work((ok) => {
      done(ok || failed);
      failed = true;
    }, isAt);
}
