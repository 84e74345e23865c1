import { Actions } from '../battle/Actions';
import { game } from '../core/views/game';
import { ViewMan } from '../core/views/ViewMan';
import { burst } from '../core/widgets/burst';
import type { Animation, Node, TouchEvent } from '../engine';
import { ok, type ServerReply } from '../net/operation';
import { Charactar, type FigureAction } from './Charactar';
import { FigureScreen } from './FigureScreen';

export type HeroScreenName = 'HeroView' | 'PropView' | 'SkillView' | 'TalentView';

/** What the four hero screens share: whose they are, the living figure, and the ways from one to the other. */
export abstract class HeroScreen extends FigureScreen<Charactar | undefined> {
  back!: { dim: Animation; root: Animation };
  heroNode!: Node;
  /** The light of joy. */
  burst!: Node;

  /** The player's own unless another is given. */
  protected get hero() {
    return this.data ?? Charactar.main;
  }

  override onLoad() {
    if (this.hero) this.showFigure(this.heroNode, this.hero);
  }

  /** The hero is glad to have become better; something new is shown off at once. */
  protected rejoice(news?: FigureAction) {
    this.burst.scale = news ? 1.6 : 1;
    burst(this.burst);
    if (news) this.figure?.doAnimate(news);
    this.figure?.[news ? 'doAnimateBy' : 'doAnimate'](Actions.win);
    this.figure?.doAnimateBy(Actions.idle, true);
    game.audio?.play(news ? 'castle_up_end' : 'button_award');
  }

  /** Calls back when the server has agreed, and the player still looks. */
  protected whenDone(done: () => void) {
    return (reply?: ServerReply | null) => {
      if (ok(reply) && this.awake) done();
    };
  }

  /** To another screen of the same hero. This one stays until that is there; then nothing springs, as in one panel. */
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
    /** The kind of pet: 1 on the ground, 2 in the air. */
    PetSetView: number;
  }
}
