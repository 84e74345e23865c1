import type { Act } from './Act';
import type { Player } from './Player';

/** What a feature keeps of each player. */
export interface PerPlayer<T> {
  /** The record of the player who acts, to be read and changed. */
  (act: Pick<Act, 'player'>): T;
  /** Any player's record, to be read only. Reading creates nothing. */
  of(player: Player): Readonly<T>;
}

/** `const mine = perPlayer('mine', () => ({ ore: 0 }))`, then `mine(act).ore += 5`. `start` is what a new player has. */
export function perPlayer<T extends object>(name: string, start: () => T): PerPlayer<T> {
  const kept = ({ parts }: Player) => (parts[name] as T | undefined) ?? start();
  const own = ({ player }: Pick<Act, 'player'>) => {
    const mine = kept(player);
    player.parts[name] = mine;
    return mine;
  };
  return Object.assign(own, { of: kept });
}

/** The same, but it begins anew each day. */
export function daily<T extends object>(name: string, start: () => T): PerPlayer<T> {
  const kept = perPlayer(name, () => ({ day: 0, today: start() }));
  const own = (act: Pick<Act, 'player'>) => {
    const mine = kept(act);
    if (mine.day !== act.player.day) Object.assign(mine, { day: act.player.day, today: start() });
    return mine.today;
  };
  const of = (player: Player) => {
    const { day, today } = kept.of(player);
    return day === player.day ? today : start();
  };
  return Object.assign(own, { of });
}
