import { computerPlayers } from '../../gameserver/computerPlayers';
import { Skin } from '../core/tables/Skin';
import { loaded } from '../core/test/waits';
import { type PlainView, ViewMan } from '../core/views/ViewMan';
import { Node } from '../engine';
import { Charactar } from '../hero/Charactar';
import { SpineCreator } from '../hero/SpineCreator';
import { reply } from '../host/test/lookHost';
import type { ServerPart } from '../net/operations/account';
import { settings } from '../net/settings';
import { UserSystem } from '../net/UserSystem';
import { ServerSystem } from './ServerSystem';

const NAMES = ['晨风谷', '落星湖', '麦浪原', '白石港', '琥珀林', '北山堡', '月牙湾', '铁匠镇', '橡果村', '云上城'];

const zones = Array.from(
  { length: 25 },
  (_, index): ServerPart => ({
    id: index + 1,
    st: index === 3 ? 1 : index % 4 === 1 ? 2 : 3,
    na: NAMES[index % NAMES.length]!,
    na2: `(${index + 1}区)`,
    addr: 'https://game.test/',
    sort: index,
    boom: index > 20 ? 1 : 0,
  }),
);
reply('auth/bulletin/server/list', { rs: 0, is: zones, ids: [2, 25] });

/** A player as the settings show one. */
function logIn() {
  const ids = { id: 10_001, cd: 10_001, na: '小石头', h: 1, sk: '', sn: '', dd: {}, dt: 0 };
  UserSystem.share()
    .updateHostUser(ids)
    .sysncItems([{ id: 3004, nm: 1 }]);
}

const open = (view: PlainView) => ViewMan.share().pushView(view);

export const looks = {
  LoginView: () => open('LoginView'),
  'LoginView-legal': () => {
    Object.assign(settings, {
      rights: '著作权人：晨风谷工作室　出版单位：晨风谷出版社',
      approvals: 'ISBN 978-7-000-00000-0　新出审〔2024〕0号　软著登字第0000000号',
    });
    open('LoginView');
  },
  ServiceSelect: async () => {
    await new Promise((resolve) => ServerSystem.share().serverList(resolve));
    open('ServiceSelect');
  },
  NoticeView: () => {
    const cn =
      '亲爱的冒险者：<br/><br/>城堡的大门已经打开！<color=#d8402f><b>开服七天</b></color>，每天登录都有礼物，第七天还能把<color=#8f55c9>紫色宠物蛋</color>带回家。<br/><br/>祝你一路顺风！<br/>晨风谷全体居民';
    ViewMan.share().pushView('NoticeView', [{ tl: '欢迎来到晨风谷', cn, ct: Date.UTC(2024, 0, 1, 4) }]);
  },
  ServerPauseView: () => ViewMan.share().pushView('ServerPauseView', { mt: 0, ms: 1_200_000 }),
  NetErrorView: () => ViewMan.share().openNetError(),
  SelectRoleView: () => open('SelectRoleView'),
  SettingView: () => {
    logIn();
    open('SettingView');
  },
  RenameView: () => {
    logIn();
    open('RenameView');
  },
  SettingHeadView: () => {
    logIn();
    open('SettingHeadView');
  },
  AvatarHeadView: async () => {
    logIn();
    await Promise.all([loaded('skeleton', 'spines/women'), new Promise((resolve) => Skin.loadJSON(resolve))]);
    const own = SpineCreator.share().createHeroByData(computerPlayers[7]!.ho, new Node(), null, true);
    Charactar.main = own;
    open('AvatarHeadView');
  },
};
