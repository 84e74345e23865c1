import { eachRoom, isLed, type Room } from '../core/room';
import { accountService } from '../core/service';
import { MINUTE } from '../core/time';
import type { PlainView } from '../core/views/ViewMan';
import { Network } from '../net/Network';

declare module '../core/room' {
  interface Room {
    /**
     * The screen that is due to open unasked, told once. It is asked when the player has come home and nothing covers the
     * square. Rooms have their turn in the order in which they join, and each opens one screen in a go.
     */
    greet?(): PlainView | undefined;
  }
}

/** So many greet who comes home, and one more after each fight that he wins. The rest waits behind its buttons. */
const ON_ARRIVAL = 2;
const LATER = 1;
/** One more, too, when nothing has come for so long; and after a long sleep the player comes home anew. */
const PAUSE = 5 * MINUTE;
const SLEEP = 30 * MINUTE;

/** The pace at which screens open unasked. */
export class Greetings {
  static readonly share = accountService(() => new Greetings());

  private readonly told = new Set<Room>();
  private left = ON_ARRIVAL;
  private isArriving = true;
  private last = Network.time();

  /** The next one, if it is time for it. Elsewhere than on the square only who has just come back is greeted, and once. */
  next(isOnSquare: boolean) {
    // After a sleep the server first has to tell what the night has brought.
    if (this.rest() || (!isOnSquare && this.left < ON_ARRIVAL)) return undefined;
    let view: PlainView | undefined;
    eachRoom('greeting the player', (room) => {
      if (view || !this.left || this.told.has(room)) return;
      view = room.greet?.();
      if (view) this.told.add(room);
    });
    if (view) this.seen();
    return view;
  }

  /** The feast of a new level counts as well, but none to which the guide has led. */
  seen() {
    if (isLed()) return;
    this.left = Math.max(0, this.left - 1);
    this.last = Network.time();
  }

  fightWon() {
    this.begin(LATER);
  }

  /** The player has just come home and been told enough: what else there is to say waits. */
  isEnough() {
    this.rest();
    return this.isArriving && !this.left;
  }

  /** True when the player has just woken his phone. */
  private rest() {
    const quiet = Network.time() - this.last;
    const hasSlept = quiet > SLEEP;
    if (hasSlept) this.begin(ON_ARRIVAL);
    else if (quiet > PAUSE && !this.left) this.begin(LATER);
    return hasSlept;
  }
  private begin(left: number) {
    this.told.clear();
    this.left = left;
    this.isArriving = left === ON_ARRIVAL;
    this.last = Network.time();
  }
}
