import { changed } from '../core/changes';
import { accountService, service } from '../core/service';
import { type Id, isSomebody } from '../core/tables/Id';
import { ViewMan } from '../core/views/ViewMan';
import { NetProtocol } from '../net/NetProtocol';
import { Network } from '../net/Network';
import type { ChatContent } from '../net/records';
import { DanmakuChat } from './DanmakuChat';
import type { Mode } from './rules';

/** Kept until the game is closed, even when another player logs in. */
const remembered = service(() => ({
  blocked: new Set<string>(),
  /** When the last line of each mode was said. */
  said: new Map<Mode, number>(),
}));

/** What all players of the zone say to each other, since the login. */
export class Chat {
  static readonly share = accountService(() => new Chat());

  readonly lines: ChatContent[] = [];
  private news = 0;

  /** Called for each new line, also for the player's own. */
  push(line: ChatContent) {
    if (!isSomebody(line.sid) || this.checkBlacklist(line.sid)) return;
    if (line.mtp > 1) DanmakuChat.share().push(line);
    this.lines.push(line);
    if (!ViewMan.share().activedView('ChatView')) this.news++;
    changed(Chat);
  }

  /** Sends a line, which shows when the server has sent it to all. Calls back with the reason of a refusal, or 0. */
  send(text: string, mode: Mode, answered: (code: number) => void) {
    return NetProtocol.share().sendWorldChatContent(text, mode, (code) => {
      if (!code) remembered().said.set(mode, Network.time());
      answered(code);
    });
  }
  /** Milliseconds since the last line of that mode. */
  silence(mode: Mode) {
    return Network.time() - (remembered().said.get(mode) ?? 0);
  }

  // What the player has not seen

  countByNew() {
    return this.news;
  }
  clearNewsCount() {
    this.news = 0;
    changed(Chat);
  }

  // Players whose lines are not shown

  addByBlacklist(uid: Id) {
    remembered().blocked.add(String(uid));
  }
  checkBlacklist(uid: Id) {
    return remembered().blocked.has(String(uid));
  }
}
