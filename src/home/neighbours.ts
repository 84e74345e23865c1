import type { Ticking } from '../core/features';
import type { Node, TouchEvent, Vec } from '../engine';

/** What the home scene takes from the wheel, its clouds and other features. It does without what is not there. */
export interface Neighbours {
  /** Turns the places under the finger. */
  PageMan: {
    init(wheel: Node): void;
    destroy(): void;
    onTouchBegin(target: Node, touch: TouchEvent): boolean | undefined;
    onTouchMoved(target: Node, touch: TouchEvent): void;
    onTouchEnd(target: Node, touch: TouchEvent): unknown;
    onTouchCancel(target: Node, touch: TouchEvent): void;
  };
  /** Clouds that drift around a centre. */
  CloudControl: { create(layer: Node, center: Vec): void; destroy(): void };
  CharactarSystem: {
    loadSceneCharactar(): void;
    /** True when the finger has met a hero. */
    checkClick(touch: TouchEvent): boolean;
    moveMainCharactar(angle: number): void;
    destroy(): void;
  };
  SpineCreator: { destroy(): void };
  CastleSystem: Ticking;
  FriendSystem: Ticking;
}

/** Features enter their services when they join: `neighbours.FriendSystem = () => FriendSystem.share()`. */
export const neighbours: { [Name in keyof Neighbours]?: () => Neighbours[Name] } = {};
