import { Button, fadeMusic, playEffect, playMusic, SoundClip, setVolumes } from '../../engine';
import { host } from '../../host/host';
import { service } from '../service';
import { type SoundName, SoundTable } from '../tables/SoundTable';
import { game } from '../views/game';
import { loadResource } from '../zorv/load';
import { randomInt } from '../zorv/random';
import { LocalDataSystem } from './LocalDataSystem';

/** A sound that is asked for again within so many milliseconds plays once. */
const AGAIN = 60;

/** Plays the game's sounds by name, as loud as the player wants them. */
export class AudioSystem {
  static readonly share = service(() => {
    const audio = new AudioSystem();
    game.audio = audio;
    return audio;
  });

  private music = LocalDataSystem.share().get('music_volume') ?? 1;
  private effects = LocalDataSystem.share().get('sound_volume') ?? 1;
  /** The music asked for last. Any other that finishes loading later is not played. */
  private wanted: SoundName | SoundClip | null = null;
  /** Sounds that began less than `AGAIN` milliseconds ago. */
  private readonly begun = new Set<SoundName | SoundClip>();

  private constructor() {
    setVolumes({ music: this.music, effects: this.effects });
    Button.play = (sound) => this.play(sound as SoundName);
  }

  /** Plays an effect; `volume` is its share of the player's effects volume. */
  play(sound: SoundName | SoundClip, loop = false, volume = 1) {
    if (this.begun.has(sound)) return;
    this.begun.add(sound);
    host.after(AGAIN, () => this.begun.delete(sound));
    this.load(sound, (clip) => playEffect(clip, loop, volume));
  }

  /** Plays in a loop in place of the music before. The home screen's music goes on where it stopped. */
  playMusic(sound: SoundName | SoundClip) {
    this.wanted = sound;
    this.load(sound, (clip) => {
      if (this.wanted === sound) playMusic(clip, sound === 'login');
    });
  }

  /** Ends the music softly, for a sound that is to be heard alone. */
  fadeMusic() {
    this.wanted = null;
    fadeMusic();
  }

  /** Loads sounds ahead, so that they start at once when they are needed. */
  loadAudio(...sounds: readonly SoundName[]) {
    for (const file of sounds.flatMap((name) => SoundTable[name])) loadResource(`sound/${file}`, 'sound');
  }

  private load(sound: SoundName | SoundClip, ready: (clip: SoundClip) => void) {
    if (sound instanceof SoundClip) return ready(sound);
    const files: string | readonly string[] | undefined = SoundTable[sound];
    if (!files) return;
    const file = typeof files === 'string' ? files : files[randomInt(0, 2)];
    loadResource(`sound/${file}`, 'sound', 1, (clip) => clip && ready(clip));
  }

  volumeByMusic() {
    return this.music;
  }
  setVolumeByMusic(volume: number) {
    if (volume === this.music) return;
    this.music = volume;
    setVolumes({ music: volume });
    LocalDataSystem.share().save('music_volume', volume);
  }

  volumeBySound() {
    return this.effects;
  }
  setVolumeBySound(volume: number) {
    if (volume === this.effects) return;
    this.effects = volume;
    setVolumes({ effects: volume });
    LocalDataSystem.share().save('sound_volume', volume);
  }

  // These do nothing: music plays until other music replaces it, and effects end by themselves.
  stop() {}
  stopAudio(_id?: number) {}
  setVolume(_id?: number, _volume?: number) {}
  stopByMusic() {}
  stopBySound() {}
}
