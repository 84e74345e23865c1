import { FightSystem } from '../battle/FightSystem';
import { get } from '../core/texts/LocalizeService';
import { type GameEvent, game } from '../core/views/game';
import { ViewMan } from '../core/views/ViewMan';
import { seekNode } from '../core/zorv';
import { Component, type Label, type Node } from '../engine';
import { enter } from '../home/enter';
import { Astray } from './Astray';
import { Fingers } from './Fingers';
import { type GuideStep, hint } from './GuideStep';
import type { Spotlight } from './Spotlight';
import { widgetOf } from './spot';
import { Tutorial } from './Tutorial';
import { Wordwriting } from './Wordwriting';
import { isBehind, past, pointedAt, screenOf } from './way';

/** Seconds for a letter. */
const LETTER = 0.06;
/** Where the bee talks. */
const BELOW_FIGHTERS = -480;
const ABOVE_BUTTONS = -290;
/** What is celebrated is seen before anything is asked for. */
const FEAST = 'UpgradeView';
/** Between two looks at what can be tapped, in seconds. */
const LOOK = 0.1;
/** So long after a step fingers are kept off, for what comes next to arrive. */
const ARRIVAL = 1.5;
/** Who does something of his own is not disturbed until his fingers have rested for so many seconds. */
const REST = 2;
/** Each time that he overlooks a sign it waits twice as long; after so many he does not want what it shows. */
const ENOUGH = 5;
/** Seconds for what a tap has asked for, and how often it is asked for. */
const ANSWER = 4;
const TRIES = 3;
/** So long after a step a tap may still be meant for it. */
const HURRY = 0.5;
/** So many taps beside what is meant, and the guide gives in. */
const PATIENCE = 2;

/** After a lost fight the bee points at what would help most. */
const REMEDIES = ['FightLoseView.back.root.list.templete', 'FightFriendLoseView.back.root.r.list.templete'].map((way) =>
  hint(way, 'TID_GUIDE_LOST', 0, 1),
);

/**
 * The bee above all screens: it says something and waits for a tap, or lights up what to tap, which then gets the finger
 * itself. Whenever that is not there, fingers go where they like.
 */
export class GuideView extends Component {
  light!: Spotlight;
  talk!: { node: Node; words: Label };

  private readonly writing = new Wordwriting();
  /** The pending step, and what is shown of it or in place of it. */
  private pending: GuideStep | null = null;
  private shown: GuideStep | null = null;
  /** What the bee says beside what she points at. */
  private readonly remarks = new WeakMap<GuideStep, string>();
  /** The screen of the pending step has been there. */
  private seen = false;
  private widget: Node | null = null;
  private tapped = false;
  private sinceLook = 0;
  /** Seconds since something could be shown, since the step before, and since the last tap. */
  private there = 0;
  private begun = 0;
  private asked = Number.POSITIVE_INFINITY;
  private readonly astray = new Astray();
  private readonly fingers = new Fingers((target) => this.onFinger(target));
  /** The player does something else than he is shown, and has overlooked so many signs by now. */
  private isBusy = false;
  private overlooked = 0;
  /** Taps that had no effect, and taps beside it. */
  private tries = 0;
  private misses = 0;

  private get tutorial() {
    return Tutorial.share();
  }

  override onLoad() {
    this.light.onMiss = () => this.onShadeTap();
    this.hide();
  }

  override onEnable() {
    this.fingers.watch();
  }
  override onDisable() {
    this.fingers.leave();
    this.holdFight(false);
  }

  responseEvent({ type }: GameEvent) {
    if (type === game.evts.EXIT_THE_GAME) ViewMan.share().popView(this.node);
  }

  override update(dt: number) {
    this.writing.update(dt);
    const isBusy = seekNode('PreloadView.NetPromptView')?.active;
    if (!isBusy) {
      this.sinceLook += dt;
      this.fingers.update(dt);
      this.begun += dt;
      this.asked += dt;
    }
    if (this.tapped) this.goOn();
    // It may have gone with its screen, whatever is under way.
    if (this.widget && !this.widget.live) this.hide();
    if (this.sinceLook >= LOOK) {
      this.look(this.sinceLook);
      this.sinceLook = 0;
    }
    if (this.shown) this.light.follow(this.isOpen(), this.isDue(this.shown));
  }

