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

  /** Reports without an answer: each tells again. */
  private readonly open = new Set<() => void>();

  /**
   * After a lost answer, `send` is called again when the player's record is known: it can tell that an earlier report has
   * arrived. `done` gets the answer. It gets null when there is none for long, and can then still get it; and when only a
   * repeated report is refused.
   */
  tell<R extends ServerReply>(send: Report<R>, done: (reply: R | null) => void) {
    let left = TRIES;
    /** Counts what has been tried, since only the latest attempt goes on. */
    let latest = 0;
    const end = (reply: R | null) => {
      this.open.delete(again);
      done(reply);
    };
    const go = () => {
      const attempt = ++latest;
      send((reply) => {
        if (!this.open.has(again)) return;
        // A player without a line can be refused because another phone plays for him.
        if (ok(reply) || (reply && !isCut())) end(ok(reply) || latest === 1 ? reply : null);
        else if (attempt === latest) look();
      });
    };
    const look = () => {
      const attempt = ++latest;
      NetProtocol.share().askForPlayer();
      NetProtocol.share().whenSure((isSure) => {
        if (attempt !== latest || !this.open.has(again)) return;
        if (isSure && left--) return go();
        if (isCut()) return;
        if (isSure) end(null);
        else look();
      });
    };
    const again = () => {
      left = TRIES;
      look();
    };
    this.open.add(again);
    go();
    // The world's ticks leave out the time in which the phone sleeps.
    let patience = PATIENCE;
    WorldScene.share().addTimerCallback((_, dt) => {
      if (!this.open.has(again)) return true;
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
