import type { Act } from './Act';

/**
 * What a feature keeps of each player: `const mine = part('mine', () => ({ ore: 0 }))`, then `mine(act).ore += 5`.
 * `start` is what a new player has.
 */
export const part =
  <T extends object>(name: string, start: () => T) =>
  ({ player }: Pick<Act, 'player'>) => {
    player.parts[name] ??= start();
    return player.parts[name] as T;
  };

/** The same, but new every day. */
export function daily<T extends object>(name: string, start: () => T) {
  const kept = part<{ day: number; today: T }>(name, () => ({ day: 0, today: start() }));
  return (act: Pick<Act, 'player'>) => {
    const own = kept(act);
    if (own.day !== act.player.day) Object.assign(own, { day: act.player.day, today: start() });
    return own.today;
  };
}
