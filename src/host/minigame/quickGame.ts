import type { Host } from '../host';
import type { MiniGame } from './MiniGame';
import { factsOf, miniGameHost } from './miniGameHost';

/** What the quick-game hosts have besides. */
export interface QuickGame extends MiniGame {
  exitApplication(options: object): void;
}

/**
 * The client as a quick game, of which OPPO and VIVO have the same idea. `own`: what the host calls otherwise, in the
 * form that the game knows.
 */
export function quickGameHost<Own extends keyof QuickGame>(
  platform: 'oppo' | 'vivo',
  alike: Omit<QuickGame, Own>,
  own: Pick<QuickGame, Own>,
) {
  // Not a copy: the host's object need not list its calls.
  const game: QuickGame = Object.setPrototypeOf(own, alike);
  return {
    ...miniGameHost(game),
    facts: { ...factsOf(game), native: false, platform },
    // Only the device's id is made of it, and players come by their platform's account.
    randomBytes: (count) => Uint8Array.from({ length: count }, () => Math.random() * 256),
    // The player has to open it again.
    restart: () => game.exitApplication({}),
  } satisfies Host;
}
