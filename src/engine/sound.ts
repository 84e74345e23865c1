import { type HostPlayback, type HostSound, host } from '../host/host';
import { holdAsset, readAssets } from './assets';

/** A sound file ready to play. */
export class SoundClip {
  constructor(
    readonly path: string,
    readonly sound: HostSound,
  ) {}
}

readAssets('sound', {
  read: async (path) => new SoundClip(path, await host.resources.sound(`${path}.mp3`)),
  dispose: (clip) => clip.sound.dispose(),
});

const volumes = { music: 1, effects: 1 };
let music: HostPlayback | null = null;
/** What sounds now, with its own share of the effects' volume. */
const effects = new Map<HostPlayback, number>();

/** One looping music track at a time; the next replaces it. */
export function playMusic(clip: SoundClip) {
  stopMusic();
  music = start(clip, true, volumes.music);
}

export function stopMusic() {
  music?.stop();
  music = null;
}

/** Effects overlap. `volume` is a share of the effects' volume. */
export function playEffect(clip: SoundClip, loop = false, volume = 1) {
  const playback = start(clip, loop, volume * volumes.effects, () => effects.delete(playback));
  effects.set(playback, volume);
}

/** 0 to 1, at once also for what is playing. */
export function setVolumes(changed: { music?: number; effects?: number }) {
  Object.assign(volumes, changed);
  if (music) music.volume = volumes.music;
  for (const [playback, volume] of effects) playback.volume = volume * volumes.effects;
}

/** The clip stays in memory for as long as it sounds. */
function start(clip: SoundClip, loop: boolean, volume: number, ended?: () => void): HostPlayback {
  const release = holdAsset('sound', clip.path);
  return clip.sound.play({
    loop,
    volume,
    onEnd() {
      release();
      ended?.();
    },
  });
}
