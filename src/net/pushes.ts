import { eachRoom } from '../core/room';
import { type Filled, fill, isWhole } from './blanks';
import { pushes } from './operations';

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
