import { expect, test, vi } from 'vitest';
import { config } from '../../gameserver/config';
import { book } from '../../gameserver/ledger';
import { allTexts } from '../../resources/texts/read';
import { isOpen, tap, view } from '../account/test/client';
import { createPlatform, wrappers } from '../core/app/zorvPlatform';
import alertLayout from '../core/popups/AlertDialogView.layout';
import rewardLayout from '../core/popups/RewardItemView.layout';
import { endServices } from '../core/service';
import { BasicConfig } from '../core/tables/BasicConfig';
import { ActColId, ActvityId } from '../core/tables/Enum';
import { Item } from '../core/tables/Item';
import { ItemId } from '../core/tables/ItemId';
import { User_base } from '../core/tables/User_base';
import { provideLayouts } from '../core/test/layouts';
import { i18n } from '../core/texts/i18n';
import { HOUR } from '../core/time';
import { ViewMan } from '../core/views/ViewMan';
import { playHero, sayYes } from '../hero/test/screens';
import { host } from '../host/host';
import { play } from '../host/test/play';
import { fill } from '../net/blanks';
import { NetProtocol } from '../net/NetProtocol';
import { Network } from '../net/Network';
import { type ActivityRecord, activityRecord } from '../net/operations/events';
import { UserSystem } from '../net/UserSystem';
import { LocalWrapper } from '../platform/LocalWrapper';
import type { StandInView } from '../platform/StandInView';
import standInLayout from '../platform/StandInView.layout';
import type { ActCollView } from './ActCollView';
import collLayout from './ActCollView.layout';
import { ActivitySystem } from './ActivitySystem';
import type { ActivityView } from './ActivityView';
import offerLayout from './ActivityView.layout';
import { giftsOf } from './gifts';
import { nextGift, takeGift } from './onlineGift';
import { save, unlock } from './piggyBank.server';
import { countOpen, type Means } from './rules';
import { SwapRow } from './SwapPage';

const texts = await allTexts();

const at = (day: number, hour = 0, minute = 0) => new Date(2024, 4, day, hour, minute).getTime();

const speak = () => Object.assign(i18n, { languages: { zh: texts }, curLang: 'zh' });

/** An activity with slots that each give one gem more than the one before. */
const activity = (id: number, own: { con?: number[]; cond?: number[]; [field: string]: unknown }): ActivityRecord => {
  const slots = Math.max(own.con?.length ?? 0, own.cond?.length ?? 0);
  const items = Array.from({ length: slots }, (_, slot) => [{ id: ItemId.Gem, nm: slot + 1 }]);
  return fill(activityRecord, { id, op: 1, st: at(1), ed: at(9), items, ...own });
};
const means = (own: Partial<Means> = {}): Means => ({ now: at(2), numByItem: () => 0, cardEnd: () => 0, ...own });

test.each([
  ['what payments have reached', activity(21, { con: [2, 1, 1, 0] }), {}, 2],
  ['days of payment, but for those to come', activity(51, { con: [1, 1, 1], sc: 2 }), {}, 2],
  ['the day of a card that lasts', activity(2, { con: [1] }), { cardEnd: () => at(2) }, 1],
  ['nothing of a card that has ended', activity(2, { con: [0] }), { cardEnd: () => at(2) - 1 }, 0],
  [
    'things that suffice to be handed in',
    activity(101, { cond: [3001, 3002], att: '[5,2]' }),
    { numByItem: (id: number) => (id === 3001 ? 4 : 7) },
    1,
  ],
  [
    'exchanges that are left',
    activity(105, { con: [3, 2], cond: [3, 3], att: '[{"id":3001,"nm":4},{"id":3001,"nm":4}]' }),
    { numByItem: () => 4 },
    1,
  ],
  [
    'no exchange for gold, which one always has',
    activity(105, { con: [0], cond: [3], att: '[{"id":1,"nm":4}]' }),
    { numByItem: () => 4 },
    0,
  ],
  ['a meal that lasts past midnight', activity(102, { con: [0], cond: [21], att: '[180]' }), { now: at(2, 23, 59) }, 1],
  ['no meal before its hour', activity(102, { con: [0], cond: [21], att: '[180]' }), { now: at(2, 20, 59) }, 0],
  ...[101, 102, 105, 3].flatMap((id) =>
    [undefined, 'not JSON', '7'].map((att) => {
      const what = `nothing of activity ${id} with ${att} for what it needs`;
      return [what, activity(id, { con: [0], cond: [3], att }), { numByItem: () => 4 }, 0] as const;
    }),
  ),
  [
    'no bundle that is sold for gems',
    activity(3, { con: [0], att: { gem: 50, buy: 2, rw: [] } }),
    { numByItem: () => 99 },
    0,
  ],
  ['the day of a festival', activity(104, { con: [0, 0, 0], st: at(1, 20), ed: at(3, 12) }), { now: at(2, 23, 59) }, 1],
] as const)('%s', (_, record, own, count) => {
  expect(countOpen(record, means(own))).toBe(count);
  expect(giftsOf(record, at(2), () => false)).toHaveLength(record.items.length);
});

