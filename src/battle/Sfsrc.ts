/** An effect that is a picture of "texture/icon". */
interface PictureSfx {
  picture: string;
}
/** An effect that plays a clip from "animationClip/". */
interface ClipSfx {
  clip: string;
  /** Seconds for playing the clip once. */
  seconds: number;
  times: number;
  scale: number;
  /** Whether it ends with its clip. If not, it stays until its owner frees it. */
  goes: boolean;
  /** Whether the clip stands above its place, and not around it. */
  rises?: true;
}
/** An effect that is a text of its owner. Without a `font` from "font/" it is in the usual one. */
interface TextSfx {
  font?: string;
  size: number;
}
export type SfxRow = PictureSfx | ClipSfx | TextSfx;

/** All effects, by their ids. */
export const Sfsrc: Readonly<Record<number, SfxRow>> = {
  /** Numbers of critical damage, of healing, and of plain damage. */
  26: { font: 'n1', size: 100 },
  27: { font: 'n2', size: 100 },
  28: { font: 'n3', size: 100 },
  /** Words over fighters, and the income of the mine. */
  29: { size: 64 },
  30: { picture: 'miss' },
  /** The cloud around a poisoned fighter. */
  31: { clip: 'poison', seconds: 1, times: 20, scale: 1.2, goes: false, rises: true },
  /** Numbers of damage by poison. */
  35: { font: 'n4', size: 100 },
  /** Health that the vampire talent gains from a blow. */
  37: { clip: 'suck', seconds: 0.53, times: 1, scale: 1, goes: true, rises: true },
  /** A blow that lands. */
  38: { clip: 'hit', seconds: 0.4, times: 1, scale: 2, goes: true },
  /** An upgrade of any kind. */
  39: { clip: 'upgrade', seconds: 0.92, times: 1, scale: 2, goes: true },
  /** Numbers of damage to pets, and of the finds of a digger. */
  40: { font: 'font1', size: 100 },
};
