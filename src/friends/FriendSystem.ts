import type { Work } from '../core/loading/LoaderBase';
import { accountService } from '../core/service';
import { NetProtocol } from '../net/NetProtocol';
import { ok } from '../net/operation';
import type { FriendRecord } from '../net/operations/friends';

/** The player's friends. */
export class FriendSystem {
  static readonly share = accountService(() => new FriendSystem());

  mFriends: readonly FriendRecord[] = [];

  /** Asks the server for them. */
  openFriends: Work = (done) => {
    const ask = NetProtocol.share().queryFriends((reply) => {
      if (ok(reply)) this.mFriends = reply.is ?? [];
    });
    ask.ended(done);
  };

  infoByFriendId(uid: number) {
    return this.mFriends.find(({ fuid }) => fuid === uid);
  }
}
