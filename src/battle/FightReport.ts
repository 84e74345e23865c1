import { WorldScene } from '../core/app/WorldScene';
import { accountService } from '../core/service';
import { ViewMan } from '../core/views/ViewMan';
import { NetProtocol } from '../net/NetProtocol';
import { ok, type ServerReply } from '../net/operation';

/** So many times a report goes out again to a server that answers other questions. */
const TRIES = 2;
/** Milliseconds after which the player hears that there is no answer: a little more than `whenSure` can take. */
const PATIENCE = 25_000;

/** The player is asked to bring the line back. */
const isCut = () => ViewMan.share().isOpenNetError();

/** Sends the end of a fight to the server, and hands on the answer; null when none has come. */
export type Report<R extends ServerReply = ServerReply> = (heard: (reply: R | null) => void) => unknown;

/** Tells the server how fights have ended. It goes on until there is an answer, also when the player has left the fight. */
export class FightReport {
  static readonly share = accountService(
    () => new FightReport(),
    (reports) => reports.open.clear(),
  );

  /** How reports without an answer begin anew. */
  private readonly open = new Set<() => void>();

  /**
   * After a lost answer, `report` is called again when the player's record is known: it can tell that an earlier one has
   * arrived. `done` gets the answer. It gets null when there is none for long, and can then still get it; and when only a
   * repeated report is refused.
   */
  tell<R extends ServerReply>(report: Report<R>, done: (reply: R | null) => void) {
    let left = TRIES;
    /** Counts the attempts, since only the latest one goes on. */
    let latest = 0;
    const isOpen = () => this.open.has(again);
    const end = (reply: R | null) => {
      this.open.delete(again);
      done(reply);
    };
    const send = () => {
      const attempt = ++latest;
      report((reply) => {
        if (!isOpen()) return;
        if (ok(reply)) end(reply);
        // A player without a line can be refused because another phone plays for him.
        else if (reply && !isCut()) end(latest === 1 ? reply : null);
        else if (attempt === latest) sendWhenSure();
      });
    };
    const sendWhenSure = () => {
      const attempt = ++latest;
      NetProtocol.share().askForPlayer();
      NetProtocol.share().whenSure((isSure) => {
        if (attempt !== latest || !isOpen()) return;
        if (isSure && left > 0) {
          left--;
          send();
        } else if (isCut()) return;
        else if (isSure) end(null);
        else sendWhenSure();
      });
    };
    const again = () => {
      left = TRIES;
      sendWhenSure();
    };
    this.open.add(again);
    send();
    // The world's ticks leave out the time in which the phone sleeps.
    let patience = PATIENCE;
    WorldScene.share().addTimerCallback((_, dt) => {
      if (!isOpen()) return true;
      patience = isCut() ? PATIENCE : patience - dt;
      if (patience <= 0) done(null);
      return patience <= 0;
    });
  }

  /** The line is back. */
  again() {
    for (const again of this.open) again();
  }
}