test('each device has what is meant for it, while it runs; on iPhones in WeChat payments wait for a level', async () => {
  const { host: client, user } = await playHero();
  const now = client.now();
  const window = { st: now, ed: now + HOUR };
  const is = [
    activity(106, window),
    activity(107, { ...window, st: now + 60_000 }),
    activity(104, { ...window, ed: now }),
    activity(102, { ever: 1 }),
    activity(103, { ...window, op: 0 }),
    activity(21, { ...window, plat: 1 }),
    activity(22, { ...window, plat: 2 }),
    activity(2, window),
    activity(10, window),
  ];
  const { answer } = client;
  client.answer = (request) =>
    request.address.includes('activity/list')
      ? { status: 200, text: JSON.stringify({ rs: 0, is, dt: [0, 5000, 0, 0] }) }
      : answer(request);
  const system = ActivitySystem.share();
  await new Promise<void>((done) => {
    system.getActInfo(done);
    play(0.1);
  });
  const ids = (os: 'ios' | 'android' | 'other', platform: 'browser' | 'wechat' | 'oppo' = 'browser') => {
    Object.assign(client.facts, { os, platform });
    return [...system.offers(), ...system.welfare()].map(({ id }) => id);
  };
  expect(ids('other')).toEqual([2, 10, 106, 102]);
  // That store has no card for a week.
  expect(ids('other', 'oppo')).toEqual([2, 106, 102]);
  expect(ids('ios')).toEqual([21, 2, 10, 106, 102]);
  expect(ids('android', 'wechat')).toEqual([22, 2, 10, 106, 102]);
  expect(ids('ios', 'wechat')).toEqual([106, 102]);
  BasicConfig.share().sysncContent({ is: { sdm_prams: '5|123' } });
  user.sysncContent({ ca: 4 });
  expect(ids('ios', 'wechat')).toEqual([106, 102]);
  user.sysncContent({ ca: 5 });
  expect(ids('ios', 'wechat')).toEqual([21, 2, 10, 106, 102]);
  expect([2, 8, 10].map((card) => system.cardEnd(card))).toEqual([0, 5000, 0]);
});

test('gifts stand in the order in which they matter, and keep their own slots', () => {
  speak();
  const look = (record: ActivityRecord, now = at(3, 12)) =>
    giftsOf(record, now, (slot) => record.con[slot] === 1).map(({ id, title, words }) => [id, title, words].join());
  expect(look(activity(106, { con: [0, 1, 0], cond: [300, 100, 200] }))).toEqual([
    '2,消费100钻石,未完成',
    '3,消费200钻石,未完成',
    '1,消费300钻石,未完成',
  ]);
  const festival = activity(104, { con: [0, 0, 0, 0, 0], ed: at(6) });
  expect(look(festival).map((line) => line[0])).toEqual(['3', '4', '5', '1', '2']);
  const meals = activity(102, { con: [0, 0, 0], cond: [12, 18, 21], att: '[90,60,180]' });
  expect(look(meals, at(3, 14))[0]).toBe('1,午餐：12:00-13:30,未开放');
  expect(look(meals)[2]).toContain('21:00-24:00');
});

