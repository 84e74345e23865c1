import { host } from '../../host/host';
import { game } from './game';

/** Refuses a tap that follows too soon on the last accepted one, and tells the player. */
export class TapPace {
  private last = -Infinity;

  constructor(private readonly milliseconds: number) {}

  allows() {
    const now = host.now();
    const isTooSoon = Math.abs(now - this.last) < this.milliseconds;
    if (isTooSoon) game.toast?.show('TID_PET_CALL_QUCIK');
    else this.last = now;
    return !isTooSoon;
  }
}
