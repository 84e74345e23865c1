import { FightSystem } from '../battle/FightSystem';
import { get } from '../core/texts/LocalizeService';
import { type GameEvent, game } from '../core/views/game';
import { isMoment } from '../core/views/ViewComponent';
import { ViewMan } from '../core/views/ViewMan';
import { seekNode } from '../core/zorv';
import { Component, type Label, type Node, type TouchEvent, type TouchType } from '../engine';
import { enter } from '../home/enter';
import { Astray } from './Astray';
import type { GuideStep } from './GuideStep';
import type { Spotlight } from './Spotlight';
import type { State } from './State';
import { widgetOf } from './spot';
import { Tutorial } from './Tutorial';
import { Wordwriting } from './Wordwriting';
import { screenOf } from './way';

/** Seconds for writing a letter. */
const LETTER = 0.15;
/** Seconds between two checks of what can be tapped. */
const LOOK = 0.1;
/** Seconds for which the guide waits after a victory, and after other gains. */
const CHEER = 2.5;
const JOY = 1.2;
/** Seconds without success after which a tap counts as refused, and the refusals after which the step is skipped. */
const ANSWER = 4;
const REFUSALS = 3;

/** The overlay of the guide. The bee talks, or something to tap is lit up, and other taps have no effect. */
export class GuideView extends Component {
  light!: Spotlight;
  talk!: { node: Node; words: Label };

  private state: State = 'empty';
  /** The step that has to be done, and the one that is shown: the same, or one that leads back to it. */
  private pending: GuideStep | null = null;
  private sign: GuideStep | null = null;
  /** The node that the sign points at, and whether it was just tapped. */
  private widget: Node | null = null;
  private isTapped = false;
  private sinceLook = 0;
  /** Seconds since the sign could be shown, or since its tap has sent a request to the server. */
  private seconds = 0;
  private refusals = 0;
  private readonly writing = new Wordwriting();
  private readonly astray = new Astray();

  private get tutorial() {
    return Tutorial.share();
  }

  override onLoad() {
    this.light.onTouch = (type, event) => this.onShade(type, event);
    this.talk.node.active = false;
    this.light.follow(this.state, false);
  }

  override onDisable() {
    this.holdFight(false);
  }

  responseEvent({ type }: GameEvent) {
    if (type === game.evts.EXIT_THE_GAME) ViewMan.share().popView(this.node);
  }

  override update(dt: number) {
    this.writing.update(dt);
    if (this.isTapped) this.goOn();
    // The node can disappear with its screen at any time.
    if (this.widget && !this.widget.live) this.take(null);
    // The guide waits during a request to the server and during the story.
    const isBusy = seekNode('PreloadView.NetPromptView')?.active || ViewMan.share().activedView('StoryView');
    if (!isBusy) this.sinceLook += dt;
    if (this.sinceLook >= LOOK) {
      this.look(this.sinceLook);
      this.sinceLook = 0;
    }
    this.light.follow(this.state, this.hasTalked());
  }

  // What to show

  private look(passed: number) {
    const { tutorial, astray, isThere } = this;
    const step = tutorial.step();
    if (!step) return void ViewMan.share().popView(this.node);
    if (step !== this.pending) this.begin(step);
    if (step.isShot && this.isRaidOver()) return this.next();
    const isInterrupted = astray.isInterrupted();
    if (isInterrupted) this.take(astray.interrupted(passed));
    else if (isThere(step)) this.take(step);
    else this.take(this.state === 'asking' ? null : astray.wayBack(passed, isThere));
    if (this.sign === step) astray.rest();
    if (this.sign || this.state === 'asking') this.seconds += passed;
    if (this.state === 'asking' && (isInterrupted || this.seconds >= ANSWER)) this.refused();
    this.turn(this.stateNow(isInterrupted));
  }

  private begin(step: GuideStep) {
    // A returning player is taken to the tab of the chapter.
    const view = step.view ?? (this.pending ? undefined : this.tutorial.tab());
    this.pending = step;
    this.turn('waiting');
    this.refusals = 0;
    this.astray.begin();
    if (view && !ViewMan.share().activedView(view)) enter(view);
  }

