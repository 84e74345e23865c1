import { zorvPlatform } from '../core/app/zorvPlatform';
import { service } from '../core/service';
import type { UserBlock } from '../core/tables/User_base';
import { game } from '../core/views/game';
import { NetProtocol } from './NetProtocol';
import { Network } from './Network';
import { ok, type Reply } from './operation';
import type { LoginReply } from './operations/account';
import type { DungeonProgress } from './records';
import { hostUser, setHostUser, User } from './User';

/** Logs the player in and out, and keeps the player record between the two. */
export class UserSystem {
  static readonly share = service(() => new UserSystem());

  /** Null before the first login and after a logout. */
  hostUser() {
    return hostUser();
  }

  login(
    platformId: number | null | undefined,
    userId: string | null | undefined,
    token: string | null | undefined,
    succeeded: (reply: LoginReply) => void,
    failed: (reply: Reply<LoginReply> | null) => void,
    launch?: { iid?: unknown } | null,
  ) {
    return NetProtocol.share().login(
      (reply) => {
        if (!ok(reply) || !reply.sk) return failed(reply);
        const user = this.updateHostUser(reply);
        zorvPlatform?.uploadUserData({ UserName: user.contentBy(game.User_base.name) }, true);
        succeeded(reply);
      },
      platformId,
      userId,
      token,
      launch,
    );
  }

  /** Takes over a login's record; after a reconnect into the one that is there. */
  updateHostUser(reply: UserBlock & Partial<DungeonProgress>) {
    const user = hostUser() ?? new User({});
    user.sysncContent(reply);
    setHostUser(user);
    const avatar = zorvPlatform?.avatarBy() ?? '';
    if (user.updateAvatarUrl(avatar)) NetProtocol.share().uploadAvatarUrl(avatar);
    return user;
  }

  logout(callback: (ok: boolean) => void) {
    zorvPlatform.logout(() => this.leave(() => callback(true)));
  }

  /** Ends the session, at the server too. The player is still known while `goodbye` runs. */
  leave(goodbye: () => void) {
    if (Network.valid()) NetProtocol.share().logout();
    goodbye();
    Network.setSession(null);
    setHostUser(null);
  }
}

export const playerId = () => UserSystem.share().hostUser()?.contentBy(game.User_base.id) ?? 0;
export const playerLevel = () => UserSystem.share().hostUser()?.contentBy(game.User_base.castle_level) ?? 0;
export const playerGems = () => UserSystem.share().hostUser()?.contentBy(game.User_base.gem) ?? 0;
