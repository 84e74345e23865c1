import { BlockInput, director } from '../../engine';
import { host } from '../../host/host';
import { service } from '../service';
import { seekNode } from '../zorv';

/** The height of the busy sign while the notice shows. */
const BELOW_REASON = -490;
/** Milliseconds; no request takes longer. */
const LONGEST = 20_000;

/** What lies over all screens: the busy sign, and the notice that the connection is lost. */
export class Overlays {
  static readonly share = service(() => new Overlays());

  /** One for each `hold` that has not ended, with the busy sign of the scene in which it began. */
  private readonly holders = new Set<{ sign: ReturnType<typeof overlayOf> }>();
  private endBusy = () => {};

  hold() {
    const holder = { sign: overlayOf('NetPromptView') };
    this.holders.add(holder);
    this.showBusy();
    return () => {
      this.holders.delete(holder);
      this.showBusy();
    };
  }

  /** Shows the busy sign until `closeBusy`, or for `LONGEST` at most. What others hold is not affected. */
  openBusy() {
    this.closeBusy();
    const letGo = this.hold();
    const stop = host.after(LONGEST, letGo);
    this.endBusy = () => {
      stop();
      letGo();
    };
  }
  closeBusy() {
    this.endBusy();
  }

  /** Returns the notice; null before the first scene. */
  openLost() {
    const notice = overlayOf('NetErrorView');
    if (!notice) return null;
    notice.active = true;
    this.showBusy();
    return notice;
  }
  closeLost() {
    const notice = overlayOf('NetErrorView');
    if (notice) notice.active = false;
    this.showBusy();
  }
  isLost() {
    return !!overlayOf('NetErrorView')?.active;
  }

  private showBusy() {
    const sign = overlayOf('NetPromptView');
    if (!sign) return;
    sign.active = [...this.holders].some((holder) => holder.sign === sign);
    // While the notice shows, taps must reach its button, whatever is under way.
    const isLost = this.isLost();
    const shield = sign.getComponent(BlockInput);
    if (shield) shield.enabled = !isLost;
    const balls = sign.child('sign');
    if (balls) balls.y = isLost ? BELOW_REASON : 0;
  }
}

/** Shows the busy sign until the function that it returns is called: `request.ended(holdBusy())`. */
export const holdBusy = () => Overlays.share().hold();

/** Null before the first scene. */
const overlayOf = (name: string) => director.scene && seekNode(`PreloadView.${name}`);
