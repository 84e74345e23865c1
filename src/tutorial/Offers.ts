import type { AlertData } from '../core/popups/AlertDialog';
import { accountService } from '../core/service';
import { User_base } from '../core/tables/User_base';
import { MINUTE, SECOND } from '../core/time';
import { game } from '../core/views/game';
import { ViewMan } from '../core/views/ViewMan';
import { LockSystem } from '../locks/LockSystem';
import { NetProtocol } from '../net/NetProtocol';
import { ok } from '../net/operation';
import { UserSystem } from '../net/UserSystem';
import { CastleSystem } from '../stage/CastleSystem';
import { StepGuide } from './StepGuide';
import { isInReach } from './spot';
import { Tutorial } from './Tutorial';

/** The most attempts to report an answer to the server. */
const REPORTS = 4;
/** Seconds in which a question has to open. If it does not, it is asked again after a minute. */
const LATE = 10;
/** The id of the guide to the map, which needs a castle that can be upgraded. */
const MAP = 3;

/** Offers the optional guides to new features. The player is asked once for each. */
export class Offers {
  static readonly share = accountService(() => new Offers());

  /** The guides that were started or declined. */
  private readonly answered = readAnswers(UserSystem.share().hostUser()?.contentBy(User_base.tutorial_step));
  private question: { isOpen: boolean; waited: number } | null = null;
  private next = 0;

  /** Whether a question is open. One whose screen has closed without an answer will be asked again. */
  isAsking() {
    if (this.question?.isOpen && !ViewMan.share().activedView('AlertDialogView')) this.question = null;
    return !!this.question;
  }

  /** Checks each second whether the player is at a place with an offer, and no other screen covers it. */
  update(now: number) {
    if (now < this.next && now > this.next - MINUTE) return;
    this.next = now + SECOND;
    if (this.question && !this.question.isOpen && ++this.question.waited > LATE) {
      this.question = null;
      this.next = now + MINUTE;
      return;
    }
    if (Tutorial.share().script || this.isAsking()) return;
    const id = Object.keys(StepGuide).find((key) => !this.answered[key] && isOpen(Number(key)));
    if (id) this.ask(Number(id));
  }

  private ask(id: number) {
    const question = { isOpen: false, waited: 0 };
    this.question = question;
    ViewMan.share().responseEvent({ type: game.evts.STEP_GUIDE_CLOSE_VIEW });
    ViewMan.share().pushView('AlertDialogView', this.questionOf(id), () => {
      question.isOpen = true;
    });
  }

  private questionOf(id: number): AlertData {
    const start = () => {
      this.answer(id);
      Tutorial.share().begin(StepGuide[id]!.stepData);
      return true;
    };
    const decline = (close: () => void) => {
      close();
      this.answer(id);
    };
    return {
      text: `ASK_FOR_STEP_TUTORIAL_${id}`,
      buttons: [{ text: 'START_STEP_TUTORIAL', click: start }],
      close: true,
      closeCallback: decline,
    };
  }

  private answer(id: number) {
    this.question = null;
    this.answered[id] = 1;
    this.upload(REPORTS);
  }

  private upload(left: number) {
    if (!left) return;
    NetProtocol.share().uploadPartTutorial(JSON.stringify(this.answered), (_, reply) => {
      if (!ok(reply)) this.upload(left - 1);
    });
  }
}

/** Whether the feature of a guide is open, and the player is at the place of the offer. */
function isOpen(id: number) {
  const { at } = StepGuide[id]!;
  return isInReach(at) && LockSystem.share().checkStepLock(id) && hasReason(id);
}

function hasReason(id: number) {
  const castles = CastleSystem.share();
  return id !== MAP || castles.passStageId() >= castles.getStageIdByCastleId(1);
}

/** Reads the stored answers. Any other text counts as no answers. */
function readAnswers(text = ''): Record<string, number> {
  try {
    const answers: unknown = JSON.parse(text || '{}');
    return answers && typeof answers === 'object' && !Array.isArray(answers) ? { ...answers } : {};
  } catch {
    return {};
  }
}
