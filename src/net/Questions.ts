import { attempt } from '../core/attempt';
import { Patience } from '../core/Patience';
import { accountService } from '../core/service';
import { host } from '../host/host';
import { ok, type ServerReply } from './operation';

export type Hear = (status: number, reply: ServerReply | null) => void;

interface Question {
  /** Returns false when nothing was sent. */
  readonly send: (hear: Hear) => boolean;
  readonly hears: Hear[];
  tries: number;
  isAnswered: boolean;
}

/** Milliseconds without an answer after which a question is asked once more; the first answer counts. */
const SILENCE = 1500;
/** How often each is asked, and how many at a time while none of them is answered. */
const TRIES = 6;
const AT_ONCE = 3;

/** What the game asks by itself goes out at once. What fails is asked again: first a few, and when one works, all. */
export class Questions {
  static readonly share = accountService(() => new Questions());

  /** Those that go out soon, or wait to be asked again; each once, however many have asked it by then. */
  private readonly waiting = new Map<string, Question>();
  private readonly patience = new Patience(1000);
  private isPausing = false;

  /** `hear` is called after each try, up to the first that is good. With `isJoint` it can share its answer with others. */
  ask(name: string, send: Question['send'], hear: Hear, isJoint: boolean) {
    const asked = this.waiting.get(name);
    if (asked) return void asked.hears.push(hear);
    const question = { send, hears: [hear], tries: 0, isAnswered: false };
    this.waiting.set(name, question);
    if (isJoint) host.after(0, () => question.tries || this.go(name, question));
    else this.go(name, question);
  }

  /** The line is there again: all that wait go out. */
  askAll() {
    this.patience.after(true);
    for (const [name, question] of [...this.waiting]) this.go(name, question);
  }

  private go(name: string, question: Question) {
    this.waiting.delete(name);
    if (Questions.share() !== this) return;
    const isAgain = question.tries++ > 0;
    const stop = host.after(SILENCE, () => this.keep(name, question));
    const hear: Hear = (status, reply) => {
      if (question.isAnswered) return;
      stop();
      question.isAnswered = ok(reply);
      // It can wait to be asked once more.
      if (question.isAnswered && this.waiting.get(name) === question) this.waiting.delete(name);
      for (const each of question.hears) attempt('an answer', () => each(status, reply));
      if (!question.isAnswered) this.keep(name, question);
      else if (isAgain) this.askAll();
    };
    if (!question.send(hear)) hear(0, null);
  }

  /** Keeps one without an answer until some are asked again. */
  private keep(name: string, question: Question) {
    const other = this.waiting.get(name);
    if (question.isAnswered || other === question || question.tries >= TRIES) return;
    if (other) {
      other.hears.push(...question.hears);
      question.isAnswered = true;
    } else this.waiting.set(name, question);
    if (this.isPausing) return;
    this.isPausing = true;
    host.after(this.patience.after(false), () => {
      this.isPausing = false;
      const all = [...this.waiting];
      this.waiting.clear();
      for (const [each, one] of all.slice(0, AT_ONCE)) this.go(each, one);
      for (const [each, one] of all.slice(AT_ONCE)) this.keep(each, one);
    });
  }
}