/** A player of the local game server before one of the activities, at noon. */
async function visit<View extends ActivityView | ActCollView>(id: number) {
  wrappers.LocalWrapper = LocalWrapper;
  const hero = await playHero();
  speak();
  createPlatform('LocalWrapper');
  Item.loadJSON();
  BasicConfig.share().sysncContent({ is: config });
  provideLayouts({
    ActivityView: offerLayout,
    ActCollView: collLayout,
    AlertDialogView: alertLayout,
    RewardItemView: rewardLayout,
    StandInView: standInLayout,
  });
  const name = id < 100 ? 'ActivityView' : 'ActCollView';
  const open = async () => {
    ActivitySystem.share().pigBankData();
    ViewMan.share().pushView(name, id);
    const screen = await view<View>(name);
    await play(0.5);
    return screen;
  };
  /** What the player says to the platform's page. */
  const answer = async (choice: number) => {
    tap(await view<StandInView>('StandInView'), `back.root.answer${choice}`);
    await play(1);
  };
  const change = (deed: Parameters<typeof hero.server.change>[1]) => hero.server.change(hero.player().id, deed);
  return { ...hero, open, answer, change };
}
const closeReward = async () => {
  ViewMan.share().popViewByName('RewardItemView');
  await play(0.5);
};

test('after each gift for the time online the time for the next one begins', async () => {
  const { host: client, user, toasts } = await visit(ActColId.FreeSpirit);
  Network.createCommonSocket(user.contentBy(User_base.socket_address));
  await play(0.1);
  ActivitySystem.share().getActInfo();
  await play(0.1);
  const minutes = () => Math.ceil((nextGift()?.left ?? 0) / 60_000);
  const left = [minutes()];
  for (const seconds of [0, 180]) {
    // In steps, since a long silence would count as a broken connection.
    for (let passed = 0; passed < seconds; passed += 10) {
      client.advance(10_000);
      await play();
    }
    takeGift();
    await play(1);
    left.push(minutes());
  }
  expect([left, toasts]).toEqual([[3, 3, 10], []]);
});

test('a new day is asked for less and less often while the server refuses to tell of it', async () => {
  const { server } = await visit(ActColId.FreeSpirit);
  ActivitySystem.share().getActInfo();
  await play(0.1);
  const tomorrow = Network.time() + 24 * HOUR;
  const from = host.now();
  vi.spyOn(Network, 'time').mockImplementation(() => tomorrow + host.now() - from);
  const asked = vi.spyOn(NetProtocol.share(), 'getActivityInfo');
  server.faults.set('activity/list', { refuse: 1 });
  for (let second = 0; second < 100; second++) {
    nextGift();
    await play(1);
  }
  expect(asked.mock.calls.length).toBeLessThan(15);
  server.faults.clear();
  await play(100);
  nextGift();
  await play(1);
  expect(nextGift()).toBeTruthy();
});

test('only what the player can hand in is taken back', async () => {
  const { open, user } = await visit<ActCollView>(ActColId.Recycling);
  user.sysncItems([
    { id: 3702, nm: 120 },
    { id: 7101, nm: 4 },
  ]);
  const { swaps } = await open();
  expect(swaps.list.size()).toBe(1);
});

test('the offer for all payments goes with its last reward', async () => {
  const { open, change, player } = await visit<ActivityView>(ActvityId.CumulativeRecharge);
  change((act) => book(act, { yuan: 1000 }));
  const screen = await open();
  const ids = () =>
    ActivitySystem.share()
      .offers()
      .map(({ id }) => id);
  const { items } = ActivitySystem.share().getActData(ActvityId.CumulativeRecharge)!;
  for (const slot of items.keys()) {
    expect(ids()).toContain(ActvityId.CumulativeRecharge);
    screen.gifts.take({ currentTarget: { tag: slot + 1 } } as never);
    await play(0.5);
    await closeReward();
  }
  expect(ids()).not.toContain(ActvityId.CumulativeRecharge);
  expect(player().items[2110]).toBe(1);
  expect(screen.top.scrollview.size()).toBe(ids().length);
});

