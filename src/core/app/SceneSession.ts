import { director } from '../../engine';
import { ViewMan } from '../views/ViewMan';
import { WorldScene } from './WorldScene';

/** Leads from the running scene to the first screen, and opens and closes the world on it. */
export class SceneSession {
  private static mInstance: SceneSession | undefined;
  static share() {
    SceneSession.mInstance ??= new SceneSession();
    return SceneSession.mInstance;
  }

  private world: WorldScene | null = null;

  go() {
    ViewMan.share().translateView('LoginView');
  }

  /** Logic scenes hang their roots on it. */
  sceneNode() {
    return director.scene;
  }

  /** `clock` is the game's. */
  openWorld(clock?: () => number) {
    this.world = WorldScene.share();
    this.world.open(clock);
  }

  closeWorld() {
    this.world?.close();
    this.world = null;
  }

  worldOpened() {
    return !!this.world;
  }
}
