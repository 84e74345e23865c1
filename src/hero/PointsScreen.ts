import { game } from '../core/views/game';
import { ViewMan } from '../core/views/ViewMan';
import type { Label, Node } from '../engine';
import { HomeToggleType } from '../home/HomeToggleType';
import { HeroScreen } from './HeroScreen';

/** A hero screen on which points are spent, and taken back for gems. */
export abstract class PointsScreen extends HeroScreen {
  pointNum!: Label;
  root!: { earn: Node; reset: { node: Node; number: Label } };

  /** The way to more points, beside the button that takes them back. */
  protected showEarn(shown: boolean) {
    const { earn, reset } = this.root;
    earn.active = shown;
    earn.x = reset.node.active ? 250 : 0;
    reset.node.x = shown ? -200 : 0;
  }

  /** Bosses on the road leave points. */
  earn() {
    ViewMan.share().popView(this.node);
    ViewMan.share().responseEvent({ type: game.evts.HOME_VIEW_TOGGLE, data: { type: HomeToggleType.Scroll } });
  }
}