  // What to show

  /** `isReady`: what comes next need not arrive first. */
  private look(seconds: number, isReady = false) {
    const step = this.tutorial.step();
    if (!step) return void ViewMan.share().popView(this.node);
    if (step !== this.pending) this.begin(step);
    if (this.givesWay()) return;
    if (this.passes(step)) this.look(0, isReady);
    else this.point(step, seconds, isReady);
  }

  /** At the pending step, or at what leads there. */
  private point(step: GuideStep, seconds: number, isReady: boolean) {
    const next = this.isThere(step)
      ? step
      : (REMEDIES.find(this.isThere) ?? this.astray.wayBack(seconds, this.isThere));
    if (next === step) this.astray.rest();
    // A list that is drawn anew gives its rows other places.
    const hasMoved = !!next?.maskWidget && widgetOf(next) !== this.widget;
    if (next !== this.shown || hasMoved) this.hide();
    if (!next) {
      this.there = 0;
      this.light.cover(this.begun < ARRIVAL && !this.isFree());
      return;
    }
    this.there = isReady ? Number.POSITIVE_INFINITY : this.there + seconds;
    if (next === this.shown) return this.askAgain();
    // An early tap on what comes next counts: it gets fingers before it is lit up.
    if (next.maskWidget || this.isDue(next)) this.show(next);
    else this.light.cover(!!next.fightStop);
  }

  /** What needs no sign of its own: words that go with the next one, and what the player has done by himself. */
  private passes(step: GuideStep) {
    const { tutorial, isThere } = this;
    const { script, finished } = tutorial;
    const at = pointedAt(script!, finished);
    const goal = at && script![at]!;
    if (goal && isThere(goal)) {
      const words = script!.slice(finished, at).map((talk) => get(talk.words!));
      this.remarks.set(goal, words.join(''));
      tutorial.finish(at);
    } else if (this.hasLeft(step)) tutorial.finish(step.leaves ? finished + 1 : past(script!, finished, isThere));
    else if (isBehind(script!, finished, isThere)) tutorial.finish();
    else return false;
    return true;
  }

  /** He has closed the window of the step by whatever way, or even before he could have been shown anything there. */
  private hasLeft(step: GuideStep) {
    const isAsking = step.waits && this.asked < Number.POSITIVE_INFINITY;
    if (!step.leaves && !(step.free && step.waits && !isAsking)) return false;
    const { script, finished } = this.tutorial;
    const before = script![finished - 1];
    const isOpen = !!ViewMan.share().activedView(screenOf(step)!);
    this.seen ||= isOpen || (!!step.leaves && !!before && screenOf(before) === screenOf(step));
    return this.seen && !isOpen;
  }

  /** The step before has left the player to himself. */
  private isFree() {
    const { script, finished } = this.tutorial;
    return !finished || !!script![finished - 1]!.free;
  }

  /** To a great moment: fingers wait until it has come, and then have it to themselves. */
  private givesWay() {
    const isDue = ViewMan.share().isMomentDue();
    if (!isDue && !ViewMan.share().activedView(FEAST)) return false;
    this.hide();
    this.light.cover(isDue);
    return true;
  }

  /** What leads back is shown at once. What has been asked for is seen to come, and no sign lies over it. */
  private isDue(step: GuideStep) {
    if (step === this.pending && this.asked < ANSWER) return false;
    if (!step.free) return step !== this.pending || this.there >= step.delay;
    const delay = this.isBusy ? Math.max(REST * 2 ** this.overlooked, step.delay) : step.delay;
    return this.there >= step.delay && this.fingers.rested >= delay;
  }

  private begin(step: GuideStep) {
    this.pending = step;
    this.there = this.begun = this.tries = this.misses = 0;
    this.astray.begin();
    this.isBusy = this.seen = false;
    this.overlooked = 0;
    this.asked = Number.POSITIVE_INFINITY;
    if (step.view && !ViewMan.share().activedView(step.view)) enter(step.view);
  }

