import { expect, test, vi } from 'vitest';
import { config } from '../../gameserver/config';
import { isOpen, tap, view } from '../account/test/client';
import { App } from '../core/app/App';
import { createPlatform, wrappers, zorvPlatform } from '../core/app/zorvPlatform';
import type { AlertDialogView } from '../core/popups/AlertDialogView';
import alertLayout from '../core/popups/AlertDialogView.layout';
import rewardLayout from '../core/popups/RewardItemView.layout';
import { BasicConfig } from '../core/tables/BasicConfig';
import { ExchangeType } from '../core/tables/Enum';
import { Item } from '../core/tables/Item';
import { ItemId } from '../core/tables/ItemId';
import { Sundry } from '../core/tables/Sundry';
import { provideLayouts } from '../core/test/layouts';
import { game } from '../core/views/game';
import { type Opening, ViewMan } from '../core/views/ViewMan';
import { seekNode } from '../core/zorv';
import { Button } from '../engine';
import { playHero, sayYes } from '../hero/test/screens';
import { play } from '../host/test/play';
import { NetProtocol } from '../net/NetProtocol';
import type { BuyGiftItemConf, BuyItemConf } from '../net/operations/shop';
import { pushed } from '../net/pushes';
import { LocalWrapper } from '../platform/LocalWrapper';
import type { StandInView } from '../platform/StandInView';
import standInLayout from '../platform/StandInView.layout';
import { askForGems } from './askForGems';
import type { ExchangeView } from './ExchangeView';
import exchangeLayout from './ExchangeView.layout';
import { GemStore } from './GemStore';
import { bundles, thingsFor } from './goods.server';
import { GEM_PAGE, HOT_PAGE } from './pages';
import { buyProduct, openGems, productsOnShow } from './products';
import { discount, isOnSale, isSoldOut, stepPrice, stepsLeft } from './rules';
import type { ShopView } from './ShopView';
import shopLayout from './ShopView.layout';
import { StoreSystem } from './StoreSystem';
import type { Ware } from './Ware';

test.each([
  [{ cost: 90, priceArr: [50, 80, 100] }, [50, 50, 2], [80, 80, 1], [100, 0, 0], [100, 0, 0]],
  [{ price: 30 }, [30, 0, 0], [30, 0, 0]],
  [{ price: 9, priceArr: [2, 3] }, [2, 66, 1], [3, 0, 0]],
])('%j costs, by what was bought today: %j', (sold, ...steps) => {
  const one = sold as unknown as BuyItemConf | BuyGiftItemConf;
  expect(steps.map((_, bought) => [stepPrice(one, bought), discount(one, bought), stepsLeft(one, bought)])).toEqual(
    steps,
  );
});

test('a limit is reached after so many purchases, and a time of sale needs both ends', () => {
  const sold = (given: object) => given as BuyItemConf;
  expect([2, 3].map((bought) => isSoldOut(sold({ buyLimit: 3 }), bought))).toEqual([false, true]);
  const windows = [{}, { startTime: 5, endTime: 9 }, { startTime: 5, endTime: 7 }, { endTime: 9 }, { startTime: 5 }];
  expect(windows.map((window) => isOnSale(sold(window), 7))).toEqual([true, true, false, false, false]);
});

test('each store sells its own cards and packs alone', () => {
  expect(GemStore.map(({ id }) => id)).toEqual(Array.from({ length: 74 }, (_, index) => index + 1));
  const name = vi.spyOn(App.share(), 'shopNameByPurchase');
  const ids = (store: string) => {
    name.mockReturnValue(store);
    return productsOnShow().map(({ id }) => id);
  };
  expect(ids('weixin')).toEqual([20, 21, 28, 13, 14, 15, 16, 17, 18]);
  expect(ids('oppo')).toEqual([36, 37, 29, 30, 31, 32, 33, 34]);
  name.mockRestore();
});

