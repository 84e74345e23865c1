import type { Act } from '../../gameserver/Act';
import { known } from '../../gameserver/config';
import { did, reached } from '../../gameserver/deeds';
import type { Player } from '../../gameserver/Player';
import { everybody } from '../../gameserver/people';
import { daily, perPlayer } from '../../gameserver/perPlayer';
import { friendLimit } from './rules';

type Owner = Pick<Act, 'player'>;

/** Friends by their ids. */
export const friendships = perPlayer('friends', () => ({ ids: [] as number[] }));

export const requests = perPlayer('friendRequests', () => ({
  /** Those who have asked the player. */
  received: [] as number[],
  /** The computer's players whom he has asked, and who have not answered yet. */
  sent: [] as number[],
  /** All who were ever his friends. */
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
/** Whether the player can have so many more friends. */
export const hasRoom = (player: Player) => friendships.of(player).ids.length < friendLimit(known);

/** How many people there are who have never been friends of the player. */
export function strangersTo(act: Act) {
  const known = [act.player.id, ...requests(act).met];
  return everybody(act.server).filter(({ fuid }) => !known.includes(fuid)).length;
}

/** One side of a new friendship. Somebody who was a friend before does not count as a new one. */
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

/** Ends one side of a friendship. */
export function leave(owner: Owner, id: number) {
  const own = friendships(owner);
  own.ids = own.ids.filter((one) => one !== id);
}
