import { type ItemAmount, sumUp } from '../core/tables/ItemAmount';
import { holdBusy } from '../core/views/Overlays';
import { ViewMan } from '../core/views/ViewMan';
import { host } from '../host/host';
import { Ending, inTurn } from './Ending';
import { OneByOne } from './OneByOne';
import type { Call } from './operation';
import { UserSystem } from './UserSystem';

/** Takes what a claim has brought. */
export type Paid = (rewards: readonly ItemAmount[]) => void;

/** One of the rewards of a list that can be claimed at this moment. */
export interface Ready {
  /** Names it for good: the next tier of the same thing is another one. */
  key: string | number;
  /** What the player must have room for. */
  items: readonly ItemAmount[];
  claim(paid: Paid): Call;
}

export const showReceived: Paid = (items) => {
  if (items.length) ViewMan.share().pushView('RewardItemView', { items });
};

const hasRoom = (things: readonly ItemAmount[]) => !!UserSystem.share().hostUser()?.bagState(things);

/** Milliseconds at least from one to the next while a finger stays: whoever has had enough lifts it. */
const STEP = 400;

/** Claims or buys things, one at a time; what the player has no room for is said before anything is asked. */
export class Claims {
  private readonly oneByOne = new OneByOne();

  /** `send` gives nothing when it has told the player why not. */
  ask(things: readonly ItemAmount[], send: () => Call | undefined) {
    this.oneByOne.ask(() => {
      if (!hasRoom(things)) return undefined;
      const request = send();
      request?.ended(holdBusy());
      return request;
    });
  }

  /**
   * Claims all that is ready in a list, the tapped one first, and shows in one go what has come. `ready` is asked anew
   * after each, since one can bring the next. What there is no room for stays, and so does all after a claim that fails:
   * the line is down, or the list is not what it seems.
   */
  askAll(tapped: Ready['key'], ready: () => readonly Ready[], show = showReceived) {
    const asked = new Set<Ready['key']>();
    const gained: ItemAmount[] = [];
    const next = () => {
      const left = ready().filter(({ key }) => !asked.has(key));
      const one = left.find(({ key }) => key === tapped) ?? left[0];
      if (one) asked.add(one.key);
      return one;
    };
    this.ask([], () => {
      const all = inTurn(() => {
        let one = next();
        while (one && !hasRoom(one.items)) one = next();
        return one?.claim((items) => gained.push(...items));
      });
      all.ended(() => show(sumUp(gained)));
      return all;
    });
  }

  /** Claims or buys the same as often as `wants` says, and shows in one go what has come. */
  askOn(items: readonly ItemAmount[], wants: () => boolean, send: Ready['claim']) {
    let times = 0;
    const claim = (paid: Paid) => {
      times++;
      const step = new Ending();
      send(paid).ended((ok) => host.after(STEP, () => step.report(ok)));
      return step;
    };
    this.askAll(times, () => (wants() ? [{ key: times, items, claim }] : []));
  }
}
