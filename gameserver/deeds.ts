import type { Act } from './Act';
import type { Player } from './Player';
import { daily, perPlayer } from './perPlayer';

/** What is counted of all that players do, for tasks, goals and achievements. */
export type Deed =
  // On the road, and on the map
  | 'boss'
  | 'castleOre'
  // Levels of the hero's skills
  | 'skill'
  // At the smith's
  | 'forge'
  | 'refine'
  // Stars that pets gained, and pets taken apart
  | 'petStar'
  | 'petMelt'
  | 'adventure'
  // In the mine: turns at the rock, what they brought, and players caught for it
  | 'dig'
  | 'mineOre'
  | 'capture'
  // Raids on others, with the towers that fell after the first one, and raids by others
  | 'raid'
  | 'breach'
  | 'revenge'
  | 'wanted'
  | 'raided'
  | 'arena'
  | 'arenaWin'
  | 'friend'
  | 'invitation'
  | 'cardPrize'
  // `Act` itself counts these: stamina paid, and gold given
  | 'stamina'
  | 'gold';

/**
 * Heights that are reached, not counted: the highest adventure title, all titles together, friends at one time, pets
 * ever had, the refining levels of all pieces. Others, as the levels of pets, are read from the player's record.
 */
export type Height = 'title' | 'titles' | 'friends' | 'pets' | 'refining';

type Counts<Name extends string> = Partial<Record<Name, number>>;

const counted = perPlayer<Counts<Deed>>('deeds', () => ({}));
const countedToday = daily<Counts<Deed>>('deedsToday', () => ({}));
const heights = perPlayer<Counts<Height>>('heights', () => ({}));
/** How often each was done with each other player. */
const others = perPlayer<Partial<Record<Deed, Record<number, number>>>>('deedsToOthers', () => ({}));

/** Counts a deed, for whatever reads the counts. `other` is the id of the other player who took part. */
export function did(act: Pick<Act, 'player'>, deed: Deed, times = 1, other?: number) {
  for (const counts of [counted(act), countedToday(act)]) counts[deed] = (counts[deed] ?? 0) + times;
  if (other === undefined) return;
  others(act)[deed] ??= {};
  const met = others(act)[deed]!;
  met[other] = (met[other] ?? 0) + times;
}

/** Notes how high something is now; the highest value stays. */
export function reached(act: Pick<Act, 'player'>, height: Height, level: number) {
  const own = heights(act);
  own[height] = Math.max(own[height] ?? 0, level);
}

/** How often a player has done it so far. */
export const timesOf = (player: Player, deed: Deed) => counted.of(player)[deed] ?? 0;

/** How often a player has done it today. */
export const timesToday = (player: Player, deed: Deed) => countedToday.of(player)[deed] ?? 0;

export const heightOf = (player: Player, height: Height) => heights.of(player)[height] ?? 0;

const timesWith = (player: Player, deed: Deed) => Object.entries(others.of(player)[deed] ?? {});

/** The ids of all with whom a player has done it. */
export const metIn = (player: Player, deed: Deed) => timesWith(player, deed).map(([id]) => Number(id));

/** The player with whom he has done it most often, and how often. */
export function mostWith(player: Player, deed: Deed) {
  const [most] = timesWith(player, deed).sort(([, a], [, b]) => b - a);
  return most && { id: Number(most[0]), times: most[1] };
}
