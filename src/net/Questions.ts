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

/** What the game asks by itself. Each question is open, and asked again, until it has a good answer. */
export class Questions {
  static readonly share = accountService(
    () => new Questions(),
    (questions) => questions.open.clear(),
  );

  private readonly open = new Map<string, Question>();
  private readonly patience = new Patience(1000);
  private isPausing = false;

  /** `hear` is called after each try, up to the first that is good. Whoever asks the same meanwhile shares the answer. */
  ask(name: string, send: Question['send'], hear: Hear) {
    const asked = this.open.get(name);
    if (asked) asked.hears.push(hear);
    else this.go(name, { send, hears: [hear], isUnderWay: false, isAnswered: false });
  }

  /** The line is there again: all go out once more, also those whose answers may have been lost. The first one counts. */
  askAll(isLost = (_question: Question) => true) {
    this.patience.after(true);
    for (const [name, question] of [...this.open]) if (isLost(question)) this.go(name, question, true);
  }

  private go(name: string, question: Question, isAgain = false) {
    // The last to be asked is the last to be asked again.
    this.open.delete(name);
    this.open.set(name, question);
    question.isUnderWay = true;
    const hear: Hear = (status, reply) => {
      if (question.isAnswered) return;
      question.isUnderWay = false;
      question.isAnswered = ok(reply);
      if (question.isAnswered) this.open.delete(name);
      for (const each of question.hears) attempt('an answer', () => each(status, reply));
      if (!question.isAnswered) this.goOn();
      else if (isAgain) this.askAll(({ isUnderWay }) => !isUnderWay);
    };
    if (!question.send(hear)) host.after(0, () => hear(0, null));
  }

  /** Asks one that has failed again after a pause. When that works, all of them follow. */
  private goOn() {
    if (this.isPausing) return;
    this.isPausing = true;
    host.after(this.patience.after(false), () => {
      this.isPausing = false;
      const [next] = [...this.open].filter(([, { isUnderWay }]) => !isUnderWay);
      if (next) this.go(...next, true);
    });
  }
}

/** Questions that belong together. `open` counts those without a good answer. */
export interface Reading {
  open: number;
  /** The client has thought of them itself, since something was lost. */
  readonly isOwn: boolean;
  readonly over: () => void;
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
