import { FightSystem } from '../battle/FightSystem';
import { get } from '../core/texts/LocalizeService';
import { type GameEvent, game } from '../core/views/game';
import { ViewMan } from '../core/views/ViewMan';
import { seekNode } from '../core/zorv';
import { Component, type Label, type Node } from '../engine';
import { enter } from '../home/enter';
import { type GuideStep, say, tap } from './GuideStep';
import type { Spotlight } from './Spotlight';
import { crossInFront, widgetOf } from './spot';
import { Tutorial } from './Tutorial';
import { Wordwriting } from './Wordwriting';
import { wayOn } from './way';

/** Seconds for a letter. */
const LETTER = 0.06;
/** What is celebrated is seen before anything is asked for. */
const FEAST = 'UpgradeView';
/** Between two looks at what can be tapped, in seconds. */
const LOOK = 0.1;
/** So long after a step fingers are kept off, for what comes next to arrive. */
const ARRIVAL = 1.5;
/** Who has gone another way is shown the way back after so many seconds. */
const ASTRAY = 2.5;
/** What was offered ends when it can't go on for so long. */
const GONE = 6;
/** Who stays on a screen of his own choice is shown how to leave it. */
const LOST = 15;
/** Seconds for what a tap has asked for, and how often it is asked for. */
const ANSWER = 4;
const TRIES = 3;
/** So long after a step a tap may still be meant for it. */
const HURRY = 0.5;
/** So many taps beside what is meant, or ways back, and the guide gives in. */
const PATIENCE = 4;

