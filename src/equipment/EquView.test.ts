/*
 * Plays the smith's screen against a test server and checks what the server's player record, the
 * texts and the toasts say afterwards. Each test opens the view through openSmith with a number of
 * stones and some slot levels, presses buttons by their node path and lets time run with play,
 * since answers and effects need it.
 */
import { expect, test } from 'vitest';
import { tap } from '../account/test/client';
import { Item } from '../core/tables/Item';
import { provideLayouts } from '../core/test/layouts';
import { ViewMan } from '../core/views/ViewMan';
import { Button } from '../engine';
import { playHero } from '../hero/test/screens';
import { play, playUntil } from '../host/test/play';
import type { EquView } from './EquView';
import layout from './EquView.layout';

/**
 * The argument grown sets levels in the hero's record, and slot is handed on as the view's data: a
 * number chooses a slot, a string names the screen to return to.
 */
async function openSmith(stones: number, grown = {}, slot?: number | string) {
  const game = await playHero(grown);
  Item.loadJSON();
  await play(0.1);
  // The stones are set on both sides, in the server's record and in the client's user, so that the
  // price check in the view and the server's payment start from the same stock.
  game.player().items[3703] = stones;
  game.user.sysncItems([{ id: 3703, nm: stones }]);
  provideLayouts({ EquView: layout, ExchangeView: {} });
  ViewMan.share().pushView('EquView', slot);
  await playUntil(() => ViewMan.share().activedView('EquView'), 5);
  await play(0.1);
  const view = ViewMan.share().activedView('EquView')!.getComponent<EquView>('EquView')!;
  const raise = (wanted: number) => tap(view, `back.root.listback.touch_${wanted}.scale.add`);
  // Gives each row as its grade and the number of lit stars, such as "lv.1*5".
  const levels = () => view.touch_.map(({ lv, star }) => `${lv.text}*${star.filter(({ active }) => active).length}`);
  return { ...game, view, raise, levels };
}

test('each press raises a slot by a star and makes the hero stronger; two quick ones pay once', async () => {
  // Level 5 in slot 4 is grade 1 with five stars, so the next raise turns it into grade 2 with
  // none.
  const { view, raise, levels, hero, player, toasts } = await openSmith(2000, { ha: 5 }, 4);
  const power = hero.propertyByName('combat_power')!;
  expect([view.desc.value_1.text, view.desc.value_2.text, levels()[3]]).toEqual(['+28', '+33', 'lv.1*5']);
  raise(4);
  // The second press comes before any time has passed, thus before the first answer. The price of
  // 841 must be gone once: 2000 - 841 = 1159.
  raise(4);
  await play(0.5);
  expect([player().hero!.ha, player().items[3703]]).toEqual([6, 2000 - 841]);
  expect([view.desc.value_1.text, levels()[3], view.stones.number.text]).toEqual(['+33', 'lv.2*0', '1159']);
  expect(hero.propertyByName('combat_power')).toBeGreaterThan(power);
  expect(toasts).toEqual(['TID_UPGRADE_SUCCESS']);
});

test('without enough stones nothing is sent, and the player is told why', async () => {
  // One short of the price: the first raise of slot 1 costs 300, as the next test pays it.
  const { view, raise, player, toasts } = await openSmith(299);
  raise(1);
  await play(0.5);
  expect([player().hero!.me, player().items[3703], toasts]).toEqual([0, 299, ['TID_LACK_UPGRADE_ITEM']]);
  expect([!!ViewMan.share().activedView('ExchangeView'), view.touch_[0]!.glow.active]).toEqual([true, false]);
});

test('right after a success the player is told as well when the stones are used up', async () => {
  const { raise, player, toasts } = await openSmith(300);
  raise(1);
  await play(0.5);
  // The first raise has used up all 300 stones, so this press has to meet the new stock, not the
  // one from before the answer.
  raise(1);
  await play(0.2);
  expect([player().hero!.me, toasts]).toEqual([1, ['TID_UPGRADE_SUCCESS', 'TID_LACK_UPGRADE_ITEM']]);
  expect(ViewMan.share().activedView('ExchangeView')).not.toBeNull();
});

test('opened from another screen it begins with the first slot, and leads back there', async () => {
  // A string as data is no slot, so the first row must be the lit one.
  const { view } = await openSmith(0, {}, 'ExchangeView');
  expect(view.touch_.map(({ light }) => light.active)).toEqual([true, false, false, false, false, false]);
  view.close();
  await play(0.2);
  expect(['EquView', 'ExchangeView'].map((name) => !!ViewMan.share().activedView(name as 'EquView'))).toEqual([
    false,
    true,
  ]);
});

test('the last level cannot be raised', async () => {
  // At level 89 the first slot has no price any more; at 88 the second still has one raise left,
  // for 2690.
  const { view } = await openSmith(9000, { me: 89, di: 88 });
  const shown = view.touch_.map(({ add, cost }) => [add.node.getComponent(Button)!.interactable, cost.num.text]);
  expect(shown.slice(0, 2)).toEqual([
    [false, '已经满级啦'],
    [true, '2690'],
  ]);
  // No slot was given, so the card describes the first one, which is at its last level.
  expect([view.desc.max.active, view.desc.next.active]).toEqual([true, false]);
});

test('after a lost answer the next press pays only the price that is shown', async () => {
  const { raise, player, server, toasts } = await openSmith(2000, { ha: 4 }, 4);
  // The server raises the slot but its answer comes back empty, and the user's data that would
  // show the new level are held back. Until then the client still shows the old level and price.
  server.faults.set('hero_upgrade_item', 'empty', 1);
  server.faults.set('user/info', { delay: 2000 }, 1);
  for (let presses = 0; presses < 2; presses++) {
    raise(4);
    await play(0.6);
  }
  // Two presses have raised the slot from 4 to 5 and no further, and no success was announced, as
  // no good answer came.
  expect([player().hero!.ha, toasts]).toEqual([5, []]);
  // Gives the delayed data time to arrive; the next press then starts from level 5 and reaches 6.
  await play(3);
  raise(4);
  await play(0.6);
  expect(player().hero!.ha).toBe(6);
});
