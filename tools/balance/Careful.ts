import { MINUTE } from '../../src/core/time';
import { Adventurer } from './Adventurer';
import { goOnAdventures } from './adventures';
import { buyInArena, climb } from './arena';
import { meetFriends } from './friends';
import { dig } from './mine';
import { careForPets, train } from './pets';
import { growStronger } from './progress';
import { raid } from './raids';
import { spend } from './spending';
import { exchange } from './swaps';

/** From one look at pets and adventures to the next: players send them anew after every other boss. */
const PAUSE = 3 * MINUTE;

/** In gold: skills that cost no more come before all else. */
const MODEST = 1_000_000;

/** So many stages long the guide leaves nobody a choice. */
const GUIDED = 3;

/** Makes the best of everything that comes in. */
export class Careful extends Adventurer {
  /** When pets and adventures had their turn. */
  private lookedAt = 0;

  protected tend() {
    if (this.player.user.lv < GUIDED) return;
    if (this.now >= this.lookedAt + PAUSE) this.lookAfterOthers();
    this.useQuickBattles();
    spend(this);
  }

  private lookAfterOthers() {
    this.lookedAt = this.now;
    careForPets(this);
    train(this, MODEST);
    exchange(this);
    train(this);
    goOnAdventures(this);
    meetFriends(this);
    raid(this);
    dig(this);
    climb(this);
    buyInArena(this);
    growStronger(this);
  }

  recover() {
    this.lookAfterOthers();
    spend(this);
    return false;
  }
}
