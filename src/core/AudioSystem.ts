import type { SoundClip } from '../engine';

/** Plays the game's sounds by name. */
export declare class AudioSystem {
  static share(): AudioSystem;
  play(sound: string | SoundClip, loop?: boolean, volume?: number): void;
  playMusic(sound: string | SoundClip): void;
}
