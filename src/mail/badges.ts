import type { LeafBadge } from '../locks/Badge';
import { MessageSystem } from './MessageSystem';

const CARDS = 'DebrisView/back/root';

export const badges: readonly LeafBadge[] = [
  { count: () => MessageSystem.share().countNews(), at: ['HomeView/back/left/float/mail'] },
  { count: () => MessageSystem.share().countCards(), at: [`${CARDS}/below/message`] },
  // All nine cards are there, to be exchanged.
  { count: () => MessageSystem.share().hasWholeCollection(), at: [`${CARDS}/prize/message_0`] },
];
