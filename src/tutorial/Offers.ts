import type { AlertData } from '../core/popups/AlertDialog';
import { accountService } from '../core/service';
import { User_base } from '../core/tables/User_base';
import { SECOND } from '../core/time';
import { game } from '../core/views/game';
import { ViewMan } from '../core/views/ViewMan';
import { entrances } from '../guide/entrances';
import { LockSystem } from '../guide/LockSystem';
import { Visits } from '../guide/Visits';
import { Greetings } from '../home/Greetings';
import { NetProtocol } from '../net/NetProtocol';
import { ok } from '../net/operation';
import { UserSystem } from '../net/UserSystem';
import { CastleSystem } from '../stage/CastleSystem';
import { StepGuide } from './StepGuide';
import { isInReach } from './spot';
import { Tutorial } from './Tutorial';

/** How often the server is told of an answer, until it says that it knows. */
const REPORTS = 4;
/** So many seconds a question may take to open. Then it has not come, and is asked again after so many others. */
const LATE = 10;
const ANOTHER_TIME = 60;
/** What else greets the player comes first: so many seconds nothing has opened over the screen. */
const CALM = 3;
/** The guide to the map needs a castle that can be raised. */
const MAP = 3;

/** Asks the player, once for each, whether to be led through what his level has opened. */
export class Offers {
  static readonly share = accountService(() => new Offers());

  /** Those that were started or declined. */
  private readonly answered = readAnswers(UserSystem.share().hostUser()?.contentBy(User_base.tutorial_step));
  private question: { isOpen: boolean; waited: number } | null = null;
  private next = 0;
  private calm = 0;

  /** A question that went with its screen was not answered: it is asked again. */
  isAsking() {
    if (this.question?.isOpen && !ViewMan.share().activedView('AlertDialogView')) this.question = null;
    return !!this.question;
  }

  /** Waits for a moment in which the player sees the screen and nothing over it. */
  update(now: number) {
    if (now < this.next && now > this.next - SECOND) return;
    this.next = now + SECOND;
    if (this.question && !this.question.isOpen && ++this.question.waited > LATE) {
      this.question = null;
      this.calm = -ANOTHER_TIME;
    }
    if (Tutorial.share().script || this.isAsking()) return;
    const [id] = Object.keys(StepGuide).filter((key) => !this.answered[key] && isOpen(Number(key)));
    this.calm = id && !Greetings.share().isEnough() ? this.calm + 1 : 0;
    if (id && this.calm > CALM) this.ask(Number(id));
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

/** The feature has opened, and the player is where it is offered. Who has found it by himself is offered nothing. */
function isOpen(id: number) {
  const { at } = StepGuide[id]!;
  return isInReach(at) && LockSystem.share().checkStepLock(id) && hasReason(id) && !isFound(id);
}
const isFound = (id: number) =>
  entrances().some(({ lock, view }) => lock?.guide === id && !!view && Visits.share().last(view) > 0);

function hasReason(id: number) {
  const castles = CastleSystem.share();
  return id !== MAP || castles.passStageId() >= castles.getStageIdByCastleId(1);
}

/** Whatever the text holds; what is no list of answers is none. */
function readAnswers(text = ''): Record<string, number> {
  try {
    const answers: unknown = JSON.parse(text || '{}');
    return answers && typeof answers === 'object' && !Array.isArray(answers) ? { ...answers } : {};
  } catch {
    return {};
  }
}
