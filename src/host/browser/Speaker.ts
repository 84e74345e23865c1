import type { HostPlayback, HostSound } from '../host';

/**
 * Plays sounds. A browser keeps silent until the first touch, and the game is silent while it is hidden: music waits
 * until then, an effect of that time is dropped.
 */
export class Speaker {
  private readonly context = new AudioContext();

  constructor() {
    const wake = () => {
      if (this.context.state !== 'running' && !document.hidden) this.context.resume();
    };
    for (const type of ['pointerdown', 'pointerup', 'keydown']) document.addEventListener(type, wake, true);
    document.addEventListener('visibilitychange', () => {
      if (document.hidden) this.context.suspend();
      else wake();
    });
  }

  async sound(file: ArrayBuffer): Promise<HostSound> {
    const buffer = await this.context.decodeAudioData(file);
    return { play: (options) => this.play(buffer, options), dispose() {} };
  }

  private play(buffer: AudioBuffer, { loop, volume, onEnd }: Parameters<HostSound['play']>[0]): HostPlayback {
    const source = new AudioBufferSourceNode(this.context, { buffer, loop });
    const gain = new GainNode(this.context, { gain: volume });
    source.connect(gain).connect(this.context.destination);
    source.onended = () => onEnd?.();
    source.start();
    if (!loop && this.context.state !== 'running') source.stop();
    return {
      get volume() {
        return gain.gain.value;
      },
      set volume(value) {
        gain.gain.value = value;
      },
      stop: () => source.stop(),
    };
  }
}
