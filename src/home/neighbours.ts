import type { Ticking } from '../core/features';
import type { TouchEvent } from '../engine';

/** What the home scene takes from other features. It does without what is not there. */
export interface Neighbours {
  CharactarSystem: {
    loadSceneCharactar(): void;
    /** True when the finger has met a hero. */
    checkClick(touch: TouchEvent): boolean;
    moveMainCharactar(angle: number): void;
    destroy(): void;
  };
  SpineCreator: { destroy(): void };
  FriendSystem: Ticking;
}

/** Features enter their services when they join: `neighbours.FriendSystem = () => FriendSystem.share()`. */
export const neighbours: { [Name in keyof Neighbours]?: () => Neighbours[Name] } = {};
