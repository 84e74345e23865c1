import { zorvPlatform } from '../core/app/zorvPlatform';
import { accountService } from '../core/service';
import { User_base } from '../core/tables/User_base';
import { ViewMan } from '../core/views/ViewMan';
import { ZIndex } from '../core/views/ZIndex';
import { NetProtocol } from '../net/NetProtocol';
import { ok } from '../net/operation';
import { UserSystem } from '../net/UserSystem';
import { Guide } from './Guide';
import type { GuideStep, Script } from './GuideStep';

/** In place of a step: the player has been led through all chapters. */
const LED = 9999;
const CHAPTER = 1000;

/** Above all other screens, until nobody is led any more. */
export const openGuide = () => ViewMan.share().open({ view: 'GuideView', layer: ZIndex.GuidezIndex });

/**
 * Where the player is in the guide, and what comes next. The server keeps that, so that it goes on where it stopped, on
 * any phone.
 */
export class Tutorial {
  static readonly share = accountService(() => new Tutorial());

  /** From 1 on. */
  chapter = 1;
  /** What is being played; null when nobody is led. */
  script: Script | null = null;
  /** How many of its steps are behind the player. */
  finished = 0;

  /** It is one that was offered, and plays no part in the progress through the chapters. */
  isPart = false;
  /** The last key step until the server has confirmed it: it is sent again with the next step. 0 when there is none. */
  private unsaved = 0;

  constructor() {
    const user = UserSystem.share().hostUser();
    const reached = user?.contentBy(User_base.tutorial) ?? LED;
    if (reached >= LED) return;
    this.chapter = Math.floor((user?.contentBy(User_base.game_park_level) ?? 0) / CHAPTER) || 1;
    this.script = Guide[this.chapter - 1]?.stepData ?? [];
    this.finished = reached;
    if (reached >= this.script.length) this.openNextStep();
  }

  /** The player wants to be led through something new. */
  begin(script: Script) {
    Object.assign(this, { script, isPart: true, finished: 0 });
    openGuide();
  }

  step(): GuideStep | null {
    return this.script?.[this.finished] ?? null;
  }

  /** The tab of the chapter; its first two steps only lead there. */
  tab() {
    return this.isPart || this.finished < 2 ? undefined : Guide[this.chapter - 1]?.tab;
  }

  // On the way

  /** The pending step is done, or all before the given one are behind the player. */
  finish(next = this.finished + 1) {
    const { script, finished } = this;
    if (!script) return;
    const keyStep = Math.max(...script.slice(finished, next).map((step) => step.keyStep));
    this.finished = next;
    if (this.isPart) return next >= script.length ? this.rest() : undefined;
    const isLed = keyStep > script.length;
    this.upload(next, isLed ? LED : keyStep);
    if (isLed) this.rest();
    else if (next >= script.length) this.openNextStep();
  }

  /** The server has agreed to what the pending step asks for. */
  deedDone() {
    if (this.step()?.waits) this.finish();
  }

  /**
   * Whoever has won the fight at the end of a chapter need not fight it again, wherever he stops now. He may have won
   * before he used the skill that he was shown.
   */
  fightWon() {
    const { script, isPart } = this;
    if (isPart || !script?.at(-1)?.maskWidget?.startsWith('FightWinView')) return;
    if (this.step()?.maskWidget?.startsWith('FightView')) this.finish();
    this.upload(this.finished, script.length);
  }

  private openNextStep() {
    this.script = Guide[this.chapter]?.stepData ?? null;
    if (!this.script) return this.upload(this.finished, LED);
    this.chapter++;
    this.finished = 0;
  }

  /** Nobody is led any more. */
  rest() {
    this.script = null;
    this.isPart = false;
  }

  private upload(step: number, keyStep: number) {
    const sent = keyStep || this.unsaved;
    this.unsaved = sent;
    NetProtocol.share().uploadTutorial(this.chapter * CHAPTER + step, sent, (_, reply) => {
      if (ok(reply) && this.unsaved === sent) this.unsaved = 0;
      if (keyStep) zorvPlatform?.uploadUserData({ tutorial_step: step });
    });
  }
}
