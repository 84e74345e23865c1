import type { Skeleton } from '../engine';

/** Plays a figure's animations: the engine's `Skeleton`, or a `Timeline` when it is not drawn. */
export type Animator = Pick<
  Skeleton,
  | 'timeScale'
  | 'onEvent'
  | 'onComplete'
  | 'setAnimation'
  | 'addAnimation'
  | 'clearTrack'
  | 'playing'
  | 'reset'
  | 'bonePosition'
  | 'update'
>;

interface Timing {
  seconds: number;
  /** In the order of their times. */
  events: readonly { time: number; name: string }[];
}

/** The length and the events of each animation of a figure. */
export type Timings = ReadonlyMap<string, Timing>;

export interface FigureFile {
  animations: Record<string, { events?: { time?: number; name: string }[] }>;
}

const known = new WeakMap<object, Timings>();

/** Reads the times from a figure's file ("spines/men.json"), once for all figures that use it. */
export function timingsOf(file: FigureFile): Timings {
  const timings = known.get(file) ?? readTimings(file);
  known.set(file, timings);
  return timings;
}

/** In the skeleton's own precision. */
function readTimings({ animations }: FigureFile): Timings {
  return new Map(
    Object.entries(animations).map(([name, animation]) => {
      const events = (animation.events ?? []).map((event) => ({
        time: Math.fround(event.time ?? 0),
        name: event.name,
      }));
      return [name, { seconds: Math.fround(lastTime(animation)), events }];
    }),
  );
}

/** An animation ends with the last key of whatever it moves. */
function lastTime(keys: unknown): number {
  if (!keys || typeof keys !== 'object') return 0;
  const own = 'time' in keys ? Number(keys.time) : 0;
  return Object.values(keys).reduce((last, inner) => Math.max(last, lastTime(inner)), own);
}

/** One animation on a track. */
interface Entry {
  timing: Timing;
  name: string;
  loop: boolean;
  /** Seconds played, and those for which events have been told; -1 before the first. */
  time: number;
  told: number;
  next: Entry | null;
  /** When `next` takes over, in seconds played. */
  until: number;
}

/** Plays a figure's animations without drawing them, with the same events as its skeleton at the same steps. */
export class Timeline implements Animator {
  timeScale = 1;
  onEvent: Animator['onEvent'] = null;
  onComplete: Animator['onComplete'] = null;

  private readonly tracks: (Entry | null)[] = [];

  constructor(private readonly timings: Timings) {}

  setAnimation(track: number, name: string, loop: boolean) {
    const entry = this.entry(name, loop);
    if (entry) this.tracks[track] = entry;
    return !!entry;
  }

  addAnimation(track: number, name: string, loop: boolean) {
    const entry = this.entry(name, loop);
    if (!entry) return false;
    let last = this.tracks[track];
    while (last?.next) last = last.next;
    if (last) {
      last.next = entry;
      last.until = endOfRound(last);
    } else this.tracks[track] = entry;
    return true;
  }

  clearTrack(track: number) {
    this.tracks[track] = null;
  }

  playing(track: number) {
    return this.tracks[track]?.name ?? null;
  }

  bonePosition() {
    return null;
  }

  reset() {
    this.tracks.length = 0;
  }

  update(dt: number) {
    const { tracks } = this;
    for (let track = 0; track < tracks.length; track++) this.move(track, dt * this.timeScale);
    for (let track = 0; track < tracks.length; track++) this.tell(track);
  }

  private entry(name: string, loop: boolean): Entry | null {
    const timing = this.timings.get(name);
    return timing ? { timing, name, loop, time: 0, told: -1, next: null, until: 0 } : null;
  }

  private move(track: number, step: number) {
    const entry = this.tracks[track];
    if (!entry) return;
    const { next, told, until } = entry;
    if (next && told >= until) {
      next.time = told - until + step;
      this.tracks[track] = next;
    } else entry.time += step;
  }

  /** Tells the events between the last step and this one. */
  private tell(track: number) {
    const entry = this.tracks[track];
    // An animation that a listener has just begun is told of in the next step.
    if (!entry?.time) return;
    const { name, loop, time, told } = entry;
    const { seconds } = entry.timing;
    entry.told = time;
    const round = loop && told > 0 ? told - (told % seconds) : 0;
    const ends = told - round < seconds && time - round >= seconds;
    this.tellEvents(track, entry, told - round, time - round);
    if (!ends) return;
    if (this.tracks[track] === entry) this.onComplete?.(name, track);
    if (loop) this.tellEvents(track, entry, -1, time % seconds);
  }

  /** Tells the events of an animation, until a listener replaces it. */
  private tellEvents(track: number, entry: Entry, after: number, until: number) {
    for (const { time, name } of entry.timing.events) {
      if (time <= after || time > until) continue;
      if (this.tracks[track] === entry) this.onEvent?.(name, entry.name, track);
    }
  }
}

/** The end of an entry's present round, in seconds played. */
function endOfRound({ loop, timing: { seconds }, time }: Entry) {
  if (loop) return seconds * (1 + Math.floor(time / seconds));
  return Math.max(seconds, time);
}
