import { Component } from './component';
import type { SpriteFrame } from './frames';
import type { Node, Vec } from './node';

/** The bones, pictures and animations of one figure, as loaded. */
export declare class SkeletonSource {
  readonly name: string;
  readonly animations: readonly string[];
  /** A copy whose pictures can be replaced without touching any other figure. */
  copy(): SkeletonSource;
}

/** Shows a figure and plays its animations. */
export declare class Skeleton extends Component {
  source: SkeletonSource | null;
  /** Played in a loop as soon as there is a source. */
  defaultAnimation: string;
  timeScale: number;
  /** Both replace the one set before; `name` is the animation's. */
  onComplete: ((name: string, track: number) => void) | null;
  onEvent: ((event: string, animation: string, track: number) => void) | null;
  /** Runs each frame after the pose has been computed. */
  onPose: (() => void) | null;

  /** False when the figure has no such animation. */
  setAnimation(track: number, name: string, loop: boolean): boolean;
  addAnimation(track: number, name: string, loop: boolean): boolean;
  clearTrack(track: number): void;
  /** The name of what plays on a track. */
  playing(track: number): string | null;
  setMix(from: string, to: string, seconds: number): void;
  setToSetupPose(): void;
  setSlotsToSetupPose(): void;
  /** In the skeleton's own space, before the node's scale; null without such a bone. */
  bonePosition(name: string): Vec | null;
  /** Hangs a node on a slot, so that it moves with it. */
  hang(node: Node, slot: string): void;
  /** Adds the skins to what the figure wears, the later ones over the earlier. */
  wearSkins(...names: string[]): void;
  /** Shows another picture in a slot's attachment; null puts the first one back. */
  replacePicture(slot: string, attachment: string, frame: SpriteFrame | null): boolean;
}