  private readonly isThere = (step: GuideStep) => {
    if (step.maskWidget) return !!widgetOf(step);
    const { script } = this.tutorial;
    if (script && pointedAt(script, script.indexOf(step))) return false;
    const views = ViewMan.share();
    return step.triggerValue ? !!views.activedView(step.triggerValue)?.live : !views.activedView('LoadingView');
  };

  /** A tap has brought nothing. What is refused again and again is left out. */
  private askAgain() {
    if (this.shown !== this.pending || this.asked === Number.POSITIVE_INFINITY || this.asked < ANSWER) return;
    this.asked = Number.POSITIVE_INFINITY;
    if (++this.tries >= TRIES || this.tutorial.isPart) this.tutorial.finish();
  }

  private show(step: GuideStep) {
    this.shown = step;
    this.widget = step.maskWidget ? widgetOf(step) : null;
    this.widget?.on('touchend', this.onWidgetTap, this, true);
    this.talk.node.active = !this.widget;
    this.talk.node.y = step.fightStop ? BELOW_FIGHTERS : ABOVE_BUTTONS;
    if (step.words) this.writing.start(this.talk.words.node, get(step.words), LETTER);
    this.holdFight(!!step.fightStop);
    this.light.show(this.widget, step, this.remarks.get(step) ?? get(step.word ?? ''));
    this.light.follow(this.isOpen(), this.isDue(step));
  }

  /** Fingers reach everything, whatever is shown: the bee keeps them off only while she leads from one screen to the next. */
  private isOpen() {
    const { shown } = this;
    if (!shown || shown !== this.pending || this.misses >= PATIENCE) return true;
    return shown.maskWidget ? !!shown.free || !!shown.isShot : !shown.fightStop;
  }

  private hide() {
    this.widget?.offOwner(this);
    this.widget = this.shown = null;
    this.writing.stop();
    this.talk.node.active = false;
    this.light.hide();
    this.holdFight(false);
  }

  private holdFight(held: boolean) {
    const fight = FightSystem.share().activeFight();
    if (held && fight?.canPaused()) fight.pause('guide');
    else fight?.resume('guide');
  }

  // What the player does

  /** While the bee talks, a tap anywhere goes on. */
  private onFinger(target: Node) {
    const { shown, widget, tutorial } = this;
    const isSeen = !!shown && this.isOpen() && this.isDue(shown);
    if (widget && target.isWithin(widget)) return;
    this.isBusy = true;
    this.astray.rest();
    // Now he knows the way, and it is his.
    if (tutorial.isFarewell() && this.isOpen()) tutorial.finish(tutorial.script!.length);
    else if (shown && !widget) this.hurry();
    else if (isSeen) this.overlook(shown);
  }
  private hurry() {
    if (this.writing.writingBy()) this.writing.speedup(0);
    else this.next();
  }
  private overlook(sign: GuideStep) {
    const { script, finished } = this.tutorial;
    if (sign.isShot || !script?.includes(sign)) return;
    if (++this.overlooked >= ENOUGH && !sign.leaves) this.tutorial.finish(past(script, finished, this.isThere));
  }

  private onWidgetTap() {
    this.tapped = true;
  }

  /** The tap has done its work by now. */
  private goOn() {
    this.tapped = false;
    const { shown, pending } = this;
    if (!shown) return;
    if (shown !== pending) {
      this.astray.follows(shown);
      this.begun = 0;
      this.hide();
    } else if (shown.waits) this.ask();
    else if (!shown.isShot) this.next();
  }

  /** The time runs from the first tap on, however often others follow. */
  private ask() {
    if (this.asked === Number.POSITIVE_INFINITY) this.asked = 0;
  }

  /** On the screen on which the bee has talked it goes on at once: between its words nothing brightens and darkens. */
  private next() {
    const hasTalked = !this.widget;
    this.hide();
    this.tutorial.finish();
    this.look(0, hasTalked);
  }

  /** A tap beside what is lit up goes nowhere, but not for long. */
  private onShadeTap() {
    if (!this.shown || !this.widget || !this.isDue(this.shown)) return;
    // Whoever has hurried the bee taps once more than it takes.
    if (this.begun > HURRY) this.misses++;
    this.light.point();
  }
}