test('a newcomer has life dust for gold, as long as he has the gold', async () => {
  const { open, change, user, player } = await visit<ActCollView>(ActColId.NewServiceExchang);
  const record = () => ActivitySystem.share().getActData(ActColId.NewServiceExchang)!;
  change((act) => {
    act.player.user.gd = 1_500_000;
  });
  user.sysncContent({ gd: 1_500_000 });
  const { swaps } = await open();
  const slot = record().items.findIndex(([thing]) => thing!.id === ItemId.LifeDust);
  swaps.take({ currentTarget: { tag: slot + 1 } } as never);
  await play(1);
  await closeReward();
  expect([record().con[slot], player().items[ItemId.LifeDust], player().user.gd]).toEqual([1, 200, 500_000]);
  expect(ActivitySystem.share().isOpen(record(), slot)).toBe(false);
});

test('a tap claims the gift that it is on, and a second one comes too soon', async () => {
  const { open, change, toasts } = await visit<ActCollView>(ActColId.GoldCost);
  change((act) => book(act, { gold: 2_000_000 }));
  const { gifts } = await open();
  const take = (slot: number) => gifts.take({ currentTarget: { tag: slot + 1 } } as never);
  take(1);
  await play(0.4);
  take(0);
  await play(1);
  expect([toasts, ActivitySystem.share().getActData(ActColId.GoldCost)!.con]).toEqual([
    ['TID_PET_CALL_QUCIK'],
    [1, 2, 0, 0, 0],
  ]);
});

test('gold that an exchange has taken counts as spent on the next page', async () => {
  const { open, change, user } = await visit<ActCollView>(ActColId.NewServiceExchang);
  change((act) => {
    act.player.user.gd = 5_000_000;
  });
  user.sysncContent({ gd: 5_000_000 });
  const screen = await open();
  const { items } = ActivitySystem.share().getActData(ActColId.NewServiceExchang)!;
  const slot = items.findIndex(([thing]) => thing!.id === ItemId.LifeDust);
  screen.swaps.take({ currentTarget: { tag: slot + 1 } } as never);
  await play(1);
  await closeReward();
  screen.choose({ currentTarget: { tag: ActColId.GoldCost } } as never);
  await play(0.5);
  expect(ActivitySystem.share().getActData(ActColId.GoldCost)!.sc).toBe(1_000_000);
});

test('exchanges keep their places when they are used up, and say what there is and what they take', async () => {
  const { open, user } = await visit<ActCollView>(ActColId.NewServiceExchang);
  user.sysncContent({ gd: 1_500_000 });
  const { swaps } = await open();
  const record = ActivitySystem.share().getActData(ActColId.NewServiceExchang)!;
  record.con[0] = record.cond[0]!;
  swaps.show(record);
  const rows = swaps.list.content.children.map((node) => node.getComponent(SwapRow)!);
  expect(rows.map(({ shown }) => shown)).toEqual(rows.map((_, slot) => slot + 1));
  const dust = record.items.findIndex(([thing]) => thing!.id === ItemId.LifeDust);
  expect(rows[dust]!.info.text).toBe('1500000/1000000');
});

test('a second tap on the last bundle that can be paid does not lead to where gems are sold', async () => {
  const { open, change, player, toasts } = await visit<ActivityView>(ActvityId.DailyGift);
  change((act) => {
    act.player.user.gm = 50;
  });
  const { daily } = await open();
  daily.buy();
  await play(0.1);
  daily.buy();
  await play(1);
  expect([player().user.gm, toasts]).toEqual([0, []]);
  daily.buy();
  expect(toasts).toEqual(['TID_LACK_GEM']);
});

test('a bundle counts once when a list that tells of it overtakes the answer', async () => {
  const { open, server, user } = await visit<ActivityView>(ActvityId.DailyGift);
  // Who is online changes nothing by asking, so both answers are equally new.
  Network.createCommonSocket(user.contentBy(User_base.socket_address));
  await play(0.1);
  const { daily } = await open();
  server.faults.set('activity/get', { delay: 1000 }, 1);
  daily.buy();
  await play(0.1);
  const bought = () => ActivitySystem.share().getActData(ActvityId.DailyGift)!.con[0];
  ActivitySystem.share().getActInfo();
  await play(0.1);
  expect(bought()).toBe(1);
  await play(2);
  expect([isOpen('RewardItemView'), bought()]).toEqual([true, 1]);
});

