import { computerPlayers } from '../../gameserver/computerPlayers';
import { config } from '../../gameserver/config';
import { BasicConfig } from '../core/tables/BasicConfig';
import { Item } from '../core/tables/Item';
import { DAY, MINUTE } from '../core/time';
import { ViewMan } from '../core/views/ViewMan';
import { FriendSystem } from '../friends/FriendSystem';
import { looks as home } from '../home/looks';
import { host } from '../host/host';
import { reply } from '../host/test/lookHost';
import { fill } from '../net/blanks';
import { mailRecord } from '../net/records';
import { UserSystem } from '../net/UserSystem';
import { CARDS } from './cards';
import type { DebrisView } from './DebrisView';
import { ExchangePeriod } from './ExchangePeriod';

const gift = (...items: readonly (readonly [id: number, nm: number])[]) =>
  ({ rw: JSON.stringify(items.map(([id, nm]) => ({ id, nm }))), cl: 1 }) as const;

/** As the server writes them. */
const letters: readonly object[] = [
  { tp: 14, ps: ['青禾', 9004], ...gift([9004, 1]) },
  { tp: 23, ps: [3, 1200], ...gift([2, 120], [2006, 300], [3703, 60]) },
  { tp: 1, ps: ['<b>%s%d$&{2}<2>', 0, 1], auid: 1004 },
  { tp: 25, rw: '[600,1]', cl: 1 },
  {
    tp: 19,
    cn: '亲爱的冒险者：\n昨晚的大风吹跑了铁匠铺的屋顶，给大家添麻烦了。屋顶已经找到，在池塘里。请收下这份小小的心意。',
    ...gift([1, 50_000], [3301, 20], [3400, 10], [3500, 100], [2010, 1], [3207, 1], [2009, 2]),
  },
  { tp: 9, ps: ['wwwwwwwwwwwwwwwwwwwwwwwwwwwwwwwwwwwwwwwwww'] },
  { tp: 2, ps: ['阿福', 3003], ...gift([3003, 5]) },
];
const box = (count: number) =>
  Array.from({ length: count }, (_, index) => ({
    ...letters[index % letters.length]!,
    id: index + 1,
    ct: host.now() - index ** 3 * MINUTE,
  }));

const { na, uid, hul, hd } = computerPlayers[3]!;
const attacker = { ouid: uid!, ona: na, hul, hd };

async function atHome() {
  await new Promise((done) => Item.loadJSON(done));
  await home.HomeView();
  BasicConfig.share().sysncContent({ is: config });
}

const mails =
  (count: number, hasAttackers = false) =>
  async () => {
    await atHome();
    const now = host.now();
    const rows = [
      { ...attacker, ct: now - 3 * MINUTE, st: 0, nm: 0, duid: 0, dna: '', pt: 0 },
      { ...attacker, ouid: 2, ona: '石头', ct: now - DAY, st: 1, nm: 2, duid: 6, dna: '', pt: now + DAY / 3 },
    ];
    reply('message_info', { rs: 0, is: box(count) });
    reply('pvp_wanted_info', { rs: 0, is: hasAttackers ? rows : [] });
    reply('pvp_revenge_info', { rs: 0, is: hasAttackers ? [{ ...attacker, rgn: 1 }] : [] });
    UserSystem.share()
      .hostUser()!
      .sysncItems([{ id: 3008, nm: 1 }]);
    host.after(500, () => ViewMan.share().pushView('MessageView'));
  };

/** So many of each card, from the first on. */
const collection =
  (...counts: readonly number[]) =>
  async () => {
    await atHome();
    UserSystem.share()
      .hostUser()!
      .sysncItems(CARDS.map((id, index) => ({ id, nm: counts[index] ?? 0 })));
    reply('activity_info', { rs: 0, pt: host.now() + 12.4 * DAY, cm: 1 });
    await new Promise((done) => ExchangePeriod.share().sysncExchange(0, done));
    host.after(500, () => ViewMan.share().pushView('DebrisView'));
  };

const friends = (count: number) => async () => {
  await collection(1)();
  const is = Array.from({ length: count }, (_, index) => {
    const { uid: fuid, ...one } = computerPlayers[index % computerPlayers.length]!;
    return { fuid: fuid! + 100 * index, na: one.na, hd: one.hd, hul: '', lv: 3, ca: one.ca, vip: 0, gv: 0, bgv: 0 };
  });
  reply('friend_info', { rs: 0, is, gh: 0 });
  await new Promise((done) => FriendSystem.share().openFriends(done));
  host.after(1000, () => ViewMan.share().pushView('GiveView', CARDS[0]));
};

export const looks = {
  MessageView: mails(3),
  'MessageView-empty': mails(0),
  'MessageView-many': mails(100),
  'MessageView-attackers': mails(3, true),
  MessageRewardView: async () => {
    await atHome();
    const items = [1, 2, 3301, 3400, 3500, 2010, 3207, 2009, 9004, 9005, 3003, 3703, 2006].map((id) => ({
      id,
      nm: id % 97,
    }));
    host.after(500, () => ViewMan.share().pushView('MessageRewardView', items));
  },
  'MessageRewardView-one': async () => {
    await atHome();
    host.after(500, () => ViewMan.share().pushView('MessageRewardView', [{ id: 3003, nm: 5 }]));
  },
  AttackedMessageView: async () => {
    await atHome();
    const mail = fill(mailRecord, { id: 1, ct: host.now(), tp: 1, ps: [na, 0, 1], auid: uid, ana: na, hul, hd });
    host.after(500, () => ViewMan.share().pushView('AttackedMessageView', mail));
  },
  DebrisView: collection(2, 0, 1, 0, 3, 1, 0, 0, 1),
  'DebrisView-all': collection(2, 1, 1, 4, 3, 1, 1, 1, 1),
  'DebrisView-give': async () => {
    await collection(2, 0, 1, 0, 3)();
    host.after(1500, () => {
      const view = ViewMan.share().activedView('DebrisView')!;
      view.getComponent<DebrisView>('DebrisView')!.pic_[4]!.click();
    });
  },
  GiveView: friends(3),
  'GiveView-empty': friends(0),
  'GiveView-many': friends(100),
};
