import { FightSystem } from '../battle/FightSystem';
import { ViewMan } from '../core/views/ViewMan';
import { type GuideStep, tap } from './GuideStep';
import { crossInFront, popupInFront } from './spot';
import { Tutorial } from './Tutorial';
import { type IsThere, screenOf, wayOn } from './way';

/** The pending step has been missing for so many seconds: the player is shown the way back. */
const ASTRAY = 2.5;
/** What was offered ends when it can't go on for so long. */
const GONE = 6;
/** Where nothing leads on for so long, and in a window of the player's own, the cross is pointed at. */
const LOST = 15;
/** So many ways back, and the step is left out. */
const DETOURS = 4;

/** They come between the steps of a guide. */
const ON_THE_WAY = ['LoadingView', 'FightView'];

/** Ways out of every dead end: a lost fight, a window that has come between, something that is not there. */
export class Astray {
  /** Seconds since the pending step could be shown, or the player followed a sign. */
  private missing = 0;
  /** Seconds in a window of his own. */
  private away = 0;
  private detours = 0;
  private exit: GuideStep | null = null;

  begin() {
    this.missing = this.detours = 0;
  }
  rest() {
    this.missing = this.away = 0;
  }
  /** The player has tapped what was shown to him. */
  follows(sign: GuideStep) {
    this.missing = 0;
    if (Tutorial.share().script?.includes(sign)) this.detours++;
  }

  /** A window has opened that the guide doesn't know: it is the player's own. */
  isInterrupted() {
    const popup = popupInFront();
    const isKnown = (step: GuideStep) => [screenOf(step), step.triggerValue, step.view].includes(popup as never);
    return !!popup && !ON_THE_WAY.includes(popup) && !Tutorial.share().script?.some(isKnown);
  }
  /** What leads out of it, once he has been there for long. */
  interrupted(seconds: number) {
    this.missing = 0;
    this.away += seconds;
    return this.away < LOST ? null : this.wayOut();
  }

  /**
   * The player is free as soon as the guide has lost him. On the step's own screen it may still come, as a button does
   * that is off until all pets have been shown; and a fight leads on by itself.
   */
  isLost() {
    const step = Tutorial.share().step();
    const isAtPlace = !!step && !!ViewMan.share().activedView(screenOf(step) ?? '');
    return this.missing >= (isAtPlace ? LOST : ASTRAY) && !FightSystem.share().activeFight();
  }

  /** What leads back to the pending step. Nothing for a while: its screen may be on its way. */
  wayBack(seconds: number, isThere: IsThere) {
    const tutorial = Tutorial.share();
    this.away = 0;
    this.missing += seconds;
    if (this.missing < ASTRAY) return null;
    const at = wayOn(tutorial.script!, tutorial.finished, isThere);
    const leadsOn = at !== null && at > tutorial.finished;
    if (!leadsOn && FightSystem.share().activeFight()) return null;
    if (!leadsOn && tutorial.isPart) return this.giveUp();
    if (at === null) return this.missing < LOST ? null : this.wayOut();
    if (leadsOn || this.detours >= DETOURS) {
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
