import { host } from '../../host/host';

/** Milliseconds between two great moments: the rewards of the first fly to their places meanwhile. */
const PAUSE = 1200;

/** Great moments, as a victory or a new level, that wait until the player has closed the present one. */
export class Moments<Opening extends { view: string; data?: unknown }> {
  private waiting: Opening[] = [];

  /** `isOn` says whether a great moment is open, or a screen that delays them. */
  constructor(
    readonly isOn: () => boolean,
    private readonly open: (opening: Opening) => void,
  ) {}

  /** The same one, as the income of an absence, waits only once. */
  wait(opening: Opening) {
    const isSame = ({ view, data }: Opening) => view === opening.view && data === opening.data;
    if (!this.waiting.some(isSame)) this.waiting.push(opening);
  }

  /** One waits and none is open: `showNext` opens it shortly. */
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

  /** Logout: they are not for the next player. */
  forget() {
    this.waiting = [];
  }
}
