import { host } from '../../host/host';
import { SceneSession } from '../app/SceneSession';
import { features } from '../features';
import { LOGIN_ORDER, type LoginStep, loginSteps } from '../loginSteps';
import { ViewMan } from '../views/ViewMan';
import { ZIndex } from '../views/ZIndex';
import { LoaderBase, step, together, type Work } from './LoaderBase';

/** From here on the player could do without a step. */
const DISPENSABLE = LOGIN_ORDER.findIndex(([name]) => name === 'travel');

/** Prepares the whole game after a login, and opens the home screen. */
export class Loader extends LoaderBase {
  private static mInstance: Loader | undefined;
  static share() {
    Loader.mInstance ??= new Loader();
    return Loader.mInstance;
  }

  /** An unfinished raid was found: the player goes on with it first. */
  mRestore = false;

  override tasksBy() {
    const left: LoginStep[] = [];
    if (SceneSession.share().worldOpened()) left.push('world');
    if (host.facts.native) left.push('likelyScreens');
    return LOGIN_ORDER.flatMap((names, index) => {
      const works = names.filter((name) => !left.includes(name)).map((name) => loginSteps[name] ?? nothing);
      if (!works.length) return [];
      return step(index < DISPENSABLE ? together(works) : onlyOnce(together(works)));
    });
  }

  override loadFinish() {
    const views = ViewMan.share();
    if (this.mRestore) views.translateView('SlingshotFightView', undefined, undefined, undefined, ZIndex.Top);
    else if (this.openView) views.translateView(this.openView);
    else views.translateView('HomeView', undefined, undefined, undefined, ZIndex.HomeView);
    this.mRestore = false;
    features.LockSystem?.().init();
    features.Badge?.().init();
    this.openGuide();
  }

  /** Back to the login screen. */
  override leave() {
    features.Account?.().logout();
  }
}

const nothing: Work = (done) => done();

/** Fails only once, so that news which the server refuses to tell does not keep the player out of the game. */
function onlyOnce(work: Work): Work {
  let failed = false;
  return (done) =>
    work((ok) => {
      done(ok || failed);
      failed = true;
    });
}

declare module '../views/ViewMan' {
  interface Views {
    SlingshotFightView: undefined;
  }
}
