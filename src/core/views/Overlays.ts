import { BlockInput, director } from '../../engine';
import { host } from '../../host/host';
import { service } from '../service';
import { seekNode } from '../zorv';

/** Where the busy sign stands while the connection is lost. */
const BELOW_REASON = -490;
/** Milliseconds; no request takes longer. */
const LONGEST = 20_000;

/** What lies over all screens: the busy sign, and the word that the connection is lost. */
export class Overlays {
  static readonly share = service(() => new Overlays());

  /** All who hold the busy sign, each that of its scene. */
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

  /** For those who end it by `closeBusy`, which leaves the signs of all others alone. Forgotten, it ends by itself. */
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

  /** Answers with the word, or with nothing before there is a scene. */
  openLost() {
    const word = overlayOf('NetErrorView');
    if (!word) return null;
    word.active = true;
    this.showBusy();
    return word;
  }
  closeLost() {
    const word = overlayOf('NetErrorView');
    if (word) word.active = false;
    this.showBusy();
  }
  isLost() {
    return !!overlayOf('NetErrorView')?.active;
  }

  private showBusy() {
    const sign = overlayOf('NetPromptView');
    if (!sign) return;
    sign.active = [...this.holders].some((holder) => holder.sign === sign);
    // Whatever is under way: who has lost the connection can read why, and try again.
    const isLost = this.isLost();
    const shield = sign.getComponent(BlockInput);
    if (shield) shield.enabled = !isLost;
    const balls = sign.child('sign');
    if (balls) balls.y = isLost ? BELOW_REASON : 0;
  }
}

/** Shows the busy sign until the result is called, whoever else holds it: `request.ended(holdBusy())`. */
export const holdBusy = () => Overlays.share().hold();

/** Without a scene, as before the first one, there is nothing to show it on. */
const overlayOf = (name: string) => director.scene && seekNode(`PreloadView.${name}`);
