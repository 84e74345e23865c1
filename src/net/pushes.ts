import { eachRoom } from '../core/room';
import { anId, type Filled, fill, isWhole, maybe, must } from './blanks';
import { activityRecord } from './operations/events';
import {
  chatContent,
  itemAmount,
  mailRecord,
  marqueeRecord,
  no,
  playerCard,
  privateLine,
  syncBlocks,
  taskProgress,
} from './records';

const { fuid } = playerCard;
const { id, con } = activityRecord;

/** What the server sends unasked, by message id. */
export const pushes = {
  2: marqueeRecord,
  4: chatContent,
  6: privateLine,
  7: privateLine,
  /** Loot of the mine. */
  10: { pos: 0, id: [itemAmount], gid: no },
  /** Something of the player has changed. */
  11: { ...syncBlocks, rv: maybe(0) },
  /** A friend asks, has accepted, has left, has sent stamina. */
  12: playerCard,
  13: playerCard,
  14: { fuid },
  15: { fuid },
  16: mailRecord,
  /** A new day. */
  17: {},
  /** A friend wants help, or a card of the collection. */
  20: { id: 0, po: 0, auid: anId, st: 0, ct: 0 },
  21: { id: 0, gid: 0, auid: anId, lat: 0 },
  22: taskProgress,
  /** A catalogue of the shop has changed. */
  31: { tb: must(1 as 1 | 2) },
  62: { id, con },
  /** The player has logged in elsewhere. */
  999: {},
};
export type Pushes = { [Id in keyof typeof pushes]: Filled<(typeof pushes)[Id]> };

/**
 * Gives a message to all rooms that expect its id, unless a needed field is missing. Returns false without such a room.
 */
export function pushed(id: number, message: object, n: number) {
  const blank = pushes[id as keyof Pushes];
  let heard = false;
  eachRoom(`push ${id}`, ({ pushes }) => {
    const hear = pushes?.[id as keyof Pushes];
    if (!hear) return;
    heard = true;
    if (isWhole(blank, message)) hear(fill(blank, message) as never, n);
  });
  return heard;
}

declare module '../core/room' {
  interface Room {
    /** What the game server sends unasked, by message id; several rooms may hear of one. */
    pushes?: { readonly [Id in keyof Pushes]?: (message: Pushes[Id], n: number) => void };
  }
}
