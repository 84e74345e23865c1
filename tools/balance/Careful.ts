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

/** Milliseconds between two looks at pets and adventures: about every other boss. */
const PAUSE = 3 * MINUTE;

/** In gold: cheaper pet skills are bought before all else. */
const MODEST = 1_000_000;

/** During the first stages the guide decides what is done. */
const GUIDED = 3;

/** A player who makes the best use of everything. */
export class Careful extends Adventurer {
  /** The time of the last look at pets and adventures. */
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
