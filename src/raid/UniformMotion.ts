/** Gets the distance from the start, the speed, and whether the motion has ended. */
type MotionListener = (distance: number, speed: number, done: boolean) => void;

/** A motion on a straight line with an even acceleration. It can be started anew once it has ended. */
export class UniformMotion {
  private first = 0;
  private speed = 0;
  private acceleration = 0;
  private duration = 0;
  private passed = 0;
  private listener: MotionListener | null = null;
  private active = false;

  get activeState() {
    return this.active;
  }

  /** Does nothing while it runs. */
  start(speed: number, acceleration: number, duration: number, listener: MotionListener) {
    if (this.active) return;
    Object.assign(this, { first: speed, speed, acceleration, duration, passed: 0, listener, active: true });
  }

  stop() {
    this.active = false;
    this.listener = null;
  }

  /** Tells the distance at the beginning of this step, not at its end. */
  update(dt: number) {
    const { listener, passed, first, acceleration } = this;
    if (!this.active || !listener) return;
    const distance = first * passed + (acceleration * passed ** 2) / 2;
    this.speed += acceleration * dt;
    this.passed += dt;
    const done = this.passed >= this.duration;
    if (done) this.stop();
    listener(distance, this.speed, done);
  }
}
