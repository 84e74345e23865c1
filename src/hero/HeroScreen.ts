import { Actions } from '../battle/Actions';
import { game } from '../core/views/game';
import { ViewMan } from '../core/views/ViewMan';
import { burst } from '../core/widgets/burst';
import type { Animation, Node, TouchEvent } from '../engine';
import { ok, type ServerReply } from '../net/operation';
import { Charactar, type FigureAction } from './Charactar';
import { FigureScreen } from './FigureScreen';

export type HeroScreenName = 'HeroView' | 'PropView' | 'SkillView' | 'TalentView';

/** What the four hero screens have in common: the hero, his figure, and the buttons from one to the other. */
export abstract class HeroScreen extends FigureScreen<Charactar | undefined> {
  back!: { dim: Animation; root: Animation };
  heroNode!: Node;
  /** A burst of light, for improvements. */
  burst!: Node;

  /** The hero that is shown; by default the player's own. */
  protected get hero() {
    return this.data ?? Charactar.main;
  }

  override onLoad() {
    if (this.hero) this.showFigure(this.heroNode, this.hero);
  }

  /** Celebrates an improvement; the hero plays the animation of something newly learnt. */
  protected rejoice(news?: FigureAction) {
    this.burst.scale = news ? 1.6 : 1;
    burst(this.burst);
    if (news) this.figure?.doAnimate(news);
    this.figure?.[news ? 'doAnimateBy' : 'doAnimate'](Actions.win);
    this.figure?.doAnimateBy(Actions.idle, true);
    game.audio?.play(news ? 'castle_up_end' : 'button_award');
  }

  /** Calls back when the server has agreed and the screen is still open. */
  protected whenDone(done: () => void) {
    return (reply?: ServerReply | null) => {
      if (ok(reply) && this.awake) done();
    };
  }

  /** Opens another screen of the same hero, and closes this one only then. Without animations both look like one panel. */
  goTo(_: TouchEvent, view: HeroScreenName) {
    ViewMan.share().pushView(view, this.hero ?? undefined, (next) => {
      const { dim, root } = next.getComponent<HeroScreen>(view)!.back;
      for (const moving of [dim, root]) moving.update(1);
      this.node.active = false;
      ViewMan.share().popView(this.node);
    });
  }
}

declare module '../core/views/ViewMan' {
  interface Views {
    PropView: Charactar | undefined;
    SkillView: Charactar | undefined;
    TalentView: Charactar | undefined;
  }
}
