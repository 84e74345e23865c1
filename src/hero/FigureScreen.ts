import { Actions } from '../battle/Actions';
import { Screen } from '../core/views/Screen';
import { type Node, Skeleton } from '../engine';
import { Charactar } from './Charactar';
import { SpineCreator } from './SpineCreator';

const [ATTACK] = Actions.attack;

/** A screen on which a hero stands, alive. */
export abstract class FigureScreen<Data = undefined> extends Screen<Data> {
  protected figure: Charactar | null = null;

  /** The player's own unless another is given. */
  protected showFigure(stand: Node, hero = Charactar.main) {
    this.figure = SpineCreator.share().createClonedHero(stand, hero, true);
    this.figure.node.getComponent(Skeleton)?.setMix(ATTACK, Actions.idle, 0.01);
  }

  /** Its screen may only be put aside, so the figure goes back as soon as nobody sees it. */
  override onDisable() {
    SpineCreator.share().freeHero(this.figure);
    this.figure = null;
  }

  /** The hero shows what it can when it is tapped. */
  attack() {
    this.figure?.doAnimate(ATTACK);
    this.figure?.doAnimateBy(Actions.idle, true);
  }

  /** The hero is glad. */
  protected cheerUp() {
    this.figure?.doAnimate(Actions.win);
    this.figure?.doAnimateBy(Actions.idle, true);
  }
}
