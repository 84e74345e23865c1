import type { Node, Vec } from '../engine';
import type { AnimationListener, Charactar, FigureAnimation } from '../hero/Charactar';
import { SpineCreator } from '../hero/SpineCreator';

const THROW = 'throw';

/** The player's own hero beside the slingshot, who throws the next stone into its pouch. */
export class Porter implements AnimationListener {
  /** From the moment he bends down until the pouch has settled with the new stone. */
  active = false;

  private readonly figure: Charactar;
  private callback: (() => void) | null = null;

  /** `thrown` runs as the stone lands in the pouch, at its place of rest. */
  constructor(
    parent: Node,
    private readonly stone: Node,
    private readonly rest: Vec,
    private readonly thrown: () => void,
  ) {
    this.figure = SpineCreator.share().createClonedHero(parent, undefined, true);
    this.figure.addAnimationListeners(this);
  }

  transport(callback: () => void) {
    this.active = true;
    this.stone.active = false;
    this.callback = callback;
    // Without his skeleton the stone is laid in at once.
    if (!this.figure.spine()?.setAnimation(0, THROW, false)) return this.lay();
    this.figure.doAnimateBy('idle', true);
  }

  /** Cheers after a hit. */
  cheer() {
    this.figure.doAnimate('win');
    this.figure.doAnimateBy('idle', true);
  }

  onCharactarAnimation(event: FigureAnimation) {
    if (event.type === 'event' && event.eventData === 'start') this.lay();
  }

  private lay() {
    const { callback, stone, rest } = this;
    if (!callback) return;
    this.callback = null;
    stone.setPosition(rest.x, rest.y);
    stone.scale = 1;
    stone.rotation = 0;
    stone.active = true;
    this.thrown();
    callback();
  }

  destroy() {
    this.callback = null;
    this.figure.removeAnimationListener(this);
    SpineCreator.share().freeHero(this.figure);
  }
}
