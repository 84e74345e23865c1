import type { ItemAmount } from '../core/tables/ItemAmount';
import { holdBusy } from '../core/views/Overlays';
import { ViewMan } from '../core/views/ViewMan';
import { OneByOne } from './OneByOne';
import type { Call } from './operation';
import { UserSystem } from './UserSystem';

/** Called with what a claim has brought. */
export type Paid = (rewards: readonly ItemAmount[]) => void;

export const showReceived: Paid = (items) => {
  if (items.length) ViewMan.share().pushView('RewardItemView', { items });
};

/** Claims or buys things, one at a time. When the bag has no room for them the player is told, and nothing is sent. */
export class Claims {
  private readonly oneByOne = new OneByOne();

  /** `send` returns undefined when it has told the player why nothing was sent. */
  ask(things: readonly ItemAmount[], send: () => Call | undefined) {
    this.oneByOne.ask(() => {
      if (!UserSystem.share().hostUser()?.bagState(things)) return undefined;
      const request = send();
      request?.ended(holdBusy());
      return request;
    });
  }
}
