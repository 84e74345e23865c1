import type { Act } from './Act';
import type { Player } from './Player';
import { part } from './part';

/** What players do that somebody may count: tasks, goals, achievements. */
export type Deed = 'boss' | 'forge' | 'castleOre';

const counted = part<Partial<Record<Deed, number>>>('deeds', () => ({}));

/** A feature tells here that something was done, where it is done, and needs not know who counts it. */
export function did(act: Act, deed: Deed, times = 1) {
  const counts = counted(act);
  counts[deed] = (counts[deed] ?? 0) + times;
}

/** How often a player has done it so far. */
export const timesOf = (player: Player, deed: Deed) => (player.parts.deeds as ReturnType<typeof counted>)?.[deed] ?? 0;
