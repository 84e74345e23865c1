import type { ItemAmount } from '../core/tables/ItemAmount';
import { ViewMan } from '../core/views/ViewMan';
import { OneByOne } from './OneByOne';
import type { Call } from './operation';
import { UserSystem } from './UserSystem';

/** Claims rewards, one at a time; what the player has no room for is said before anything is asked. */
export class Claims {
  private readonly oneByOne = new OneByOne();

  ask(rewards: readonly ItemAmount[], send: () => Call) {
    if (!UserSystem.share().hostUser()?.bagState(rewards)) return;
    this.oneByOne.ask(() => {
      const request = send();
      request.ended(ViewMan.share().holdNetBusy());
      return request;
    });
  }
}
