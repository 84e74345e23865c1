import type { LeafBadge } from '../locks/Badge';
import { FriendSystem } from './FriendSystem';

export const HOME = 'HomeView/back/left/float';

/** Friends who have written something. */
export const unreadLines: LeafBadge = {
  count: () => FriendSystem.share().unreadFriends().length,
  at: [`${HOME}/private`, `${HOME}/friend`],
};

export const badges: readonly LeafBadge[] = [
  unreadLines,
  { count: () => FriendSystem.share().newsCountByGetVit(), at: [`${HOME}/friend`] },
  { count: () => FriendSystem.share().numberOfAskFriend(), at: ['FriendView/back/root/top/news'] },
];