/** After a lost fight: what the bee says on the screen that shows what would help, and what it then points at. */
const CONSOLATIONS = (
  [
    ['FightLoseView', 'list'],
    ['FightFriendLoseView', 'r.list'],
  ] as const
).map(([triggerValue, list]) => ({
  talk: say('TID_GUIDE_LOST', 0, 1, { triggerValue }),
  remedy: tap(`${triggerValue}.back.root.${list}.templete`, 'TID_GUIDE_REMEDY', 0, 0),
}));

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
  private exit: GuideStep | null = null;
  /** The player has heard what helps after the defeat that he sees. */
  private consoled = false;
  private widget: Node | null = null;
  private tapped = false;
  private sinceLook = 0;
  /** Seconds since something could be shown, since nothing can, since the step before, and since the last tap. */
  private there = 0;
  private missing = 0;
  private begun = 0;
  private asked = Number.POSITIVE_INFINITY;
  /** Taps that had no effect, taps beside it, and ways back to it. */
  private tries = 0;
  private misses = 0;
  private detours = 0;

  private get tutorial() {
    return Tutorial.share();
  }

  override onLoad() {
    this.light.onMiss = () => this.onShadeTap();
    this.hide();
  }

  override onDisable() {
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
    if (step.isShot && this.isShotOver()) return this.next();
    if (this.givesWay()) return;
    const next = this.isThere(step) ? step : (this.consolation() ?? this.wayBack(seconds));
    if (next === step) this.missing = 0;
    // A list that is drawn anew gives its rows other places.
    const hasMoved = !!next?.maskWidget && widgetOf(next) !== this.widget;
    if (next !== this.shown || hasMoved) this.hide();
    if (!next) {
      this.there = 0;
      this.light.cover(this.begun < ARRIVAL);
      return;
    }
    this.there = isReady ? Number.POSITIVE_INFINITY : this.there + seconds;
    if (next === this.shown) return this.askAgain();
    // An early tap on what comes next counts: it gets fingers before it is lit up.
    if (next.maskWidget || this.isDue(next)) this.show(next);
    else this.light.cover(true);
  }

  /** To a great moment: fingers wait until it has come, and then have it to themselves. */
  private givesWay() {
    const isDue = ViewMan.share().isMomentDue();
    if (!isDue && !ViewMan.share().activedView(FEAST)) return false;
    this.hide();
    this.light.cover(isDue);
    return true;
  }

  /** What leads back is shown at once. */
  private isDue(step: GuideStep) {
    return step !== this.pending || this.there >= step.delay;
  }

  private begin(step: GuideStep) {
    this.pending = step;
    this.there = this.missing = this.begun = 0;
    this.tries = this.misses = this.detours = 0;
    this.asked = Number.POSITIVE_INFINITY;
    if (step.view && !ViewMan.share().activedView(step.view)) enter(step.view);
  }

  private readonly isThere = (step: GuideStep) => {
    if (step.maskWidget) return !!widgetOf(step);
    const views = ViewMan.share();
    return step.triggerValue ? !!views.activedView(step.triggerValue)?.live : !views.activedView('LoadingView');
  };

  private consolation() {
    const found = CONSOLATIONS.find(({ talk }) => this.isThere(talk));
    this.consoled &&= !!found;
    if (!found || !this.consoled) return found?.talk;
    this.exit = found.remedy;
    return this.isThere(found.remedy) ? found.remedy : null;
  }

  /** Stone after stone, until the raid is summed up. */
  private isShotOver() {
    const { script, finished } = this.tutorial;
    const after = script?.[finished + 1];
    return !!after && this.isThere(after);
  }

  /** Nothing for a while: the screen may be on its way. */
  private wayBack(seconds: number) {
    const { tutorial } = this;
    this.missing += seconds;
    if (this.missing < ASTRAY) return null;
    const at = wayOn(tutorial.script!, tutorial.finished, this.isThere);
    const leadsOn = at !== null && at > tutorial.finished;
    // A fight leads on by itself.
    if (!leadsOn && FightSystem.share().activeFight()) return null;
    if (!leadsOn && tutorial.isPart) return this.giveUp();
    if (at === null) return this.missing < LOST ? null : this.wayOut();
    if (leadsOn || this.detours >= PATIENCE) {
      tutorial.finish(Math.max(at, tutorial.finished + 1));
      return null;
    }
    return tutorial.script![at]!;
  }

  /** Whoever has lost or left what he was shown of his own will has seen it. */
  private giveUp() {
    if (this.missing >= GONE) this.tutorial.rest();
    return null;
  }

  /** Nothing leads on from here, but home does. */
  private wayOut() {
    const cross = crossInFront();
    if (!cross || FightSystem.share().activeFight()) return null;
    if (this.exit?.maskWidget !== cross) this.exit = tap(cross, 'TID_GUIDE_DESC_SAY_11', 0, 0);
    return this.exit;
  }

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
    if (step.words) this.writing.start(this.talk.words.node, get(step.words), LETTER);
    this.holdFight(!!step.fightStop);
    this.light.show(this.widget, step);
    this.light.follow(this.isOpen(), this.isDue(step));
  }

  /** Fingers reach everything, whatever is shown. */
  private isOpen() {
    return !!this.shown?.isShot || this.shown === this.exit || this.misses >= PATIENCE;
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

  private onWidgetTap() {
    this.tapped = true;
  }

  /** The tap has done its work by now. */
  private goOn() {
    this.tapped = false;
    const { shown, pending } = this;
    if (!shown) return;
    if (shown !== pending) {
      if (shown !== this.exit) this.detours++;
      this.missing = this.begun = 0;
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

  /** While the bee talks, a tap anywhere goes on; else it goes nowhere, but not for long. */
  private onShadeTap() {
    if (!this.shown || !this.isDue(this.shown)) return;
    if (this.widget) {
      // Whoever has hurried the bee taps once more than it takes.
      if (this.begun > HURRY) this.misses++;
      this.light.point();
    } else if (this.writing.writingBy()) this.writing.speedup(0);
    else if (CONSOLATIONS.some(({ talk }) => talk === this.shown)) {
      this.consoled = true;
      this.hide();
    } else if (this.shown.waits) this.ask();
    else this.next();
  }
}
