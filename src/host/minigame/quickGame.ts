import type { Host } from '../host';
import type { MiniGame } from './MiniGame';
import { factsOf, miniGameHost } from './miniGameHost';

/** What the quick-game hosts have in addition. */
export interface QuickGame extends MiniGame {
  exitApplication(options: object): void;
}

/**
 * The client as a quick game, which is much the same on OPPO and VIVO. `own` has the calls that differ on the host, in
 * the form that the game uses.
 */
export function quickGameHost<Own extends keyof QuickGame>(
  platform: 'oppo' | 'vivo',
  alike: Omit<QuickGame, Own>,
  own: Pick<QuickGame, Own>,
) {
  // Not a copy, since the calls of the host's object may not be enumerable.
  const game: QuickGame = Object.setPrototypeOf(own, alike);
  const facts = factsOf(game);
  return {
    ...miniGameHost(game),
    // Quick games run on Android alone, by whatever name the maker calls his system.
    facts: { ...facts, os: facts.os === 'other' ? 'android' : facts.os, native: false, platform },
    // Good enough here: only the device's id is made of these, and players log in by their platform's account.
    randomBytes: (count) => Uint8Array.from({ length: count }, () => Math.random() * 256),
    // The host can only close the game; the player has to open it again.
    restart: () => game.exitApplication({}),
  } satisfies Host;
}