/** A player with so many gems before the shop, or before the offer that stands in for what he lacks. */
async function visit<View extends ShopView | ExchangeView>(
  name: 'ShopView' | 'ExchangeView',
  data: number | ViewData,
  gems: number,
) {
  wrappers.LocalWrapper = LocalWrapper;
  const hero = await playHero();
  createPlatform('LocalWrapper');
  Item.loadJSON();
  BasicConfig.share().sysncContent({ is: config });
  await play(0.1);
  hero.player().user.gm = gems;
  hero.user.sysncContent({ gm: gems });
  provideLayouts({
    ShopView: shopLayout,
    ExchangeView: exchangeLayout,
    AlertDialogView: alertLayout,
    RewardItemView: rewardLayout,
    StandInView: standInLayout,
  });
  ViewMan.share().open({ view: name, data } as Opening);
  const screen = await view<View>(name);
  await play(0.5);
  const wares = () => screen.node.child('back')!.child('root')!.child('ListView_1')!.child('content')!.children;
  const buy = async (index: number, seconds = 0.4) => {
    (screen as ShopView).buy({ currentTarget: wares()[index]!.child('buy') } as never);
    await play(seconds);
  };
  const badges = () => wares().map((ware) => ware.getComponent<Ware>('Ware')!.badge.badgeText.text);
  /** What the player says to the platform's page. */
  const answer = async (choice: number) => {
    const page = await view<StandInView>('StandInView');
    tap(page, `back.root.answer${choice}`);
    await play(1);
  };
  return { ...hero, screen, buy, badges, answer };
}
type ViewData = { id: number; callbackFun?: (fed?: boolean) => void; noClose?: boolean };

/** The place of the tickets on the first page. */
const TICKETS = thingsFor(1)
  .filter(({ show }) => show !== 2)
  .sort((a, b) => b.index - a.index)
  .findIndex(({ gid }) => gid === ItemId.QuickBattleTicket);

test('a thing costs more the next time', async () => {
  const { buy, player, user } = await visit<ShopView>('ShopView', HOT_PAGE, 100);
  for (const [tickets, gems] of [
    [1, 80],
    [2, 50],
    [3, 10],
  ]) {
    await buy(TICKETS);
    sayYes();
    await play(1);
    expect([player().items[ItemId.QuickBattleTicket], user.contentBy(game.User_base.gem)]).toEqual([tickets, gems]);
  }
});

test('a price that changes while the player is asked is told, and not charged unseen', async () => {
  const { buy, player, toasts } = await visit<ShopView>('ShopView', HOT_PAGE, 100);
  await buy(TICKETS);
  sayYes();
  await play(1);
  await buy(TICKETS);
  StoreSystem.share().clearCount();
  sayYes();
  await play(1);
  expect([player().user.gm, toasts.at(-1)]).toEqual([80, '扫荡卷的价格变成20钻石了']);
});

test('on iPhones in WeChat gems are sold only when the server allows it', async () => {
  const { host: client, server } = await visit<ShopView>('ShopView', HOT_PAGE, 1);
  Object.assign(client.facts, { platform: 'wechat', os: 'ios' });
  const open = async () => {
    ViewMan.share().popViewByName('ShopView');
    await play(0.5);
    ViewMan.share().pushView('ShopView', GEM_PAGE);
    await play(0.5);
    const { tag_ } = await view<ShopView>('ShopView');
    return [tag_[HOT_PAGE - 1]!.checked, tag_[GEM_PAGE - 1]!.node.active];
  };
  expect(await open()).toEqual([true, true]);
  server.faults.set('recharge/open', { refuse: 1 }, 1);
  expect(await open()).toEqual([true, false]);
});

test('a player with too few gems is led to where they are sold', async () => {
  const { screen, buy, player } = await visit<ShopView>('ShopView', HOT_PAGE, 1);
  await buy(TICKETS);
  sayYes();
  await play(1);
  expect([screen.tag_[GEM_PAGE - 1]!.checked, player().user.gm]).toEqual([true, 1]);
});

