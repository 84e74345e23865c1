import { host } from '../../host/host';
import { attempt } from '../attempt';
import { type Features, features, type Ticking } from '../features';
import { game } from '../views/game';
import type { Stage } from './LogicScene';

/** Milliseconds between two ticks, and what each stands for, however long it really took. */
const TICK = 50;

/** Who ticks before the logic scene, and who after it. */
const BEFORE = ['Travel', 'AdventureSystem', 'PetMan', 'ActivitySystem'] as const;
const AFTER = ['ScrollMapMan'] as const;

/** With a delay it runs once; without one at every tick, until it returns true. */
type TimerCallback = (now: number, dt: number) => unknown;
interface Timer {
  callback: TimerCallback;
  /** Milliseconds of ticks still to wait. */
  delay: number | null;
}

/** The running game after a login: it ticks for everything that counts time, and has one logic scene on stage. */
export class WorldScene {
  private static mInstance: WorldScene | undefined;
  static share() {
    WorldScene.mInstance ??= new WorldScene();
    return WorldScene.mInstance;
  }

  mLogicScene: Stage | null = null;
  private mTimerCallbacks: Timer[] = [];
  private before: Ticking[] = [];
  private after: Ticking[] = [];
  private danmaku: Features['DanmakuChat'] | undefined;
  private stop: (() => void) | null = null;

  open() {
    const share = (name: (typeof BEFORE | typeof AFTER)[number]) => features[name]?.() ?? [];
    this.before = BEFORE.flatMap(share);
    this.after = AFTER.flatMap(share);
    this.danmaku = features.DanmakuChat?.();
    this.stop?.();
    this.stop = host.every(TICK, () => this.update());
  }

  close() {
    this.mTimerCallbacks = [];
    game.toast?.close();
    this.stop?.();
    this.stop = null;
    this.mLogicScene?.destroy();
    this.mLogicScene = null;
    this.danmaku?.destroy();
    this.danmaku = undefined;
  }

  /** Puts another scene on stage. */
  activeScene(scene: Stage | null) {
    this.disactiveScene();
    this.mLogicScene = scene;
    scene?.active();
  }

  disactiveScene() {
    this.mLogicScene?.disactive();
    this.mLogicScene = null;
  }

  /** Time stands still while nothing is on stage. */
  private update() {
    if (!this.mLogicScene) return;
    const now = features.Network?.().time() ?? host.now();
    const tick = (service: Ticking | null) => attempt('a tick', () => service?.update(now, TICK));
    this.before.forEach(tick);
    tick(this.mLogicScene);
    this.after.forEach(tick);
    this.runTimers(now);
  }

  private runTimers(now: number) {
    for (const timer of [...this.mTimerCallbacks]) {
      if (!this.mTimerCallbacks.includes(timer)) continue;
      if (timer.delay !== null) {
        timer.delay -= TICK;
        if (timer.delay > 0) continue;
      }
      const done = attempt('a timer', () => timer.callback(now, TICK));
      if (done || timer.delay !== null) this.mTimerCallbacks = this.mTimerCallbacks.filter((other) => other !== timer);
    }
  }

  /** `delay` in milliseconds; without one the callback runs at every tick until it returns true. */
  addTimerCallback(callback: TimerCallback, delay: number | null = null) {
    this.mTimerCallbacks.push({ callback, delay });
  }
  removeTimerCallback(callback: TimerCallback) {
    const index = this.mTimerCallbacks.findIndex((timer) => timer.callback === callback);
    if (index >= 0) this.mTimerCallbacks.splice(index, 1);
  }
}
