import { eachRoom } from '../core/room';
import type { ItemAmount } from '../core/tables/ItemAmount';
import type { ServerReply } from './operation';
import type { ActivityRecord } from './operations/events';
import type {
  ChatContent,
  GameHelpRequest,
  MailRecord,
  MarqueeRecord,
  PieceRequest,
  PlayerCard,
  PrivateLine,
  SyncBlocks,
  TaskProgress,
} from './records';

/** What the server sends unasked, by message id. */
export interface Pushes {
  2: MarqueeRecord;
  4: ChatContent;
  6: PrivateLine;
  7: PrivateLine;
  /** Loot of the mine. */
  10: { pos: number; id: ItemAmount[]; gid: number };
  /** Something of the player has changed. */
  11: ServerReply & SyncBlocks;
  /** A friend asks, has accepted, has left, has sent stamina. */
  12: PlayerCard;
  13: PlayerCard;
  14: Pick<PlayerCard, 'fuid'>;
  15: Pick<PlayerCard, 'fuid'>;
  16: MailRecord;
  /** A new day. */
  17: object;
  20: GameHelpRequest;
  21: PieceRequest;
  22: TaskProgress;
  /** A catalogue of the shop has changed. */
  31: { tb: 1 | 2 };
  62: Pick<ActivityRecord, 'id' | 'con'>;
  /** The player has logged in elsewhere. */
  999: object;
}

/** Hands a message to all rooms that wait for its kind; false when there is none. */
export function pushed(id: number, message: object, n: number) {
  let heard = false;
  eachRoom(`push ${id}`, ({ pushes }) => {
    const hear = pushes?.[id as keyof Pushes];
    if (!hear) return;
    heard = true;
    hear(message as never, n);
  });
  return heard;
}

declare module '../core/room' {
  interface Room {
    /** What the game server sends unasked, by message id; several rooms may hear of one. */
    pushes?: { readonly [Id in keyof Pushes]?: (message: Pushes[Id], n: number) => void };
  }
}
