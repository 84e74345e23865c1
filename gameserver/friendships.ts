import { friendLimit } from '../src/friends/rules';
import type { Act } from './Act';
import { known } from './config';
import { did, reached } from './deeds';
import type { Player } from './Player';
import { daily, part } from './part';

type Owner = Pick<Act, 'player'>;

/** Friends by their ids. */
export const friendships = part('friends', () => ({ ids: [] as number[] }));

export const requests = part('friendRequests', () => ({
  /** Who would like to be the player's friend. */
  received: [] as number[],
  /** Whom of the computer's players he has asked; they need a moment. */
  sent: [] as number[],
  /** Who has ever been his friend. */
  met: [] as number[],
}));

/** The day's presents of stamina. */
export const gifts = daily('gifts', () => ({
  given: [] as number[],
  /** By giver: 1 waits, 2 has been taken. */
  received: {} as Record<number, 1 | 2>,
  /** Stamina that the player has taken. */
  taken: 0,
}));

export const areFriends = (owner: Owner, id: number) => friendships(owner).ids.includes(id);
/** For so many more friends. */
export const hasRoom = (player: Player, more = 1) => friendships.of(player).ids.length + more <= friendLimit(known);

/** One side of a new friendship. Who comes back after a quarrel is no new friend. */
export function befriend(owner: Owner, id: number) {
  const { ids } = friendships(owner);
  const asked = requests(owner);
  asked.received = asked.received.filter((one) => one !== id);
  asked.sent = asked.sent.filter((one) => one !== id);
  if (ids.includes(id)) return;
  ids.push(id);
  reached(owner, 'friends', ids.length);
  if (asked.met.includes(id)) return;
  asked.met.push(id);
  did(owner, 'friend', 1, id);
}

/** One side of its end. */
export function leave(owner: Owner, id: number) {
  const own = friendships(owner);
  own.ids = own.ids.filter((one) => one !== id);
}
