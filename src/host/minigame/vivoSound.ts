import type { Sound } from './MiniGame';

/** One of VIVO's players. Older versions have none of the last four. */
export interface VivoSound {
  src: string;
  loop: boolean;
  volume: number;
  readonly currentTime: number;
  play(): void;
  stop(): void;
  seek(seconds: number): void;
  onEnded(listener: () => void): void;
  startTime?: number;
  destroy?(): void;
  onError?(listener: () => void): void;
}

/** Gives VIVO's player the form of the other hosts' players. */
export class PlayerOnVivo implements Sound {
  startTime = 0;
  private ended = () => {};
  /** Counts the sounds: only the present one can end. */
  private turn = 0;

  constructor(private readonly player: VivoSound) {}

  get src() {
    return this.player.src;
  }
  set src(place) {
    this.player.src = place;
  }
  get loop() {
    return this.player.loop;
  }
  set loop(on) {
    this.player.loop = on;
  }
  get volume() {
    return this.player.volume;
  }
  set volume(value) {
    this.player.volume = value;
  }
  get currentTime() {
    return this.player.currentTime;
  }

  /** The listener is set after `play`, since the host ignores earlier ones. */
  play() {
    const turn = ++this.turn;
    this.player.play();
    if (this.startTime) this.player.seek(this.startTime);
    this.player.onEnded(() => turn === this.turn && this.ended());
  }
  stop() {
    this.turn++;
    this.player.stop();
  }
  destroy() {
    this.player.destroy?.();
  }
  onEnded(listener: () => void) {
    this.ended = listener;
  }
  onError(listener: () => void) {
    this.player.onError?.(listener);
  }
}
