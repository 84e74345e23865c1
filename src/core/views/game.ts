import type { Vec } from '../../engine';
import type { AudioSystem } from '../device/AudioSystem';
import type { FadeView } from '../popups/FadeView';
import type { ToastView } from '../popups/ToastView';
import * as Enum from '../tables/Enum';
import type { ItemAmount } from '../tables/ItemAmount';
import type { UserBlock } from '../tables/User_base';
import type { evts } from './evts';

type Notice<View extends ToastView | FadeView> = Pick<View, 'show' | 'close'> & Partial<Pick<View, 'standing'>>;

/** What every screen shares: the id tables, and the widgets that are there once the first scene runs. */
export const game = {
  ...Enum,
  /** The short message at the top of the screen. */
  toast: null as Notice<ToastView> | null,
  /** The notice in which a number runs up or down. */
  fade: null as Notice<FadeView> | null,
  audio: null as AudioSystem | null,
};

/**
 * The data of each game event; one that is not listed carries none. A feature adds the events whose data it defines by
 * declaration merging: `declare module './game' { interface GameEvents { CASTLE_ATTACKED_BY: MailRecord } }`.
 */
export interface GameEvents {
  NET_ERROR: number;
  USER_DIRTY: UserBlock;
  /** The new counts of what has changed in the bag. */
  ITEMS_DIRTY: readonly ItemAmount[];
  TRAVEL_ITEMS_DIRTY: readonly ItemAmount[];
  LEVEL_UP: { pre: number; current: number };
  COMBAT_POWER_FLOAT: { from: number; to: number };
  /** The slider's value. */
  UI_SCALE: number;
  STAGE_ONLINE_REWARD: readonly ItemAmount[];
  CASTLE_INFO: { success: 0 | 1 };
  /** -1 when the page turns. */
  CASTLE_CLICK: { stageId: number; state?: number };
  /**
   * To a tab of the home screen; `view` is handed to the tab's screen, `callback` runs once that is open. The tab that is
   * open already stays as it is.
   */
  HOME_VIEW_TOGGLE: { type: number; view?: unknown; callback?: (() => void) | undefined };
  /** With `arrived` no tab opens: the sender has opened another screen itself. */
  HOME_VIEW_COMPLETE: { view?: unknown; callback?: () => void; arrived?: true } | undefined;
  /** The player takes what was gained; `from` is where it is seen, on the screen. */
  GAINED: { items: readonly ItemAmount[]; from: Vec };
  FIGHT_START: { enter: true } | undefined;
  DUNGEON_TRAIL_FIGHT_WIN: { view: 'DungeonTrialView' };
}

export type EventName = keyof typeof evts;
export type EventData<E extends EventName> = E extends keyof GameEvents ? GameEvents[E] : undefined;

/** An event on its way; comparing its `type` with an id of `game.evts` also tells the type of its `data`. */
export type GameEvent<E extends EventName = EventName> = {
  [N in E]: undefined extends EventData<N>
    ? { type: (typeof evts)[N]; data?: EventData<N> }
    : { type: (typeof evts)[N]; data: EventData<N> };
}[E];
