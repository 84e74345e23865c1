import { host } from '../../host/host';
import { easing } from './easing';
import type { Node } from './Node';

/** Numbers of a node, by their names. */
type Values = Readonly<Record<string, number>>;

interface ClipOptions {
  /** Milliseconds. */
  duration?: number;
  /** How many times; -1 for ever. */
  loop?: number;
  callback?(): void;
  /** The node stays as it is at the end. */
  forwards?: boolean;
  easeType?: string;
}

/** Changes numbers of a node over time, from their present values to the given ones. */
export class AnimationClip {
  private target: Node | null = null;
  private from: Values = {};
  private startedAt: number | null = null;
  private cycles = 0;
  private callback: ClipOptions['callback'];

  constructor(
    private to: Values,
    private readonly options: ClipOptions = {},
  ) {
    this.callback = options.callback;
  }

  attach(target: Node) {
    this.target = target;
    this.setClipValue(this.to);
  }

  /** Sets new end values; the clip begins with the node's present ones. */
  setClipValue(values: Values) {
    this.to = values;
    this.from = Object.fromEntries(Object.keys(values).map((name) => [name, Reflect.get(this.target!, name)]));
  }

  setCallback(callback: () => void) {
    this.callback = callback;
  }

  start() {
    this.stop();
    this.cycles = 0;
    this.startedAt = host.now();
  }

  stop() {
    if (this.startedAt === null) return;
    this.startedAt = null;
    if (!this.options.forwards) this.show((name) => this.from[name]!);
  }

  update(time: number) {
    if (this.startedAt === null) return;
    const { duration = 1000, loop = 1, easeType } = this.options;
    const elapsed = time - this.startedAt;
    if (elapsed < duration) {
      const way = easing(easeType)(elapsed / duration);
      this.show((name) => this.from[name]! + (this.to[name]! - this.from[name]!) * way);
      return;
    }
    this.show((name) => this.to[name]!);
    this.cycles++;
    if (loop === -1 || this.cycles < loop) {
      this.startedAt = time;
      return;
    }
    this.stop();
    this.callback?.();
  }

  private show(numberOf: (name: string) => number) {
    const values = Object.fromEntries(Object.keys(this.to).map((name) => [name, numberOf(name)]));
    const { x, y, ...others } = values;
    this.target?.setPosition(x, y);
    Object.assign(this.target!, others);
  }
}
