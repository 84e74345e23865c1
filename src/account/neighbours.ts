import type { ActivityRecord } from '../net/operations/events';

/** What the account's screens take from other features. They do without what is not there. */
export interface Neighbours {
  HotUpdate: { /** In review by the app store. */ isReview(): boolean };
  DanmakuChat: { enable(on: boolean): void };

  // Fetched anew when a lost connection is back
  AdventureSystem: { getAdvInfo(done: () => void): void };
  ActivitySystem: {
    getActInfo(done: () => void): void;
    /** The gift for the time online: its next reward, whose step is then `mIdx`. */
    checkOnline(start: 1): unknown;
    readonly mIdx: number;
    getActData(id: number): ActivityRecord | null;
  };
  /** `canGet`: the gift for the time online can be claimed. */
  HomeView: { canGet: boolean; readonly mBadgeId: number };
}

/** Features enter their services when they join: `neighbours.HomeView = () => HomeView`. */
export const neighbours: { [Name in keyof Neighbours]?: () => Neighbours[Name] } = {};