  private readonly isThere = (step: GuideStep) => {
    const views = ViewMan.share();
    if (views.isMomentDue()) return false;
    if (step.maskWidget) return !!widgetOf(step);
    return step.triggerValue ? !!views.activedView(step.triggerValue)?.live : !views.activedView('LoadingView');
  };

  /** Whether the raid is over, so that the step after the slingshot can be shown. */
  private isRaidOver() {
    const { script, finished } = this.tutorial;
    const after = script?.[finished + 1];
    return !!after && this.isThere(after);
  }

  /** Points at the node of a sign. This is repeated, because lists can give their rows other nodes. */
  private take(sign: GuideStep | null) {
    const widget = sign && widgetOf(sign);
    if (sign === this.sign && widget === this.widget) return;
    if (sign !== this.sign && this.state !== 'asking') this.seconds = 0;
    this.widget?.offOwner(this);
    this.sign = sign;
    this.widget = widget;
    widget?.on('touchend', this.onWidgetTap, this, true);
    this.light.aim(widget, get(sign?.word ?? ''));
  }

  private stateNow(isInterrupted: boolean): State {
    const { sign, pending, seconds } = this;
    if (this.state === 'asking') return 'asking';
    if (!sign) return isInterrupted || this.astray.isLost() ? 'empty' : 'waiting';
    if (sign !== pending) return seconds < sign.delay ? 'empty' : 'astray';
    if (seconds < this.delayOf(sign)) return 'waiting';
    if (!sign.maskWidget) return 'talking';
    return sign.isShot ? 'moving' : 'pointing';
  }

  private delayOf(step: GuideStep) {
    const { script, finished, isPart } = this.tutorial;
    const screen = ViewMan.share().activedView(screenOf(step) ?? '');
    if (screen && isMoment(screen)) return Math.max(CHEER, step.delay);
    const hasGained = finished ? script![finished - 1]!.waits : !isPart;
    return hasGained ? Math.max(JOY, step.delay) : step.delay;
  }

  private turn(state: State) {
    const { sign } = this;
    this.holdFight(!!sign?.fightStop);
    if (state === this.state) return;
    this.state = state;
    this.talk.node.active = state === 'talking';
    if (state === 'talking') this.writing.start(this.talk.words.node, get(sign?.words ?? ''), LETTER);
    else this.writing.stop();
  }

  /** Whether the bee has just talked on this screen. Then it stays dark until the next step. */
  private hasTalked() {
    const { script, finished } = this.tutorial;
    const before = script?.[finished - 1];
    if (this.state !== 'waiting' || !this.sign || !before || before.maskWidget) return false;
    return !before.triggerValue || before.triggerValue === screenOf(this.sign);
  }

  private holdFight(held: boolean) {
    const fight = FightSystem.share().activeFight();
    if (held && fight?.canPaused()) fight.pause('guide');
    else fight?.resume('guide');
  }

  // What the player does

  private onShade(type: TouchType, event: TouchEvent) {
    if (this.state === 'moving') ViewMan.share().activedView('SlingshotFightView')?.emit(type, event);
    if (this.state !== 'talking' || type !== 'touchend') return;
    if (this.writing.writingBy()) this.writing.speedup(0);
    else this.next();
  }

  private onWidgetTap() {
    this.isTapped = true;
  }

  /** Goes on after a tap, whose effect has taken place by now. */
  private goOn() {
    this.isTapped = false;
    const { sign, pending, state } = this;
    if (!sign || state === 'asking' || state === 'moving') return;
    if (sign !== pending) {
      this.astray.follows(sign);
      this.take(null);
    } else if (sign.waits) {
      this.seconds = 0;
      this.turn('asking');
    } else this.next();
  }

  private refused() {
    this.turn('waiting');
    if (++this.refusals >= REFUSALS) this.tutorial.finish();
  }

  private next() {
    this.take(null);
    this.tutorial.finish();
    this.look(0);
  }
}
