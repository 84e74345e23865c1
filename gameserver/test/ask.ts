import { play } from '../../src/host/test/play';
import { fill } from '../../src/net/blanks';
import type { Reply } from '../../src/net/operation';
import { type SyncBlocks, syncBlocks } from '../../src/net/records';

/** Asks the game server as the client does, and gives its whole answer; null when none has come. */
export async function ask<Fields>(request: (done: (reply: Reply<Fields> | null) => void) => void) {
  let answer: object | null = null as object | null;
  request((reply) => {
    answer = reply;
  });
  await play(0.2);
  return answer && ({ ...answer, ...fill(syncBlocks, answer) } as Reply<Fields & SyncBlocks>);
}
