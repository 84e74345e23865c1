import type { PrivateLine } from '../src/net/records';
import type { Act } from './Act';
import type { GameServer } from './GameServer';
import { part } from './part';

const LINE = 6;
/** What friends have written lately; a phone that was away, or off for a moment, finds there what it has missed. */
const KEPT = 100;

export const letters = part('letters', () => ({ lines: [] as PrivateLine[] }));

/** Brings a line to both ends. Do it last: a refusal later on does not take it back. */
export function deliver(server: GameServer, line: PrivateLine) {
  if (server.players.get(line.rid)) {
    server.change(line.rid, (friend) => {
      const own = letters(friend);
      own.lines = [...own.lines, line].slice(-KEPT);
    });
  }
  for (const end of [line.sid, line.rid]) server.push(end, LINE, line);
}

/** Who is no friend any more leaves nothing behind. */
export function forgetLetters(act: Pick<Act, 'player'>, from: number) {
  const own = letters(act);
  own.lines = own.lines.filter(({ sid }) => sid !== from);
}
