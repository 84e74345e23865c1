import type { Node } from '../engine';
import type { OpenViewListener } from './views/ViewMan';

/** Hears every tick of the world: `now` is the game clock, `dt` the milliseconds that a tick stands for. */
export interface Ticking {
  update(now: number, dt: number): void;
}

/** What the framework asks of features. It does without what is not there. */
export interface Features {
  Travel: Ticking;
  AdventureSystem: Ticking;
  PetMan: Ticking;
  ActivitySystem: Ticking;
  /** `offlineTime`: seconds that the player was away. */
  ScrollMapMan: Ticking & { offlineTime: number };
  /** The layer of passing chat lines. */
  DanmakuChat: { open(): void; close(): void; destroy(): void };

  LockSystem: {
    init(): void;
    /** Whether the player's level opens a screen; the callback also hears what to say when it does not. */
    checkOpenView(view: string, callback?: (open: boolean, text: string) => void): boolean;
  };
  Badge: { init(): void; notifyBadgeChanged(id: number): void };
  Tutorial: OpenViewListener & {
    /** False while the player is led through the game. */
    checkFinishByForce(): boolean;
    /** True while the player is shown one feature. */
    isActivePart(): boolean;
    /** The player is led nowhere now: popups may open. */
    isEnableTutorial(): boolean;
    /** The chapter. */
    stepById(): number;
    startNextStep(): void;
    /** What the player was led to do has happened, or not. */
    testFinishConditions(done: boolean): void;
    /** The wheel at home has come to rest at another place. */
    onHostSceneRotation(): void;
    /** The next monster of a fight has come, counted from 0. */
    notifyStageFightRound(monster: number): void;
    /** The present step is done. */
    notifyMaskWidgetClicked(): void;
    /** Tells the server how far the player is led. */
    updateCruxStep(done: boolean): void;
    openGuideView(): void;
  };

  Network: { /** The game clock. */ time(): number };
  UserSystem: {
    hostUser(): { isEntered(entered: boolean): boolean } | null;
  };
  /** Ends the player's session and shows the login screen. */
  Account: { logout(): void };

  NetProtocol: {
    /** Tells the server of a completed share; `rw` when it has earned something. */
    uploadShare(
      kind: number,
      callback: (status: number, reply?: { rs?: number; rw?: unknown } | null) => void,
      extra?: unknown,
    ): void;
  };
  MessageSystem: { open(): void };
  /** What the shops sell for money; `tp` is the kind, `storeName` the shop. */
  GemStore: readonly { tp: number; storeName: string; pid: string; name: string; price: number }[];

  PetBase: {
    /** The key of a pet's name. */
    nameByPet(id: number): string;
    dataBy(id: number): { grow: string } | undefined;
    /** Puts the pet's figure below a node; nothing follows when there is no such figure. */
    loadDisplay(id: number, parent: Node, scale: number, isAlive: () => boolean, onLoaded: () => void): void;
  };
}

/** Features enter their services when they join: `features.PetMan = () => PetMan.share()`. */
export const features: { [Name in keyof Features]?: () => Features[Name] } = {};

/** Nobody leads the player just now: a popup covers no guide. */
export const isFree = () => features.Tutorial?.().isEnableTutorial() ?? true;

/** The player is still led through the game. */
export function isLed() {
  const tutorial = features.Tutorial?.();
  return !!tutorial && !tutorial.checkFinishByForce();
}
