import { randomBytes } from 'node:crypto';
import { isDeepStrictEqual } from 'node:util';
import type { Act } from '../../gameserver/Act';
import { everything } from '../../gameserver/changes';
import { Code, refuse } from '../../gameserver/codes';
import { config } from '../../gameserver/config';
import { did } from '../../gameserver/deeds';
import { feature } from '../../gameserver/feature';
import type { Opening } from '../../gameserver/features';
import type { GameServer } from '../../gameserver/GameServer';
import { type Looks, newHero } from '../../gameserver/Player';
import { perPlayer } from '../../gameserver/perPlayer';
import type { Asked } from '../../gameserver/wire';
import { ItemId } from '../core/tables/ItemId';
import { filterAsName } from '../core/zorv/names';
import { Equs7, Equs8, Equs9 } from '../equipment/Equs';
import { FIRST_FIND, FIRST_SCRAP } from '../equipment/ids';
import type { Told } from '../net/contract';
import { SLOTS } from '../net/records';
import { settings } from '../net/settings';
import { LONGEST_NAME, nameFault, plainName } from './playerName';

/** Logging in, the player's name, looks and settings. */
export default feature({
  user_logout({ player }) {
    player.session = null;
  },
  conf_list: () => ({ is: config }),
  /** A client that has missed something asks for all of the player's data. */
  'user/info': ({ player }) => everything(player),

  hero_choice(act) {
    const { player } = act;
    if (player.hero) refuse(Code.failed);
    player.user.na = newName(act);
    player.user.h = 1;
    const hero = newHero(looks(act), player.user);
    player.hero = hero;
    act.give(...SLOTS.flatMap(([, worn]) => (hero[worn] ? { id: hero[worn], nm: 1 } : [])));
  },
  /** A new name, or a new figure. */
  hero_up_image(act) {
    const { user, hero } = act.player;
    if (!hero) return refuse(Code.failed);
    const chosen = act.has('na') ? { na: newName(act) } : looks(act);
    // A request that is repeated because its answer was lost costs nothing.
    if (isDeepStrictEqual({ ...hero, ...chosen }, hero)) return;
    if ('na' in chosen) {
      act.pay({ id: ItemId.RenameCard, nm: 1 });
      user.na = chosen.na;
      user.nn++;
    } else {
      act.pay({ id: ItemId.FigureCard, nm: 1 });
      user.imn++;
    }
    Object.assign(hero, chosen);
  },
  /** Head, avatar, and how far the player is in the tutorial. */
  user_base_up(act) {
    const { user } = act.player;
    if (act.has('hd')) user.hd = act.whole('hd');
    if (act.has('hul')) user.hul = act.text('hul', 1000);
    if (act.has('spd')) user.pa = act.whole('spd');
    if (user.pa >= EQUIPMENT_CHAPTER && user.sp !== LED.sp) giveFirstFind(act);
    if (act.has('sp')) user.sp = act.whole('sp');
    if (act.has('sp2')) user.sp2 = act.text('sp2', 10_000);
  },
});

const looks = (act: Act<Looks>): Looks => ({
  hid: act.whole('hid', 1, 2),
  h: act.whole('h', 1, Equs7.length),
  e: act.whole('e', 1, Equs8.length),
  m: act.whole('m', 1, Equs9.length),
});

function newName(act: Act<{ na: string }>) {
  const name = act.text('na', LONGEST_NAME);
  const fault = name === filterAsName(name) ? nameFault(name, true) : 'TID_NAME_WRONG';
  if (fault) refuse(fault === 'TID_NAME_LONG' ? Code.tooLong : Code.bannedWord);
  for (const { id, user } of act.server.players.all())
    if (plainName(user.na) === plainName(name) && id !== act.player.id) refuse(Code.nameTaken);
  return name;
}

/** Either a device with the build's password, or a platform's account, whose token cannot be checked here. */
function accountOf({ version, message }: Asked) {
  const { d, w, t, u, k } = message;
  if (version === 2) return t && u && k ? `platform:${t}:${u}` : refuse(Code.badArgument);
  if (w !== settings.devicePassword) refuse(Code.wrongPassword);
  return typeof d === 'string' && d ? `device:${d}` : refuse(Code.badArgument);
}

/** A new player has come by another player's link. */
function thankInviter(server: GameServer, inviter: number, newcomer: number) {
  if (server.players.get(inviter)) server.change(inviter, (act) => did(act, 'invitation', 1, newcomer));
}

/** From this step of the guide on the player has the equipment that its next chapter is about. It is given once. */
export const EQUIPMENT_CHAPTER = 6010;
const finds = perPlayer('firstFind', () => ({ given: false }));
function giveFirstFind(act: Act) {
  const own = finds(act);
  if (!own.given) act.give({ id: FIRST_FIND, nm: 1 }, { id: FIRST_SCRAP, nm: 5 });
  own.given = true;
}

/** The fields of a player for whom the guide has ended. */
const LED = { sp: 9999, sp2: '{"1":1,"2":1,"3":1,"4":1,"5":1}' };

const user_login = (server: GameServer, asked: Asked): Told<'user_login'> => {
  const { players } = server;
  const player = structuredClone(players.ofAccount(accountOf(asked), server.now()));
  const isNew = !players.get(player.id);
  if (isNew) thankInviter(server, Number(asked.message.iid), player.id);
  // A player who already had stages behind him when the guide was added needs none.
  if (isNew ? !server.leadsNewcomers : !player.user.pa && player.user.lv) Object.assign(player.user, LED);
  const sn = randomBytes(16).toString('hex');
  player.session = sn;
  player.answers = [];
  players.save(player);
  server.enter(player.id);
  const sk = `${asked.origin.replace('http', 'ws')}/socket?sn=${sn}`;
  const { user, revision } = players.get(player.id)!;
  return { ...user, sk, sn, rv: revision };
};

const WELCOME = {
  tl: '欢迎来到晨风谷',
  cn: [
    '亲爱的冒险者：',
    '城堡的大门已经打开！沿着大路一关一关往前走，打败守关的首领，<color=#d8402f><b>城堡</b></color>就归你了。',
    '累了就放下手机：你的英雄会自己继续冒险，回来时记得领取<color=#8f55c9>离线收益</color>。',
    '见面礼已经备好：三级以后，在“福利”里输入兑换码<color=#d8402f><b>CHENFENG</b></color>就能领取。',
    '祝你一路顺风！<br/>晨风谷全体居民',
  ].join('<br/><br/>'),
  ct: Date.UTC(2027, 0, 1),
};

export const accountOpenings: Record<string, Opening> = {
  user_login,
  /** Every zone is this server. */
  'auth/bulletin/server/list': (server, { origin, message }): Told<'auth/bulletin/server/list'> => ({
    stop: 0,
    is: [{ id: 1, st: 3, na: '晨风谷', na2: '(1区)', addr: `${origin}/lobby/`, sort: 1, boom: 1 }],
    ids: [...server.players.all()].some(({ account }) => account === `platform:${message.t}:${message.thu}`) ? [1] : [],
  }),
  'auth/bulletin/list': (): Told<'auth/bulletin/list'> => ({ gs: [WELCOME] }),
  'test/app/kf/password': (): Told<'test/app/kf/password'> => ({ pa: randomBytes(8).toString('hex') }),
  'test/gamemore': () => ({}),
};
