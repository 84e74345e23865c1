import { director } from '../engine';
import { features } from './features';
import { ViewMan } from './ViewMan';

/** Leads from the running scene to the first screen, and opens and closes the world on it. */
export class SceneSession {
  private static mInstance: SceneSession | undefined;
  static share() {
    SceneSession.mInstance ??= new SceneSession();
    return SceneSession.mInstance;
  }

  private opened = false;

  go() {
    ViewMan.share().translateView('LoginView');
  }

  sceneNode() {
    return director.scene;
  }

  openWorld() {
    const scene = this.sceneNode();
    const world = features.WorldScene?.();
    if (!scene || !world) return;
    world.open(scene);
    this.opened = true;
  }

  closeWorld() {
    if (this.opened) features.WorldScene?.().close();
    this.opened = false;
  }

  worldOpened() {
    return this.opened;
  }
}
