import type { HostPlayback, HostSound } from '../host';

/** Samples a second, as in the game's files. */
const RATE = 44_100;

/**
 * Plays sounds. Browsers play none before the first touch, and the game is silent while it is hidden. Music waits until
 * that is over; effects are dropped.
 */
export class Speaker {
  private opened: AudioContext | undefined;

  private get context() {
    return this.opened ?? this.open();
  }

  /** Opens the device's sound. That can take some tenths of a second, so it is best done while the player does not wait. */
  open() {
    if (this.opened) return this.opened;
    const context = new AudioContext();
    this.opened = context;
    const wake = () => {
      if (context.state !== 'running' && !document.hidden) context.resume();
    };
    for (const type of ['pointerdown', 'pointerup', 'keydown']) document.addEventListener(type, wake, true);
    document.addEventListener('visibilitychange', () => {
      if (document.hidden) context.suspend();
      else wake();
    });
    return context;
  }

  async sound(file: ArrayBuffer): Promise<HostSound> {
    const buffer = await new OfflineAudioContext(1, 1, RATE).decodeAudioData(file);
    return { play: (options) => this.play(buffer, options), dispose() {} };
  }

  private play(buffer: AudioBuffer, { loop, volume, from = 0, onEnd }: Parameters<HostSound['play']>[0]): HostPlayback {
    const { context } = this;
    const source = new AudioBufferSourceNode(context, { buffer, loop });
    const gain = new GainNode(context, { gain: volume });
    source.connect(gain).connect(context.destination);
    source.onended = () => onEnd?.();
    const began = context.currentTime - from;
    source.start(0, from);
    if (!loop && context.state !== 'running') source.stop();
    return {
      get volume() {
        return gain.gain.value;
      },
      set volume(value) {
        gain.gain.value = value;
      },
      get position() {
        return (context.currentTime - began) % buffer.duration;
      },
      stop: () => source.stop(),
    };
  }
}
