/** A sound file ready to play. */
export declare class SoundClip {
  readonly path: string;
}
/** One looping music track at a time; the next replaces it. */
export declare function playMusic(clip: SoundClip): void;
export declare function stopMusic(): void;
/** Effects overlap. */
export declare function playEffect(clip: SoundClip, loop?: boolean, volume?: number): void;
/** 0 to 1, at once also for what is playing. */
export declare function setVolumes(volumes: { music?: number; effects?: number }): void;
