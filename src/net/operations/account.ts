import type { ItemAmount } from '../../core/tables/ItemAmount';
import type { UserBlock } from '../../core/tables/User_base';
import type { LoginMessage } from '../login';
import { busy, command, endsBusy, origin, simple, sn } from '../operation';
import type { DungeonProgress, Listed } from '../records';
import { code, flag, none, type Plain, reply, replyIfAny, replyIfOk, statusAndReply } from '../shapes';

/** The reply is the whole player record. */
export type LoginReply = UserBlock &
  DungeonProgress & {
    /** The socket's address and the session; both are needed for a login to count. */
    sk: string;
    sn: string;
    /** As in each reply. Who counts also knows the marks of requests. */
    rv?: number;
  };

export interface NoticeRecord {
  tl: string;
  cn: string;
  ct: number;
}

/** The game login, the player and the server. */
export const account = {
  /** Version 2 with a platform's account. */
  login: busy(command('user_login', statusAndReply<LoginReply>, (message: LoginMessage) => message)),
  logout: command('user_logout', statusAndReply<Plain>),
  /** The server's configuration by key. */
  basicConfig: command('conf_list', statusAndReply<{ is: Record<string, unknown> }>),
  /** Refreshes the player record through the reply's sync blocks. */
  userInfo: simple('user/info', flag, () => ({ sn })),
  /** The notices shown at the login. */
  getBulletin: origin('auth/bulletin/list', reply<{ gs: NoticeRecord[] }>, (channel: string, language: string) => ({
    ch: channel,
    lan: language,
  })),
  /** Creates the player's hero. */
  selectHero: busy(
    command(
      'hero_choice',
      replyIfAny<{ su: UserBlock }>,
      (hid: number, na: string, h: number, e: number, m: number) => ({ hid, na, h, e, m }),
    ),
    'after',
  ),
  /** 21: taken, 11: no card, 45: a banned word. */
  modifyUserName: command('hero_up_image', code, (na: string) => ({ na })),
  modifyHeroFigure: endsBusy(
    command('hero_up_image', flag, (hid: number, h: number, e: number, m: number) => ({ hid, h, e, m })),
  ),
  uploadUserHead: command('user_base_up', statusAndReply<Plain>, (hd: number) => ({ hd })),
  uploadAvatarUrl: command('user_base_up', statusAndReply<Plain>, (hul: string) => ({ hul })),
  /** `spd` is 1000 times the chapter plus the step, `sp` the step counter. */
  uploadTutorial: command('user_base_up', statusAndReply<Plain>, (spd: number, sp?: number) => ({
    spd,
    sp: sp && sp > 0 ? sp : undefined,
  })),
  /** The finished optional guides as JSON text. */
  uploadPartTutorial: command('user_base_up', statusAndReply<Plain>, (sp2: string) => ({ sp2 })),
  /** Reports a share; `rw` is there when it was rewarded. */
  uploadShare: simple(
    'friend/daily/share',
    statusAndReply<{ rw?: Listed<ItemAmount> }>,
    (tp: number) => ({ sn, tp }),
    (extra?: { ca?: unknown }) => ({ ca: extra?.ca }),
  ),
  /** `pa` opens the platform's customer service to one of its players. */
  servicePassword: simple('test/app/kf/password', replyIfOk<{ pa?: string }>, (uid: string, gid: number) => ({
    uid,
    gid,
  })),
  /** Reports a jump to another mini game. */
  moreGame: simple('test/gamemore', none, (uid: number, appid: string, op: 0 | 1) => ({ uid, appid, op })),
};
