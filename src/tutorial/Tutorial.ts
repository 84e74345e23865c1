import { zorvPlatform } from '../core/app/zorvPlatform';
import type { AlertData } from '../core/popups/AlertDialog';
import type { Guide as Leader } from '../core/room';
import { accountService } from '../core/service';
import { User_base } from '../core/tables/User_base';
import { game } from '../core/views/game';
import { ViewMan } from '../core/views/ViewMan';
import { isComponent } from '../engine';
import { LockSystem } from '../guide/LockSystem';
import { NetProtocol } from '../net/NetProtocol';
import { ok } from '../net/operation';
import { UserSystem } from '../net/UserSystem';
import { CastleSystem } from '../stage/CastleSystem';
import { Guide } from './Guide';
import type { GuideStep, Script } from './GuideStep';
import { StepGuide } from './StepGuide';

/** In place of a step: the player has been led through all chapters. */
const LED = 9999;
const CHAPTER = 1000;
/** How often the server is told that an offer was answered, until it says that it knows. */
const REPORTS = 4;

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

  /** The optional guide that is offered or played. */
  private part = 0;
  private question: { asked: boolean } | null = null;
  /** Those that were started or declined. */
  private readonly partsDone: Record<string, number>;
  private queue: number[] = [];

  constructor() {
    const user = UserSystem.share().hostUser();
    this.partsDone = readParts(user?.contentBy(User_base.tutorial_step) ?? '');
    const reached = user?.contentBy(User_base.tutorial) ?? LED;
    if (reached >= LED) return;
    this.chapter = Math.floor((user?.contentBy(User_base.game_park_level) ?? 0) / CHAPTER) || 1;
    this.script = Guide[this.chapter - 1] ?? [];
    this.finished = reached;
    if (reached >= this.script.length) this.openNextStep();
  }

  state(): ReturnType<Leader['state']> {
    if (this.script) return 'leads';
    return this.isAsking() ? 'offers' : null;
  }
  /** The optional guides play no part in the progress through the chapters. */
  isActivePart() {
    return !!this.script && this.part > 0;
  }
  step(): GuideStep | null {
    return this.script?.[this.finished] ?? null;
  }

  // On the way

  /** The pending step is done, or all before the given one are behind the player. */
  finish(next = this.finished + 1) {
    const { script, finished } = this;
    if (!script) return;
    const keyStep = Math.max(...script.slice(finished, next).map((step) => step.keyStep));
    this.finished = next;
    if (this.part) return next >= script.length ? this.rest() : undefined;
    const isLed = keyStep > script.length;
    this.upload(next, isLed ? LED : keyStep);
    if (isLed) this.rest();
    else if (next >= script.length) this.openNextStep();
  }

  /** The server has agreed to what the pending step asks for. */
  deedDone() {
    if (this.step()?.waits) this.finish();
  }

  /** Whoever has won the fight at the end of a chapter need not fight it again, wherever he stops now. */
  fightWon() {
    const { script, part } = this;
    const isFight = script?.at(-1)?.maskWidget?.startsWith('FightWinView');
    if (isFight && !part) this.upload(this.finished, script!.length);
  }

  private openNextStep() {
    this.script = Guide[this.chapter] ?? null;
    if (!this.script) return this.upload(this.finished, LED);
    this.chapter++;
    this.finished = 0;
  }

  private rest() {
    this.script = null;
    this.part = 0;
  }

  private upload(step: number, keyStep: number) {
    NetProtocol.share().uploadTutorial(this.chapter * CHAPTER + step, keyStep, () => {
      if (keyStep) zorvPlatform?.uploadUserData({ tutorial_step: step });
    });
  }

  // What is offered later

  /** On this screen the player may be asked whether to be led through what has opened with his level. */
  offerOn(view: string) {
    if (view === 'ScrollMapView' && !hasFirstCastle()) return;
    for (const [key, { view: place, stepData }] of Object.entries(StepGuide)) {
      const id = Number(key);
      const isWaiting = this.partsDone[key] || this.part === id || this.queue.includes(id);
      const isOpen = place === view && !isWaiting && LockSystem.share().checkStepLock(id);
      if (isOpen && stepData.every(isBuilt)) this.queue.push(id);
    }
    this.offerNext();
  }

  private offerNext() {
    const views = ViewMan.share();
    // Another question is open; this one comes another time.
    if (this.script || this.isAsking() || views.activedView('AlertDialogView')) return;
    const id = this.queue.shift();
    this.part = id ?? 0;
    if (!id) return;
    views.responseEvent({ type: game.evts.STEP_GUIDE_CLOSE_VIEW });
    const question = { asked: false };
    this.question = question;
    const asked = () => {
      question.asked = true;
    };
    views.pushView('AlertDialogView', this.questionFor(id), asked);
  }

  private questionFor(id: number): AlertData {
    const start = () => {
      this.answer(id);
      this.part = id;
      this.script = StepGuide[id]!.stepData;
      this.finished = 0;
      return true;
    };
    const decline = (close: () => void) => {
      close();
      this.answer(id);
      this.offerNext();
    };
    return {
      text: `ASK_FOR_STEP_TUTORIAL_${id}`,
      buttons: [{ text: 'START_STEP_TUTORIAL', click: start }],
      close: true,
      closeCallback: decline,
    };
  }

  /** A question that went with its screen was not answered: it is asked again. */
  private isAsking() {
    if (!this.question) return false;
    if (!this.question.asked || ViewMan.share().activedView('AlertDialogView')) return true;
    this.question = null;
    this.part = 0;
    return false;
  }

  /** It is not offered again, however the player answers. */
  private answer(id: number) {
    this.question = null;
    this.part = 0;
    this.partsDone[id] = 1;
    this.uploadParts(REPORTS);
  }

  private uploadParts(left: number) {
    if (!left) return;
    NetProtocol.share().uploadPartTutorial(JSON.stringify(this.partsDone), (_, reply) => {
      if (!ok(reply)) this.uploadParts(left - 1);
    });
  }
}

const hasFirstCastle = () => {
  const castles = CastleSystem.share();
  return castles.passStageId() >= castles.getStageIdByCastleId(1);
};

const isBuilt = ({ maskWidget, triggerValue }: GuideStep) =>
  [maskWidget?.split('.')[0], triggerValue].every((screen) => !screen || isComponent(screen));

function readParts(text: string): Record<string, number> {
  try {
    const parts: unknown = JSON.parse(text || '{}');
    return parts && typeof parts === 'object' && !Array.isArray(parts) ? { ...parts } : {};
  } catch {
    return {};
  }
}
