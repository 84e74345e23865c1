import { FightSystem } from '../battle/FightSystem';
import { ViewMan } from '../core/views/ViewMan';
import { type GuideStep, tap } from './GuideStep';
import { crossInFront, popupInFront } from './spot';
import { Tutorial } from './Tutorial';
import { type IsThere, screenOf, wayOn } from './way';

/** Seconds without the pending step after which the player is shown the way back. */
const ASTRAY = 2.5;
/** Seconds without the pending step after which an optional guide ends. */
const GONE = 6;
/** Seconds without any way on, or in a window that the player has opened, after which the hand points at its cross. */
const LOST = 15;
/** The number of ways back after which the step is skipped. */
const DETOURS = 4;

/** Screens that can open between the steps of a guide. */
const ON_THE_WAY = ['LoadingView', 'FightView'];

/** Leads the player back to the guide, as after a lost fight, from another window, or when something is missing. */
export class Astray {
  /** Seconds since the pending step could last be shown, or the player last followed a hint. */
  private missing = 0;
  /** Seconds in a window that the player has opened. */
  private away = 0;
  private detours = 0;
  /** The way back that the player has taken last, until it leads to a step of the guide or to a fight. */
  private taken: GuideStep | null = null;
  private exit: GuideStep | null = null;

  begin() {
    this.missing = this.detours = 0;
  }
  rest() {
    this.missing = this.away = 0;
    this.taken = null;
  }
  /** Called when the player has tapped the thing that was pointed at. */
  follows(sign: GuideStep) {
    this.missing = 0;
    this.taken = sign;
    if (Tutorial.share().script?.includes(sign)) this.detours++;
  }

  /** Whether the front window is not part of the guide, so that the player must have opened it. */
  isInterrupted() {
    const popup = popupInFront();
    const isKnown = (step: GuideStep) => [screenOf(step), step.triggerValue, step.view].includes(popup as never);
    return !!popup && !ON_THE_WAY.includes(popup) && !Tutorial.share().script?.some(isKnown);
  }
  /** The step that closes such a window, if the player has been there for long. */
  interrupted(seconds: number) {
    this.missing = 0;
    this.away += seconds;
    return this.away < LOST ? null : this.wayOut();
  }

  /**
   * Whether the pending step has been missing for so long that the player may do anything. On the step's own screen that
   * takes longer, since a button can still be disabled there. A fight ends by itself, so it does not count.
   */
  isLost() {
    const step = Tutorial.share().step();
    const isAtPlace = !!step && !!ViewMan.share().activedView(screenOf(step) ?? '');
    return this.missing >= (isAtPlace ? LOST : ASTRAY) && !FightSystem.share().activeFight();
  }

  /** The step that leads back to the pending one. At first there is none, as the screen may still be loading. */
  wayBack(seconds: number, isThere: IsThere) {
    const tutorial = Tutorial.share();
    const isFighting = !!FightSystem.share().activeFight();
    if (isFighting) this.taken = null;
    this.away = 0;
    this.missing += seconds;
    if (this.missing < ASTRAY) return null;
    const at = wayOn(tutorial.script!, tutorial.finished, isThere);
    const leadsOn = at !== null && at > tutorial.finished;
    if (!leadsOn && isFighting) return null;
    if (!leadsOn && tutorial.isPart) return this.giveUp();
    if (at === null) return this.missing < LOST ? null : this.wayOut();
    const isInVain = tutorial.script![at] === this.taken;
    if (leadsOn || isInVain || this.detours >= DETOURS) {
      tutorial.finish(Math.max(at, tutorial.finished + 1));
      return null;
    }
    return tutorial.script![at]!;
  }

  private giveUp() {
    if (this.missing >= GONE) Tutorial.share().rest();
    return null;
  }

  private wayOut() {
    const cross = crossInFront();
    if (!cross || FightSystem.share().activeFight()) return null;
    if (this.exit?.maskWidget !== cross) this.exit = tap(cross, 'TID_GUIDE_DESC_SAY_11', 0, 0);
    return this.exit;
  }
}
