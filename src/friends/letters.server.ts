import type { Act } from '../../gameserver/Act';
import type { GameServer } from '../../gameserver/GameServer';
import { perPlayer } from '../../gameserver/perPlayer';
import type { Numbered } from '../net/contract';
import type { PrivateLine } from '../net/records';

type Letter = Numbered<PrivateLine>;

const LINE = 6;
/** How many lines are kept of each friend. */
const KEPT = 100;

/** The latest lines of friends, for a phone that was off or away when they came. */
export const letters = perPlayer('letters', () => ({ lines: [] as Letter[] }));

/** Keeps a line. When a friend has written too many, the oldest of his own goes. */
export function keepLine(act: Pick<Act, 'player'>, line: Letter) {
  const own = letters(act);
  const isHis = ({ sid }: Letter) => sid === line.sid;
  own.lines.push(line);
  if (own.lines.filter(isHis).length > KEPT) own.lines.splice(own.lines.findIndex(isHis), 1);
}

/** Brings a line to both ends. */
export function deliver(server: GameServer, line: Letter) {
  if (server.players.get(line.rid)) server.change(line.rid, (friend) => keepLine(friend, line));
  for (const end of [line.sid, line.rid]) server.push(end, LINE, line);
}

/** Deletes the lines of somebody who is no friend any more. */
export function forgetLetters(act: Pick<Act, 'player'>, from: number) {
  const own = letters(act);
  own.lines = own.lines.filter(({ sid }) => sid !== from);
}
