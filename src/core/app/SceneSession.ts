import { director } from '../../engine';
import { service } from '../service';
import { ViewMan } from '../views/ViewMan';
import { WorldScene } from './WorldScene';

/** Leads from the running scene to the first screen, and opens and closes the world on it. */
export class SceneSession {
  static readonly share = service(() => new SceneSession());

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
