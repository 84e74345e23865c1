import type { Node, Prefab } from '../../engine';
import { loadPrefab } from '../zorv';

/** Hears every tick of the world: `now` is the game clock, `dt` the milliseconds that a tick stands for. */
export interface Ticking {
  update(now: number, dt: number): void;
}

/** What the world can have on stage: the home scene or a fight. */
export interface Stage extends Ticking {
  active(): void;
  disactive(): void;
  destroy(): void;
}

/** A stage that comes from a layout. */
export abstract class LogicScene implements Stage {
  protected mRoot: Node | null = null;
  protected mUpdater: Ticking | null = null;
  protected abstract readonly mRootName: string;
  private wanted = false;

  active() {}
  disactive() {}
  destroy() {
    this.wanted = false;
  }

  root() {
    return this.mRoot;
  }

  /** `done` hears whether the layout has loaded. A scene that was destroyed meanwhile is not built. */
  init(done: (ok: boolean) => void) {
    this.wanted = true;
    loadPrefab(`widget/${this.mRootName}`, 3, (prefab) => {
      if (prefab && this.wanted) this.onLoaded(prefab);
      done(!!prefab);
    });
  }

  protected abstract onLoaded(prefab: Prefab): void;

  /** What ticks with the scene, as a duel that is fought on it. */
  setUpdater(updater: Ticking | null) {
    this.mUpdater = updater;
  }

  update(now: number, dt: number) {
    this.mUpdater?.update(now, dt);
  }
}
