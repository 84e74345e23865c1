import { Actions } from '../battle/Actions';
import { Screen } from '../core/views/Screen';
import { type Node, Skeleton } from '../engine';
import { Charactar } from './Charactar';
import { SpineCreator } from './SpineCreator';

const [ATTACK] = Actions.attack;

/** A screen with a moving hero. */
export abstract class FigureScreen<Data = undefined> extends Screen<Data> {
  protected figure: Charactar | null = null;

  /** Shows a copy of a hero, by default of the player's own. */
  protected showFigure(stand: Node, hero = Charactar.main) {
    this.figure = SpineCreator.share().createClonedHero(stand, hero, true);
    this.figure.node.getComponent(Skeleton)?.setMix(ATTACK, Actions.idle, 0.01);
  }

  /** Gives the figure back here, since a closed screen is not always destroyed. */
  override onDisable() {
    SpineCreator.share().freeHero(this.figure);
    this.figure = null;
  }

  /** The hero strikes when it is tapped. */
  attack() {
    this.figure?.doAnimate(ATTACK);
    this.figure?.doAnimateBy(Actions.idle, true);
  }

  /** Lets the hero cheer. */
  protected cheerUp() {
    this.figure?.doAnimate(Actions.win);
    this.figure?.doAnimateBy(Actions.idle, true);
  }
}
