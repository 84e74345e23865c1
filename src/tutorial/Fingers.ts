import { director, type Node, type TouchEvent } from '../engine';

/** Hears of every finger in the scene, whoever it is meant for. */
export class Fingers {
  /** Seconds since the last one was lifted. */
  rested = 0;
  private isDown = false;

  constructor(private readonly touched: (target: Node) => void) {}

  watch() {
    director.scene?.on('touchstart', this.onStart, this, true);
    for (const end of ['touchend', 'touchcancel'] as const) director.scene?.on(end, this.onEnd, this, true);
  }
  leave() {
    director.scene?.offOwner(this);
  }

  update(dt: number) {
    if (!this.isDown) this.rested += dt;
  }

  private onStart({ target }: TouchEvent) {
    this.touched(target);
    this.isDown = true;
    this.rested = 0;
  }
  private onEnd() {
    this.isDown = false;
    this.rested = 0;
  }
}
