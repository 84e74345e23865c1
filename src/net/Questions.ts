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
  isUnderWay: boolean;
  isAnswered: boolean;
}

/** Milliseconds without an answer after which an urgent question goes out once more. */
const SILENCE = 700;

/** What the game asks by itself. Each question is open, and asked again, until it has a good answer: the first one counts. */
export class Questions {
  static readonly share = accountService(
    () => new Questions(),
    (questions) => questions.open.clear(),
  );

  private readonly open = new Map<string, Question>();
  private readonly patience = new Patience(1000);
  private isPausing = false;
  /** Something has stayed without an answer. */
  private isCut = false;

  /** `hear` is called after each try, up to the first that is good. Whoever asks the same meanwhile shares the answer. */
  ask(name: string, send: Question['send'], hear: Hear, isUrgent: () => boolean) {
    const question = this.open.get(name) ?? { send, hears: [], isUnderWay: false, isAnswered: false };
    question.hears.push(hear);
    if (question.hears.length === 1) this.go(name, question);
    host.after(SILENCE, () => {
      if (question.isUnderWay && this.open.has(name) && isUrgent()) this.go(name, question);
    });
  }

  /** The line is there again: what has failed goes out once more, and after a break also what is under way. */
  askAll(isBroken = true) {
    this.patience.after(true);
    this.isCut = false;
    for (const [name, question] of [...this.open]) if (isBroken || !question.isUnderWay) this.go(name, question, true);
  }

  /** The server has answered something: what has stayed without an answer before does not wait any longer. */
  hearAnything() {
    if (this.isCut) this.askAll(false);
  }

  private go(name: string, question: Question, isAgain = false) {
    // The last to be asked is the last to be asked again.
    this.open.delete(name);
    this.open.set(name, question);
    question.isUnderWay = true;
    const hear: Hear = (status, reply) => {
      if (question.isAnswered) return;
      question.isUnderWay = false;
      this.isCut ||= !reply;
      question.isAnswered = ok(reply);
      if (question.isAnswered) this.open.delete(name);
      for (const each of question.hears) attempt('an answer', () => each(status, reply));
      if (!question.isAnswered) this.goOn();
      else if (isAgain) this.askAll(false);
    };
    if (!question.send(hear)) host.after(0, () => hear(0, null));
  }

  /** Asks one that has failed again after a pause. When that works, all follow. */
  private goOn() {
    if (this.isPausing) return;
    this.isPausing = true;
    host.after(this.patience.after(false), () => {
      this.isPausing = false;
      for (const [name, question] of this.open) if (!question.isUnderWay) return this.go(name, question, true);
    });
  }
}

/** Questions that belong together. `open` counts those without a good answer. */
export interface Reading {
  open: number;
  /** The player waits for it. */
  readonly over?: () => void;
}

let current: Reading | null = null;

/** What is asked now belongs to it. */
export const currentReading = () => current;

export function within(reading: Reading | null, work: () => void) {
  const before = current;
  current = reading;
  try {
    work();
  } finally {
    current = before;
  }
}