test('the piggy bank is paid for once, and then opened', async () => {
  const { open, answer, change, player } = await visit<ActivityView>(ActvityId.PingBank);
  change((act) => save(act, 6000));
  const { bank } = await open();
  const label = () => bank.btnDone.label.text;
  expect(label()).toBe('1元开启');
  bank.btnClick();
  await answer(2);
  expect(label()).toBe('正在到账');
  await play(10);
  expect(label()).toBe('领取');
  const { gd } = player().user;
  bank.btnClick();
  await play(1);
  expect([player().user.gd - gd, isOpen('RewardItemView'), label(), bank.total.text]).toEqual([
    3000,
    true,
    '3元开启',
    '0',
  ]);
});

test('the player is asked before he opens an empty piggy bank, but not before he pays for it', async () => {
  const { open, answer } = await visit<ActivityView>(ActvityId.PingBank);
  const { bank } = await open();
  bank.btnClick();
  await answer(1);
  expect([isOpen('AlertDialogView'), ActivitySystem.share().getPigBankData()]).toMatchObject([false, { cl: 0, nm: 1 }]);
  bank.btnClick();
  await play(1);
  expect([isOpen('AlertDialogView'), ActivitySystem.share().getPigBankData()]).toMatchObject([true, { cl: 0, nm: 1 }]);
});

test('nobody pays again while the server does not know of a payment', async () => {
  const { open, change } = await visit<ActivityView>(ActvityId.PingBank);
  const { bank } = await open();
  const button = () => bank.btnDone.node.getComponent('Button') as { interactable: boolean } | null;
  ActivitySystem.share().openingPaid(1);
  await play(1);
  expect(button()?.interactable).toBe(false);
  change(unlock);
  ActivitySystem.share().pigBankData();
  await play(1);
  expect(button()?.interactable).toBe(true);
  bank.btnClick();
  await play(0.5);
  expect(isOpen('StandInView')).toBe(false);
  sayYes();
  await play(1);
  expect(ActivitySystem.share().getPigBankData()).toMatchObject({ cl: 1, nm: 1 });
});

test('a card gives its gems at once, and then each day', async () => {
  const { open, answer, player } = await visit<ActivityView>(ActvityId.WeekCard);
  const { card } = await open();
  const buttons = () => [card.btnBuy.node.active, card.btnGet.node.active && card.btnGet.interactable];
  const { gm } = player().user;
  expect(buttons()).toEqual([true, false]);
  card.buy();
  await answer(1);
  await closeReward();
  expect([buttons(), player().user.gm - gm]).toEqual([[false, true], 80]);
  expect(ActivitySystem.share().cardEnd(ActvityId.WeekCard) - host.now()).toBeCloseTo(7 * 24 * HOUR, -5);
  card.take();
  await play(1);
  expect([buttons(), player().user.gm - gm]).toEqual([[false, false], 160]);
});

test("money that comes after the logout is its payer's, and nobody else hears of it", async () => {
  const { open, answer, player } = await visit<ActivityView>(ActvityId.WeekCard);
  const { card } = await open();
  const { gm } = player().user;
  card.buy();
  await answer(2);
  UserSystem.share().logout(() => endServices('account'));
  await play(10);
  expect(player().user.gm - gm).toBe(80);
  expect([ActivitySystem.share().cardEnd(ActvityId.WeekCard), isOpen('RewardItemView')]).toEqual([0, false]);
});

test('a code is sent as the server expects it, and each refusal has its words', async () => {
  const { open, toasts, host: client } = await visit<ActCollView>(ActColId.ExchangeCode);
  const { code } = await open();
  const asked = vi.spyOn(client, 'http');
  for (const text of ['', 'a b', 'nobody', 'chenfeng', 'maoxian']) {
    code.editbox.text = text;
    code.redeem();
    await play(1);
    await closeReward();
  }
  expect(asked.mock.calls[0]![0].address).toContain('cd=a%2520b');
  expect(toasts.filter((key) => key.startsWith('ACT_'))).toEqual([
    'ACT_INPUT_NULL',
    'ACT_COL_TITLE_103_45',
    'ACT_COL_TITLE_103_39',
    'ACT_COL_TITLE_103_40',
  ]);
});
