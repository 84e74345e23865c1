import type { Room } from '../core/room';
import type { ServerReply } from './operation';
import type { SyncBlocks } from './records';

type Counted = Pick<ServerReply, 'rv'>;

/**
 * Remembers how new each piece of the player's data is, since answers can arrive in another order than they were sent:
 * older data never replaces newer. Data of a server that does not count its changes always counts as new.
 */
export class News {
  private readonly told = new Map<string, number>();
  /** The same of rooms, by their deeds and pushes. Where the server does not count, each is one more. */
  private readonly deeds = new Map<Room, number>();

  newest(rooms: readonly Room[]) {
    return Math.max(0, ...rooms.map((room) => this.deeds.get(room) ?? 0));
  }
  /**
   * Whether something newer than an answer was told of its rooms since it was asked for, when `known` was the newest.
   * Without counts that is certain only of what the client has asked by itself: the rest stays in the order of arrival.
   */
  isOld(rooms: readonly Room[], { rv }: Counted, known: number, isOwn: boolean) {
    const newest = this.newest(rooms);
    return newest > known && (rv === undefined ? isOwn : newest > rv);
  }
  /** A deed or a push tells something new of its rooms. */
  tell(rooms: readonly Room[], { rv }: Counted) {
    for (const room of rooms) {
      const before = this.newest([room]);
      this.deeds.set(room, Math.max(before, rv ?? before + 1));
    }
  }

  /** Whether nothing newer is known about a piece of data, or from a question; if so, remembers how new it is. */
  isNew(piece: string, { rv }: Counted) {
    if (rv === undefined) return true;
    if ((this.told.get(piece) ?? 0) > rv) return false;
    this.told.set(piece, rv);
    return true;
  }

  /** The blocks without what is older than known data: rows of lists go by their ids, records field by field. */
  sift<Blocks extends SyncBlocks & Counted>(blocks: Blocks): Blocks {
    const isNew = (...piece: unknown[]) => this.isNew(piece.join(' '), blocks);
    const sifted = (name: string, block: unknown) => {
      if (Array.isArray(block)) return block.filter((row) => isNew(name, row.id ?? row));
      if (block && typeof block === 'object')
        return Object.fromEntries(Object.entries(block).filter(([field]) => isNew(name, field)));
      return block !== undefined && isNew(name) ? block : undefined;
    };
    // `ss` lists what is gone of `sss`.
    return Object.fromEntries(
      Object.entries(blocks).map(([name, block]) => [name, sifted(name === 'ss' ? 'sss' : name, block)]),
    ) as Blocks;
  }
}
