import { host } from '../../host/host';

/** Milliseconds between two great moments: what the first has brought flies home. */
const PAUSE = 1200;

/** Great moments, as a victory or a new level, that wait until the player has closed the present one. */
export class Moments<Opening> {
  private waiting: Opening[] = [];

  /** `isOn`: the player still has one before him. */
  constructor(
    readonly isOn: () => boolean,
    private readonly open: (opening: Opening) => void,
  ) {}

  wait(opening: Opening) {
    this.waiting.push(opening);
  }

  /** The next one is on its way. */
  isDue() {
    return this.waiting.length > 0 && !this.isOn();
  }

  showNext() {
    if (!this.waiting.length) return;
    host.after(PAUSE, () => {
      const next = this.isOn() ? undefined : this.waiting.shift();
      if (next) this.open(next);
    });
  }

  /** Logout: they were another player's. */
  forget() {
    this.waiting = [];
  }
}
