import { Button, playEffect, playMusic, SoundClip, setVolumes } from '../../engine';
import { service } from '../service';
import { SoundTable } from '../tables/SoundTable';
import { game } from '../views/game';
import { loadResource, randomInt } from '../zorv';
import { LocalDataSystem } from './LocalDataSystem';

/** Plays the game's sounds by name, as loud as the player wants them. */
export class AudioSystem {
  static readonly share = service(() => {
    const audio = new AudioSystem();
    game.audio = audio;
    return audio;
  });

  private music = LocalDataSystem.share().get('music_volume') ?? 1;
  private effects = LocalDataSystem.share().get('sound_volume') ?? 1;
  /** The last music asked for. One that arrives after it is not played any more. */
  private wanted: string | SoundClip = '';

  private constructor() {
    setVolumes({ music: this.music, effects: this.effects });
    Button.play = (sound) => this.play(sound);
  }

  /** Plays an effect; `volume` is its share of the player's effects volume. */
  play(sound: string | SoundClip, loop = false, volume = 1) {
    this.load(sound, (clip) => playEffect(clip, loop, volume));
  }

  /** Plays in a loop in place of the music before. */
  playMusic(sound: string | SoundClip) {
    this.wanted = sound;
    this.load(sound, (clip) => {
      if (this.wanted === sound) playMusic(clip);
    });
  }

  /** Loads a sound ahead, so that it starts at once when it is needed. */
  loadAudio(name: string) {
    this.load(name, () => {});
  }

  private load(sound: string | SoundClip, ready: (clip: SoundClip) => void) {
    if (sound instanceof SoundClip) return ready(sound);
    const files = SoundTable[sound];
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

  // Music goes on from screen to screen until other music replaces it, and effects end by themselves.
  stop() {}
  stopAudio(_id?: number) {}
  setVolume(_id?: number, _volume?: number) {}
  stopByMusic() {}
  stopBySound() {}
}