test.each([
  ['paid', 1, 61 + 60],
  ['refused', 3, 1],
])('a payment that is %s', async (_, choice, gems) => {
  const { buy, answer, player, toasts } = await visit<ShopView>('ShopView', GEM_PAGE, 1);
  await buy(3);
  await answer(choice);
  expect([player().user.gm, toasts, isOpen('RewardItemView')]).toEqual([gems, [], false]);
});

test('money is asked for once until the platform has answered', async () => {
  const { buy, toasts } = await visit<ShopView>('ShopView', GEM_PAGE, 0);
  const sell = vi.spyOn(zorvPlatform, 'purchase').mockReturnValue(true);
  for (let times = 0; times < 2; times++) await buy(3);
  expect([sell.mock.calls.length, toasts]).toEqual([1, ['TID_PAYING']]);
  const [product, , , answered] = sell.mock.calls[0]!;
  answered!(false, product);
  await buy(3);
  expect(sell).toHaveBeenCalledTimes(2);
  sell.mockRestore();
});

test('no pack promises to count double while it is unknown which still does', async () => {
  const { buy, badges, answer, server } = await visit<ShopView>('ShopView', GEM_PAGE, 0);
  const doubled = () => badges().flatMap((badge, index) => (badge === '双倍' ? [index] : []));
  expect(doubled()).toEqual([3, 4, 5, 6, 7, 8]);
  server.faults.set('vip/info', { refuse: 1 });
  await buy(3);
  await answer(1);
  expect(doubled()).toEqual([]);
  server.faults.clear();
  await play(15);
  expect(doubled()).toEqual([4, 5, 6, 7, 8]);
});

test('what cannot be bought since its price is unknown is not said to be gone', async () => {
  const { buy, server, toasts } = await visit<ShopView>('ShopView', HOT_PAGE, 100);
  server.faults.set('buy_item_count', { refuse: 1 });
  StoreSystem.share().netCountData();
  await buy(TICKETS);
  expect([toasts, isOpen('AlertDialogView')]).toEqual([['TID_NET_ERROR_DESC'], false]);
  server.faults.clear();
  await buy(TICKETS);
  expect(isOpen('AlertDialogView')).toBe(true);
});

test.each([
  ['a purchase whose answer was lost', () => {}],
  ['a midnight at which the server counts on', () => pushed(17, {}, 0)],
])('after %s the server says what the next thing costs, whatever else waits to be asked', async (_, happen) => {
  const { buy, server } = await visit<ShopView>('ShopView', HOT_PAGE, 100);
  const net = NetProtocol.share();
  for (let waiting = 1; waiting <= 30; waiting++) net.read(() => net.otherUser(waiting, () => {}));
  server.faults.set('buy_item', 'empty', 1);
  await buy(TICKETS);
  sayYes();
  await play(1);
  happen();
  await buy(TICKETS, 1);
  const question = await view<AlertDialogView>('AlertDialogView');
  expect(question.root.text.text).toBe('花费30钻石购买吗？');
});

test('a late payment is delivered, and one that was left open does not block the next', async () => {
  const { buy, answer, player, screen } = await visit<ShopView>('ShopView', GEM_PAGE, 1);
  await buy(4);
  (await view<StandInView>('StandInView')).leave();
  await play(1);
  await buy(3);
  await answer(2);
  expect(player().user.gm).toBe(1);
  screen.close();
  await play(10);
  expect(player().user.gm).toBe(61 + 60);
});

test('a card gives its first reward at once', async () => {
  const { buy, answer, player } = await visit<ShopView>('ShopView', GEM_PAGE, 0);
  await buy(2);
  await answer(1);
  expect([isOpen('RewardItemView'), player().user.gm]).toEqual([true, 80]);
});

