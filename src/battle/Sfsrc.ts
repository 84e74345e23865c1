/** A picture of "texture/icon". */
interface PictureSfx {
  picture: string;
}
/** A clip below "animationClip/". */
interface ClipSfx {
  clip: string;
  /** Seconds for one round. */
  seconds: number;
  times: number;
  scale: number;
  /** Goes by itself at its end; the others stay until their owner frees them. */
  goes: boolean;
  /** Rises from its place, where others lie around it. */
  rises?: true;
}
/** A text that its owner writes, in the font "font/…" or, without one, in plain type of the given size. */
interface TextSfx {
  font?: string;
  size: number;
}
export type SfxRow = PictureSfx | ClipSfx | TextSfx;

/** Every effect that is shown, by its id. */
export const Sfsrc: Readonly<Record<number, SfxRow>> = {
  /** Damage: critical, healed, plain. */
  26: { font: 'n1', size: 100 },
  27: { font: 'n2', size: 100 },
  28: { font: 'n3', size: 100 },
  /** What the mine brings. */
  29: { size: 64 },
  30: { picture: 'miss' },
  /** The cloud around a poisoned fighter. */
  31: { clip: 'poison', seconds: 1, times: 20, scale: 1.2, goes: false, rises: true },
  /** Damage by poison. */
  35: { font: 'n4', size: 100 },
  /** Life that is drawn from a blow. */
  37: { clip: 'suck', seconds: 0.53, times: 1, scale: 1, goes: true, rises: true },
  /** A blow that lands. */
  38: { clip: 'hit', seconds: 0.4, times: 1, scale: 2, goes: true },
  /** Something got better. */
  39: { clip: 'upgrade', seconds: 0.92, times: 1, scale: 2, goes: true },
  /** Damage to pets, and what a digger finds. */
  40: { font: 'font1', size: 100 },
};
