import type { Component } from '../../engine';
import { MINUTE } from '../time';

/** Says that maintenance is near: after 5 minutes again, then every 3, and every minute of the last five. */
export class Maintenance {
  private stop = () => {};

  /** Replaces an earlier announcement. `clock`, a component of the scene, times the reminders. */
  announce(ms: number, clock: Component | null | undefined, say: (left: number) => void) {
    this.stop();
    say(ms);
    let left = ms;
    let minutesToWait = 5;
    const remind = () => {
      left -= MINUTE;
      minutesToWait--;
      if (left <= 0) return clock?.unschedule(remind);
      if (minutesToWait > 0 && left > 5 * MINUTE) return;
      minutesToWait = 3;
      say(left);
    };
    clock?.schedule(remind, 60);
    this.stop = () => clock?.unschedule(remind);
  }
}