test('what was paid for and finds no room in the bag waits in a mail', async () => {
  const { buy, answer, player } = await visit<ShopView>('ShopView', GEM_PAGE, 0);
  for (let piece = 0; piece < Sundry.knapsackMax.value; piece++) player().refined[piece] = 1;
  await buy(1);
  await answer(1);
  const rw = config.month2_reward;
  expect([player().items[ItemId.CallTicket], player().parts.mails]).toMatchObject([undefined, { list: [{ rw }] }]);
});

test('a video gives gems once it was seen to its end, and the next one waits', async () => {
  const { screen, player } = await visit<ShopView>('ShopView', HOT_PAGE, 0);
  const gems = [];
  for (const choice of [2, 1, 1]) {
    tap(screen, 'back.root.free.btnFree');
    await play(0.4);
    if (isOpen('StandInView')) tap(await view<StandInView>('StandInView'), `back.root.answer${choice}`);
    await play(1);
    gems.push(player().user.gm);
  }
  expect(gems).toEqual([0, 10, 10]);
});

test('the only gift of a day can be had, and then no more', async () => {
  const { answer } = await visit<ShopView>('ShopView', HOT_PAGE, 0);
  const offers = config.activity_video_param.map((offer, place) => (place === 4 ? [1, 0] : [...offer]));
  BasicConfig.share().sysncContent({ is: { ...config, activity_video_param: offers } });
  ViewMan.share().popViewByName('ShopView');
  await play(0.5);
  ViewMan.share().open({ view: 'ShopView', data: HOT_PAGE } as Opening);
  const button = seekNode('back.root.free.btnFree', (await view('ShopView')).node)!.getComponent(Button)!;
  await play(0.5);
  const isReady = [button.interactable];
  button.click();
  await answer(1);
  isReady.push(button.interactable);
  expect(isReady).toEqual([true, false]);
});

test('where there are no videos a share gives stamina, and the next one waits', async () => {
  const { player } = await visit<ShopView>('ShopView', HOT_PAGE, 0);
  vi.spyOn(zorvPlatform, 'isSupportAdVideo').mockReturnValue(false);
  const { ht } = player().user;
  const isReady = [];
  for (let times = 0; times < 2; times++) {
    ViewMan.share().popViewByName('ShopView');
    await play(0.5);
    ViewMan.share().pushView('ShopView', HOT_PAGE);
    const button = seekNode('back.root.free.btnVitFree', (await view('ShopView')).node)!.getComponent(Button)!;
    await play(0.5);
    isReady.push(button.interactable);
    if (!button.interactable) break;
    button.click();
    tap(await view<StandInView>('StandInView'), 'back.root.answer1');
    await play(1);
  }
  expect([isReady, player().user.ht > ht]).toEqual([[true, false], true]);
});

test.each([
  ['pet food in a bundle', ExchangeType.foodPrimary, 2, true],
  ['pet food alone', ExchangeType.foodPrimary, 1, undefined],
  ['something else in a bundle', ExchangeType.evolu, 2, undefined],
])('whoever lacked %s hears how it ended', async (_, id, line, fed) => {
  const callbackFun = vi.fn();
  const { screen, player } = await visit<ExchangeView>('ExchangeView', { id, callbackFun }, 10_000);
  tap(screen, `back.root.offers.offer${line}.sure`);
  await play(1);
  const [{ id: item, nm } = { id: 0, nm: 0 }] = bundles.find((bundle) => bundle.id === id)!.items;
  screen.close();
  expect([isOpen('ExchangeView'), callbackFun.mock.calls]).toEqual([false, [fed === undefined ? [] : [fed]]]);
  expect(player().items[item]).toBe(line === 2 ? nm : nm / 5);
});

test('a bundle with nothing in it has no price, and cannot be bought', async () => {
  const id = ExchangeType.stonePrimary;
  const { screen, player } = await visit<ExchangeView>('ExchangeView', { id }, 1000);
  const empty = bundles.map((bundle) => ({ ...bundle, items: [] })) as unknown as BuyGiftItemConf[];
  vi.spyOn(StoreSystem.share(), 'getExchangeData').mockImplementation((told) => told(empty));
  tap(screen, 'back.root.offers.offer2.sure');
  await play(1);
  tap(screen, 'back.root.offers.offer2.sure');
  await play(1);
  expect([screen.offer[1]!.sure.gemNum.text, player().user.gm]).toEqual(['', 1000]);
});

