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

/** Music fades in so many steps, with so many milliseconds between them. */
const STEPS = 5;
const STEP = 50;

const volumes = { music: 1, effects: 1 };
/** The music that plays now, and its share of the music's volume. */
let music: { clip: SoundClip; playback: HostPlayback; share: number } | null = null;
/** The second at which each music was stopped, by its path. */
const left = new Map<string, number>();
/** The effects that play now, each with its share of the effects' volume. */
const effects = new Map<HostPlayback, number>();

/** One looping music track at a time; the next replaces it. With `goesOn` it begins where it was left. */
export function playMusic(clip: SoundClip, goesOn = false) {
  if (music?.clip === clip && music.share === 1) return;
  stopMusic();
  const playback = start(clip, { loop: true, volume: volumes.music, from: (goesOn && left.get(clip.path)) || 0 });
  music = { clip, playback, share: 1 };
}

function stopMusic() {
  if (!music) return;
  const { clip, playback } = music;
  left.set(clip.path, playback.position);
  playback.stop();
  music = null;
}

/** Fades the music out. */
export function fadeMusic() {
  const fading = music;
  if (!fading) return;
  const fade = () => {
    if (music !== fading) return;
    fading.share -= 1 / STEPS;
    if (fading.share < 0.01) return stopMusic();
    fading.playback.volume = fading.share * volumes.music;
    host.after(STEP, fade);
  };
  fade();
}

/** Effects overlap. `volume` is a share of the effects' volume. */
export function playEffect(clip: SoundClip, loop = false, volume = 1) {
  const onEnd = () => effects.delete(playback);
  const playback = start(clip, { loop, volume: volume * volumes.effects, onEnd });
  effects.set(playback, volume);
}

/** 0 to 1, at once also for what is playing. */
export function setVolumes(changed: { music?: number; effects?: number }) {
  Object.assign(volumes, changed);
  if (music) music.playback.volume = music.share * volumes.music;
  for (const [playback, volume] of effects) playback.volume = volume * volumes.effects;
}

/** The clip stays in memory for as long as it sounds. */
function start(clip: SoundClip, options: Parameters<HostSound['play']>[0]): HostPlayback {
  const release = holdAsset('sound', clip.path);
  return clip.sound.play({
    ...options,
    onEnd() {
      release();
      options.onEnd?.();
    },
  });
}
