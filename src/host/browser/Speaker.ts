import type { HostPlayback, HostSound } from '../host';

/** Samples a second, as in the game's files. */
const RATE = 44_100;

declare global {
  interface Window {
    webkitAudioContext: typeof AudioContext;
    webkitOfflineAudioContext: typeof OfflineAudioContext;
  }
}

/**
 * Plays sounds. Browsers play none before the first touch, and the game is silent while it is hidden. Music waits until
 * that is over; effects are dropped. All is called as iPhones know it, which had older names before iOS 14.5.
 */
export class Speaker {
  private opened: AudioContext | undefined;

  private get context() {
    return this.opened ?? this.open();
  }

  /** Opens the device's sound. That can take some tenths of a second, so it is best done while the player does not wait. */
  open() {
    if (this.opened) return this.opened;
    const context = new (window.AudioContext ?? window.webkitAudioContext)();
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
    const Decoder = window.OfflineAudioContext ?? window.webkitOfflineAudioContext;
    const buffer = await new Promise<AudioBuffer>((resolve, reject) => {
      new Decoder(1, 1, RATE).decodeAudioData(file, resolve, reject)?.catch(reject);
    });
    return { play: (options) => this.play(buffer, options), dispose() {} };
  }

  private play(buffer: AudioBuffer, { loop, volume, from = 0, onEnd }: Parameters<HostSound['play']>[0]): HostPlayback {
    const { context } = this;
    const source = Object.assign(context.createBufferSource(), { buffer, loop });
    const gain = context.createGain();
    gain.gain.value = volume;
    source.connect(gain);
    gain.connect(context.destination);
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
