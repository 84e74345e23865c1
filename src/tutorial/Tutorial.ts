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

/** The step that stands for the end of all chapters. */
const LED = 9999;
const CHAPTER = 1000;

/** Opens the overlay of the guide above all screens. */
export const openGuide = () => ViewMan.share().open({ view: 'GuideView', layer: ZIndex.GuidezIndex });

/**
 * The player's progress in the guide. The server stores it, so the guide goes on at the same place on every device.
 */
export class Tutorial {
  static readonly share = accountService(() => new Tutorial());

  /** The number of the chapter, from 1 on. */
  chapter = 1;
  /** The steps of the running guide; null when there is none. */
  script: Script | null = null;
  /** The number of its steps that are done. */
  finished = 0;

  /** Whether it is an optional guide, which does not count for the progress through the chapters. */
  isPart = false;
  /** The last key step if the server has not confirmed it yet; else 0. It is sent again with the next step. */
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

  /** Begins an optional guide. */
  begin(script: Script) {
    Object.assign(this, { script, isPart: true, finished: 0 });
    openGuide();
  }

  step(): GuideStep | null {
    return this.script?.[this.finished] ?? null;
  }

  /** The tab of the chapter. There is none for its first two steps, which lead to the tab. */
  tab() {
    return this.isPart || this.finished < 2 ? undefined : Guide[this.chapter - 1]?.tab;
  }

  // Progress

  /** Marks the pending step as done, or all steps before `next`. */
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

  /** Called when the server has agreed to a request of the player. This ends a pending step that waits for it. */
  deedDone() {
    if (this.step()?.waits) this.finish();
  }

  /**
   * Called after a won fight. If it is the last one of the chapter, it need not be repeated after a restart. The player
   * can have won before the step that shows a skill was done.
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

  /** Ends the guide. */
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
