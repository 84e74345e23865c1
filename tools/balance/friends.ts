/*
 * Runs one round of requests over an adventurer's friend list: gifts out, gifts in, then an
 * application to the first recommended player, if there is one.
 */
import type { FriendRecord } from '../../src/net/operations/friends';
import type { PlayerCard } from '../../src/net/records';
import type { Adventurer } from './Adventurer';

/** Adds a new friend each time, and gives and takes stamina. */
export function meetFriends(adventurer: Adventurer) {
  const friends = adventurer.ask<{ is: FriendRecord[] }>('friend_info')?.is ?? [];
  const idsOf = (some: readonly FriendRecord[]) => some.map(({ fuid }) => fuid);
  // A friend whose `gv` is missing or zero is picked here, while `bgv` below must be exactly 1.
  adventurer.ask('give_give', { uids: idsOf(friends.filter(({ gv }) => !gv)) });
  adventurer.ask('give_get', { uids: idsOf(friends.filter(({ bgv }) => bgv === 1)) });
  const [stranger] = adventurer.ask<{ is: PlayerCard[] }>('friend_recommend_info')?.is ?? [];
  if (stranger) adventurer.ask('friend_apply', { fuid: stranger.fuid });
}
