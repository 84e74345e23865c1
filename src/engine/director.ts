import { stepActions } from './actions';
import type { Component } from './component';
import type { Node } from './node';

interface Timer {
  owner: Component;
  callback: (dt: number) => void;
  interval: number;
  repeat: number;
  left: number;
  passed: number;
}

/** The design that all screens are drawn for; a taller or wider window shows more, never less. */
export const DESIGN = { width: 1080, height: 1920 };

/** Holds the running scene and moves it on, frame by frame. */
class Director {
  scene: Node | null = null;
  /** What the window shows, in design units. */
  width = DESIGN.width;
  height = DESIGN.height;
  /** Screen pixels per design unit. */
  pixels = 1;
  /** Called at the end of each frame: the renderer, and whatever must be settled before it. */
  readonly beforeRender = new Set<() => void>();
  readonly onResize = new Set<() => void>();

  private readonly components = new Set<Component>();
  private timers: Timer[] = [];

  run(scene: Node | null) {
    const last = this.scene;
    this.scene = scene;
    last?.refresh();
    last?.destroy();
    scene?.refresh();
  }

  resize(width: number, height: number, pixels = 1) {
    Object.assign(this, { width, height, pixels });
    for (const callback of this.onResize) callback();
  }

  /** One frame: timers, then `start` and `update` of the components, then actions, then the picture. */
  step(dt: number) {
    this.stepTimers(dt);
    for (const component of [...this.components]) if (component.awake) component.tick(dt);
    stepActions(dt);
    for (const callback of this.beforeRender) callback();
  }

  join(component: Component) {
    if (component.start || component.update) this.components.add(component);
  }

  leave(component: Component) {
    this.components.delete(component);
  }

  schedule(timer: Timer) {
    this.timers.push(timer);
  }

  unschedule(owner: Component, callback?: Timer['callback']) {
    if (!this.timers.length) return;
    this.timers = this.timers.filter((timer) => timer.owner !== owner || (callback && timer.callback !== callback));
  }

  private stepTimers(dt: number) {
    for (const timer of [...this.timers]) {
      if (!timer.owner.awake || !this.timers.includes(timer)) continue;
      timer.left -= dt;
      timer.passed += dt;
      if (timer.left > 1e-9) continue;
      const { passed } = timer;
      timer.passed = 0;
      timer.left += timer.interval;
      if (timer.repeat-- <= 0) this.timers = this.timers.filter((other) => other !== timer);
      timer.callback(passed);
    }
  }
}

export const director = new Director();
