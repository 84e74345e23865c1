import type { Act } from './Act';
import type { Player } from './Player';
import { daily, part } from './part';

/** What players do that somebody may count: tasks, goals, achievements. */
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
  // `Act` itself tells of these: stamina paid, and gold given
  | 'stamina'
  | 'gold';

/**
 * What is not counted but reached: the highest adventure title, all titles together, friends at one time, pets of all
 * times, the refining levels of all pieces. What stands in the player's record, such as the levels of pets, is read there.
 */
export type Height = 'title' | 'titles' | 'friends' | 'pets' | 'refining';

type Counts<Name extends string> = Partial<Record<Name, number>>;

const counted = part<Counts<Deed>>('deeds', () => ({}));
const countedToday = daily<Counts<Deed>>('deedsToday', () => ({}));
const heights = part<Counts<Height>>('heights', () => ({}));
/** How often it was done to whom. */
const others = part<Partial<Record<Deed, Record<number, number>>>>('deedsToOthers', () => ({}));

/**
 * A feature tells here that something was done, where it is done, and needs not know who counts it. `other` is the id of
 * the player to whom, or by whom.
 */
export function did(act: Pick<Act, 'player'>, deed: Deed, times = 1, other?: number) {
  for (const counts of [counted(act), countedToday(act)]) counts[deed] = (counts[deed] ?? 0) + times;
  if (other === undefined) return;
  others(act)[deed] ??= {};
  const met = others(act)[deed]!;
  met[other] = (met[other] ?? 0) + times;
}

/** A feature tells here how high something stands now; the highest counts. */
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

/** With whom he has done it most often, and how often. */
export function mostWith(player: Player, deed: Deed) {
  const [most] = timesWith(player, deed).sort(([, a], [, b]) => b - a);
  return most && { id: Number(most[0]), times: most[1] };
}