test('what is needed in numbers can be bought again and again, at its rising price', async () => {
  const { screen } = await visit<ExchangeView>(
    'ExchangeView',
    { id: ExchangeType.stonePrimary, noClose: true },
    10_000,
  );
  const prices = [];
  for (let times = 0; times < 3; times++) {
    prices.push(screen.offer[0]!.sure.gemNum.text);
    tap(screen, 'back.root.offers.offer1.sure');
    await play(1);
  }
  expect([prices, isOpen('ExchangeView')]).toEqual([['20', '30', '40'], true]);
});

test('nothing that was lacked is sold while its price is unknown', async () => {
  const { screen, server, player, toasts } = await visit<ExchangeView>(
    'ExchangeView',
    { id: ExchangeType.evolu },
    10_000,
  );
  server.faults.set('buy_item_count', { refuse: 1 });
  StoreSystem.share().netCountData();
  tap(screen, 'back.root.offers.offer1.sure');
  await play(1);
  expect([toasts, player().user.gm]).toEqual([['TID_NET_ERROR_DESC'], 10_000]);
});

test('a second tap on the last thing that can be paid does not lead to where gems are sold', async () => {
  const id = ExchangeType.stonePrimary;
  const { screen } = await visit<ExchangeView>('ExchangeView', { id, noClose: true }, 20);
  for (const seconds of [0.1, 1]) {
    expect(isOpen('ShopView')).toBe(false);
    tap(screen, 'back.root.offers.offer1.sure');
    await play(seconds);
  }
  expect(isOpen('ShopView')).toBe(false);
  tap(screen, 'back.root.offers.offer1.sure');
  await play(1);
  expect(isOpen('ShopView')).toBe(true);
});

test('after a lost answer the next price is shown before it is charged', async () => {
  const id = ExchangeType.stonePrimary;
  const { screen, player, server } = await visit<ExchangeView>('ExchangeView', { id, noClose: true }, 1000);
  const buy = async (seconds: number) => {
    tap(screen, 'back.root.offers.offer1.sure');
    await play(seconds);
    return [screen.offer[0]!.sure.gemNum.text, player().user.gm];
  };
  server.faults.set('buy_item', 'drop', 1);
  expect(await buy(20)).toEqual(['30', 980]);
  expect(await buy(1)).toEqual(['40', 950]);
});

test('the player is told where payments are not possible', () => {
  createPlatform('ThirdWrapper');
  game.toast = { show: vi.fn(), close() {} };
  const paid = vi.fn();
  zorvPlatform.purchase('any', '', 6, paid);
  expect([paid.mock.calls, vi.mocked(game.toast.show).mock.calls]).toEqual([[[false, 'any']], [['TID_NO_PAYMENT']]]);
});

test.each([
  ['the button at home', openGems],
  ['a pack or a card that is for sale', () => buyProduct(GemStore[0]!, () => {})],
  ['what costs more gems than he has', () => askForGems('TID_SLAVE_REFRESH_COST', 1e9, () => {})],
])('a platform may invite the player to a group instead of selling to him: %s', async (_, way) => {
  await playHero();
  provideLayouts({ AlertDialogView: alertLayout, ShopView: {} });
  const invite = vi.spyOn(zorvPlatform, 'showDialogByQQGroup').mockReturnValue(true);
  const sell = vi.spyOn(zorvPlatform, 'purchase');
  way();
  await play(0.5);
  if (isOpen('AlertDialogView')) sayYes();
  expect(invite.mock.calls).toEqual([[true], []]);
  expect([isOpen('ShopView'), sell.mock.calls.length]).toEqual([false, 0]);
});
