import { backOut, type Ease, easeIn, easeInOut, easeOut } from '../actions';
import { Component } from '../component';
import type { SpriteFrame } from '../frames';
import { Sprite } from './Sprite';

type Easing = 'linear' | 'in' | 'out' | 'inOut' | 'back' | 'step';
type Value = number | boolean | SpriteFrame;

/** One property of one node over time. */
export interface Track {
  /** Dotted path from the animation's node; empty is the node itself. */
  node?: string;
  property:
    | 'x'
    | 'y'
    | 'scale'
    | 'scaleX'
    | 'scaleY'
    | 'rotation'
    | 'opacity'
    | 'width'
    | 'height'
    | 'active'
    | 'frame';
  /** [seconds, value, how it goes on from there]. */
  keys: readonly (readonly [number, Value, Easing?])[];
}

export interface Clip {
  seconds: number;
  tracks: readonly Track[];
  /** Methods of the components on the node, called on the way: [seconds, method, argument]. */
  calls?: readonly (readonly [number, string, unknown?])[];
  loop?: boolean;
  speed?: number;
}

export interface Play {
  /** How often; a clip that loops goes on for ever when this is left out. */
  repeat?: number;
  speed?: number;
  /** Once per play: true when it came to its end, false when it was stopped or replaced. */
  onEnd?: (finished: boolean) => void;
}

interface Playing {
  name: string;
  clip: Clip;
  set: ((seconds: number) => void)[];
  rounds: number;
  speed: number;
  time: number;
  onEnd: Play['onEnd'];
}

const EASES: Record<Exclude<Easing, 'step'>, Ease> = {
  linear: (t) => t,
  in: easeIn(),
  out: easeOut(),
  inOut: easeInOut,
  back: backOut,
};

/** Seconds after a call at which a clip that it has paused stops, so that the call is not repeated. */
const BEHIND = 1e-6;

/** Plays clips by name on the node and those below it. */
export class Animation extends Component {
  static override readonly copied = ['clips', 'first'];

  clips: Record<string, Clip> = {};
  /** Played when the node first wakes. */
  first = '';
  private plays: Playing[] = [];
  private paused = false;

  /** Replaces what plays; false without such a clip (then `onEnd` is called at once). */
  play(name: string, options: Play = {}): boolean {
    this.stop();
    return this.playOver(name, options);
  }

  /** Plays a clip beside those that play already. */
  playOver(name: string, options: Play = {}): boolean {
    const clip = this.clips[name];
    if (!clip || !this.valid) {
      options.onEnd?.(false);
      return false;
    }
    const playing: Playing = {
      name,
      clip,
      set: clip.tracks.flatMap((track) => this.bind(track) ?? []),
      rounds: options.repeat ?? (clip.loop ? Number.POSITIVE_INFINITY : 1),
      speed: (clip.speed ?? 1) * (options.speed ?? 1),
      time: 0,
      onEnd: options.onEnd,
    };
    this.paused = false;
    this.plays.push(playing);
    // The first picture must not wait for the next frame.
    for (const set of playing.set) set(0);
    return true;
  }

  /** Stops all clips, or only the one of that name. */
  stop(name?: string) {
    for (const playing of [...this.plays]) if (name === undefined || playing.name === name) this.finish(playing, false);
  }

  pause() {
    this.paused = true;
  }
  resume() {
    this.paused = false;
  }

  isPlaying(name?: string): boolean {
    return this.plays.some((playing) => name === undefined || playing.name === name);
  }

  override onLoad() {
    if (this.first && !this.plays.length) this.play(this.first);
  }

  override update(dt: number) {
    if (this.paused) return;
    for (const playing of [...this.plays]) if (this.plays.includes(playing)) this.step(playing, dt * playing.speed);
  }

  override onCleanup() {
    this.stop();
  }

  override end() {
    super.end();
    this.stop();
  }

  private step(playing: Playing, seconds: number) {
    const { clip, set } = playing;
    let left = seconds;
    for (;;) {
      const from = playing.time;
      const to = Math.min(clip.seconds, from + left);
      left -= to - from;
      const pausedAt = this.callOnTheWay(clip, from, to);
      if (!this.plays.includes(playing)) return;
      playing.time = pausedAt ?? to;
      if (playing.time < clip.seconds) break;
      playing.rounds--;
      if (playing.rounds <= 0 || clip.seconds <= 0) {
        for (const apply of set) apply(clip.seconds);
        return this.finish(playing, true);
      }
      playing.time = 0;
    }
    for (const apply of set) apply(playing.time);
  }

  private finish(playing: Playing, finished: boolean) {
    this.plays = this.plays.filter((other) => other !== playing);
    playing.onEnd?.(finished);
  }

  /** Calls the methods that are due. When one pauses the clip, it stops right there, however long the frame was. */
  private callOnTheWay({ calls = [], seconds }: Clip, from: number, to: number) {
    for (const [at, method, argument] of calls) {
      const due = at >= from && (at < to || (at === to && to === seconds));
      if (!due) continue;
      const owner = this.node.components.find((component) => typeof Reflect.get(component, method) === 'function');
      if (owner) Reflect.get(owner, method).call(owner, argument);
      else console.error(`"${this.node.name}" has no ${method} for its animation to call`);
      if (this.paused) return at + BEHIND;
    }
  }

  /** What sets a track's property for a moment of the clip. */
  private bind({ node: path = '', property, keys }: Track): ((seconds: number) => void) | null {
    const node = this.node.at(path);
    if (!node) {
      console.error(`"${this.node.name}" has no "${path}" to animate`);
      return null;
    }
    const target: object | null = property === 'frame' ? node.getComponent(Sprite) : node;
    return (seconds) => {
      if (target) Reflect.set(target, property, valueAt(keys, seconds));
    };
  }
}

function valueAt(keys: Track['keys'], seconds: number): Value | undefined {
  const next = keys.findIndex(([at]) => at > seconds);
  const key = keys[next < 0 ? keys.length - 1 : Math.max(0, next - 1)];
  const following = next > 0 ? keys[next] : undefined;
  if (!key || !following) return key?.[1];
  const [at, value, easing = 'linear'] = key;
  const [end, goal] = following;
  if (easing === 'step' || typeof value !== 'number' || typeof goal !== 'number') return value;
  return value + (goal - value) * EASES[easing]((seconds - at) / (end - at));
}
