import type { HostPlayback, HostSound } from '../host';

/** Of the game's files, in samples a second. */
const RATE = 44_100;

/**
 * Plays sounds. A browser keeps silent until the first touch, and the game is silent while it is hidden: music waits
 * until then, an effect of that time is dropped.
 */
export class Speaker {
  private opened: AudioContext | undefined;

  private get context() {
    return this.opened ?? this.open();
  }

  /** It can hold up a phone for some tenths of a second, so that should be done while nobody waits. */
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
