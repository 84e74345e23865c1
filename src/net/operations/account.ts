import { examples } from '../../core/tables/BasicConfig';
import type { Id } from '../../core/tables/Id';
import { changesOf, type Filled, maybe, must } from '../blanks';
import type { LoginMessage } from '../login';
import { busy, command, endsBusy, originQuestion, question, session, simple, simpleQuestion } from '../operation';
import { dungeonProgress, itemAmount, no, userRecord } from '../records';
import { code, codeless, flag, none, reply, replyIfAny, replyIfOk, statusAndReply } from '../shapes';

const loginReply = {
  ...userRecord,
  ...dungeonProgress,
  /** The socket's address and the session; both are needed for a login to count. */
  sk: '',
  sn: '',
  /** As in each reply. Servers that send it also know the marks of requests. */
  rv: maybe(0),
};
export type LoginReply = Filled<typeof loginReply>;

const notice = { tl: '', cn: '', ct: 0 };
export type NoticeRecord = Filled<typeof notice>;

/** One zone, with a game server of its own. */
const zone = {
  id: must(0),
  /** 0 not offered, 1 in maintenance, 2 full, 3 smooth. */
  st: 0,
  na: '',
  /** Its number, like "(1区)". */
  na2: '',
  /** Commands are appended to it. */
  addr: '',
  /** Newer zones have higher ones. */
  sort: 0,
  /** Recommended. */
  boom: no,
  /** While one zone has it, this build may only enter its test zone. */
  ss: maybe(no),
  /** "1|1.1.18": only that version of the client may enter. */
  cu: maybe(''),
};
export type ServerPart = Filled<typeof zone>;

/** Numbers in lists keep their places when one of them cannot be read. */
const setting = (example: unknown): unknown => {
  if (Array.isArray(example)) return [typeof example[0] === 'number' ? maybe(0) : setting(example[0])];
  return typeof example === 'object' ? itemAmount : example;
};
const settings = changesOf(Object.fromEntries(Object.entries(examples).map(([id, like]) => [id, setting(like)])));

export const account = {
  /** Version 2 with a platform's account. */
  login: busy(command('user_login', statusAndReply(loginReply), (message: LoginMessage) => message)),
  logout: command('user_logout', statusAndReply()),
  basicConfig: question('conf_list', statusAndReply({ ...codeless, is: settings })),
  /** Refreshes the player record through the reply's sync blocks. */
  userInfo: simpleQuestion('user/info', flag, session),
  /**
   * The zones. `stop`: the player is banned; `ids`: zones with a hero of his. `t` and `thu` are his platform and his id
   * there.
   */
  serverList: originQuestion(
    'auth/bulletin/server/list',
    reply({ is: [zone], stop: no, ids: [0] }),
    (player: { t?: number; thu: string | number | null }, ch: string | undefined, ver: string, tp: number) => ({
      ...player,
      ...{ ch, ver, tp },
    }),
  ),
  getBulletin: originQuestion('auth/bulletin/list', reply({ gs: [notice] }), (channel: string, language: string) => ({
    ch: channel,
    lan: language,
  })),
  selectHero: busy(
    command('hero_choice', replyIfAny(), (hid: number, na: string, h: number, e: number, m: number) => ({
      hid,
      na,
      h,
      e,
      m,
    })),
    'after',
  ),
  /** 21: taken, 11: no card, 45: a banned word. */
  modifyUserName: command('hero_up_image', code, (na: string) => ({ na })),
  modifyHeroFigure: endsBusy(
    command('hero_up_image', flag, (hid: number, h: number, e: number, m: number) => ({ hid, h, e, m })),
  ),
  uploadUserHead: command('user_base_up', statusAndReply(), (hd: number) => ({ hd })),
  uploadAvatarUrl: command('user_base_up', statusAndReply(), (hul: string) => ({ hul })),
  /** `spd` is 1000 times the chapter plus the step, `sp` the step counter. */
  uploadTutorial: command('user_base_up', statusAndReply(), (spd: number, sp?: number) => ({
    spd,
    sp: sp && sp > 0 ? sp : undefined,
  })),
  /** The finished optional guides as JSON text. */
  uploadPartTutorial: command('user_base_up', statusAndReply(), (sp2: string) => ({ sp2 })),
  /** `pa` opens the platform's customer service to one of its players. */
  servicePassword: simpleQuestion('test/app/kf/password', replyIfOk({ pa: '' }), (uid: string, gid: number) => ({
    uid,
    gid,
  })),
  /** Reports a jump to another mini game. */
  moreGame: simple('test/gamemore', none, (uid: Id, appid: string, op: 0 | 1) => ({ uid, appid, op })),
};
