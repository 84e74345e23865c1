import type { LeafBadge } from '../locks/Badge';
import { Chat } from './Chat';

export const CHAT_BUTTON = 'HomeView/back/left/float/chat';

/** Lines that the player has not seen. */
export const badges: readonly LeafBadge[] = [{ count: () => Chat.share().countByNew(), at: [CHAT_BUTTON] }];
