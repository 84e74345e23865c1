import { Actions } from '../battle/Actions';
import { closeView } from '../core/views/closeView';
import { game } from '../core/views/game';
import { type ViewComponent, ViewMan } from '../core/views/ViewMan';
import { burst } from '../core/widgets/burst';
import { seekNode, setActive } from '../core/zorv';
import { Animation, Component, type Node, Skeleton, type TouchEvent } from '../engine';
import { HomeToggleType } from '../home/HomeToggleType';
import { ok, type ServerReply } from '../net/operation';
import { Charactar, type FigureAction } from './Charactar';
import type { HeroScreenName } from './heroParts';
import { SpineCreator } from './SpineCreator';

const [ATTACK] = Actions.attack;

/** What the four hero screens share: whose they are, the living figure, and the ways from one to the other. */
export abstract class HeroScreen extends Component implements ViewComponent<Charactar> {
  /** The player's own unless another is given. */
  protected hero = Charactar.main;
  protected figure: Charactar | null = null;

  setViewPreData(hero: Charactar) {
    this.hero = hero;
  }

  protected get root() {
    return seekNode('back.root', this.node) as Node;
  }

  override onLoad() {
    const stand = seekNode('heroNode', this.root);
    if (!this.hero || !stand) return;
    this.figure = SpineCreator.share().createClonedHero(stand, this.hero, true);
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

  /** The hero is glad to have become better; something new is shown off at once. */
  protected rejoice(news?: FigureAction) {
    const light = seekNode('burst', this.root);
    if (light) light.scale = news ? 1.6 : 1;
    burst(light);
    if (news) this.figure?.doAnimate(news);
    this.figure?.[news ? 'doAnimateBy' : 'doAnimate'](Actions.win);
    this.figure?.doAnimateBy(Actions.idle, true);
    game.audio?.play(news ? 'castle_up_end' : 'button_award');
  }

  /** Beside the button that takes points back, if any stands there. */
  protected showEarn(shown: boolean) {
    const earn = setActive(this.root, 'earn', shown);
    const reset = seekNode('reset', this.root);
    if (!earn || !reset) return;
    earn.x = reset.active ? 250 : 0;
    reset.x = shown ? -200 : 0;
  }

  /** Bosses on the road leave points. */
  earn() {
    ViewMan.share().popView(this.node);
    ViewMan.share().responseEvent({ type: game.evts.HOME_VIEW_TOGGLE, data: { type: HomeToggleType.Scroll } });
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
      for (const moving of ['back.dim', 'back.root']) seekNode(moving, next)?.getComponent(Animation)?.update(1);
      this.node.active = false;
      ViewMan.share().popView(this.node);
    });
  }

  close() {
    closeView(this);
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
