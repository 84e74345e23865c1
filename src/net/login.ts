import { App } from '../core/app/App';
import { zorvPlatform } from '../core/app/zorvPlatform';
import { settings } from './settings';

/** A player's account at the host's platform, as its adapter tells it. */
export interface PlatformAccount {
  id: number;
  user: string;
  token: string;
  /** From the link that opened the game; `iid` has invited the player. */
  launch?: { iid?: unknown } | null;
}

export type LoginMessage = ReturnType<typeof loginMessage>;

export function loginMessage(account: PlatformAccount | null) {
  const app = App.share();
  const device = {
    w: settings.devicePassword,
    d: app.deviceIdentifying(),
    p: app.platformIdentifying(),
    c: app.chancel(),
    s: app.version(),
    cou: app.country(),
    lan: app.language(),
    dn: app.deviceName(),
    ds: app.osVersion(),
  };
  if (account) {
    const { id, user, token, launch } = account;
    return { ...device, t: id, u: user, k: token, o: zorvPlatform.openIdBy() ?? undefined, iid: launch?.iid };
  }
  // A reviewer types in an account in place of the device's.
  return app.isJudge() ? { ...device, w: zorvPlatform.passWord(), d: zorvPlatform.deviceId() } : device;
}
