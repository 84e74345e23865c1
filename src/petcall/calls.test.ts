import { describe, expect, test, vi } from 'vitest';
import { config } from '../../gameserver/config';
import type { Fault } from '../../gameserver/Faults';
import { isOpen, tap, view } from '../account/test/client';
import { BasicConfig } from '../core/tables/BasicConfig';
import { Item } from '../core/tables/Item';
import { provideLayouts } from '../core/test/layouts';
import { ViewMan } from '../core/views/ViewMan';
import { Button } from '../engine';
import { playHero } from '../hero/test/screens';
import { play } from '../host/test/play';
import { Network } from '../net/Network';
import { PetMan } from '../pets/PetMan';
import { Calling } from './Calling';
import type { PetsCallRewardView, Summoned } from './PetsCallRewardView';
import rewardLayout from './PetsCallRewardView.layout';
import type { PetsCallView } from './PetsCallView';
import callLayout from './PetsCallView.layout';
import { Way } from './rules';
import type { TicketShop } from './TicketShop';

const TICKET = 2010;

/** The gate, and a player with so many tickets and gems. */
async function gate({ tickets = 0, gems = 0 } = {}) {
  const game = await playHero();
  const { player, user } = game;
  Item.loadJSON();
  BasicConfig.share().sysncContent({ is: config });
  provideLayouts({
    ...{ PetsCallView: callLayout, PetsCallRewardView: rewardLayout },
    ...{ ShopView: {}, RewardItemView: {} },
  });
  await play(0.1);
  player().items[TICKET] = tickets;
  Object.assign(player().user, { ca: 2, gm: gems });
  user.sysncContent({ ca: 2, gm: gems });
  user.sysncItems([{ id: TICKET, nm: tickets }]);
  ViewMan.share().pushView('PetsCallView');
  const screen = await view<PetsCallView>('PetsCallView');
  const press = async (path: string) => {
    tap(screen, `back.root.${path}`);
    await play(0.6);
  };
  return { ...game, screen, press, tickets: () => player().items[TICKET] };
}

/** Looks at all who have come, and takes them home. */
async function takeAll() {
  const reveal = await view<PetsCallRewardView>('PetsCallRewardView');
  const isShown = () => isOpen('PetsCallRewardView');
  tap(reveal, 'skip');
  await play(6);
  tap(reveal, 'back.root.btnDone');
  await play(0.5);
  return isShown();
}

test('what is free costs no ticket, and all else does', async () => {
  const { press, toasts, tickets } = await gate({ tickets: 10 });
  for (const way of [Way.One, Way.Ten]) {
    await press(String(way));
    expect([tickets(), await takeAll()]).toEqual([10, false]);
  }
  await press(String(Way.Ten));
  expect([tickets(), await takeAll()]).toEqual([0, false]);
  await press(String(Way.One));
  expect([toasts.at(-1), isOpen('PetsCallRewardView')]).toEqual(['PET_CALL_LSEE_PROP', false]);
});

test.each([
  [0.45, 'TID_PET_CALL_QUCIK'],
  [0.52, 'PET_CALL_LSEE_PROP'],
])('a second tap after %d seconds hears "%s"', async (seconds, says) => {
  const { screen, toasts } = await gate();
  Calling.share().mCallTime = Number.POSITIVE_INFINITY;
  screen.summon(undefined as never, Way.One);
  await play(seconds);
  screen.summon(undefined as never, Way.One);
  expect(toasts).toEqual(['PET_CALL_LSEE_PROP', says]);
});

test('after a refused call the player can go on', async () => {
  const { server, press, toasts } = await gate();
  server.faults.set('luck_draw_do', { refuse: 1 }, 1);
  await press(String(Way.Ten));
  await play(25);
  expect([isOpen('PetsCallRewardView'), toasts]).toEqual([false, ['TID_PET_CALL_FAIL']]);
  await press('quit');
  expect(isOpen('PetsCallView')).toBe(false);
});

describe('when the answer to a call is lost, and the record does not tell of pets', () => {
  async function call(faults: Record<string, Fault>) {
    const { server, press, host, toasts } = await gate();
    const { answer } = host;
    host.answer = (request) =>
      request.address.includes('user/info') ? { status: 200, text: '{"rs":0}' } : answer(request);
    PetMan.share().query(() => {});
    await play(0.2);
    server.faults.set('luck_draw_do', 'empty', 1);
    for (const [name, fault] of Object.entries(faults)) server.faults.set(name, fault);
    await press(String(Way.Ten));
    return toasts;
  }

  test('they are shown', async () => {
    const toasts = await call({});
    await play(8);
    expect(toasts).toEqual([]);
    const { grid, skip } = await view<PetsCallRewardView>('PetsCallRewardView');
    skip.getComponent(Button)!.click();
    await play(6);
    expect(grid.children).toHaveLength(10);
  });

  test('the player is not asked to try again while it stays unknown whether they have come', async () => {
    const toasts = await call({ pet_info: 'drop' });
    const tellOfLine = vi.spyOn(Network, 'displayError');
    await play(22);
    expect([toasts, tellOfLine.mock.calls]).toEqual([[], [[Network.error.connect]]]);
  });
});

test('a pet and a thing come out of the light one after the other, and only then can be taken', async () => {
  const { tickets, toasts } = await gate({ tickets: 10 });
  const came: Summoned = {
    way: Way.Ten,
    pets: [
      { id: 1, nm: 1, rtp: 1 },
      { id: 3301, nm: 5, rtp: 0 },
    ],
  };
  ViewMan.share().pushView('PetsCallRewardView', came);
  const reveal = await view<PetsCallRewardView>('PetsCallRewardView');
  for (const button of ['btnDone', 'btnContinue']) tap(reveal, `back.root.${button}`);
  await play(0.5);
  expect([isOpen('PetsCallRewardView'), reveal.grid.children.length]).toEqual([true, 1]);
  expect([toasts, tickets()]).toEqual([['TID_PET_CALL_FAST'], 10]);
  await play(2);
  expect(reveal.grid.children).toHaveLength(2);
  tap(reveal, 'back.root.btnDone');
  await play(0.5);
  expect(isOpen('PetsCallRewardView')).toBe(false);
});

const typing: [text: string, count: number, says: string[]][] = [
  ['12abc', 12, []],
  ['', 1, []],
  ['0', 3, ['PET_CALL_WRONG']],
  ['abc', 3, ['PET_CALL_WRONG']],
];
test.each(typing)('typing "%s" asks for %d', async (text, count, says) => {
  const { screen, toasts } = await gate();
  const shop = screen.root.buy;
  for (let more = 0; more < 2; more++) shop.more();
  shop.count.text = text;
  shop.typed();
  await play(0.2);
  expect([shop.count.text, toasts]).toEqual([String(count), says]);
});

test.each([
  [60, 3, 0, ''],
  [50, 3, 50, '钻石只够买2份'],
  [10, 1, 10, 'TID_LACK_GEM'],
])('with %d gems, asking for %d leaves %d', async (gems, count, left, says) => {
  const { screen, toasts, player } = await gate({ gems });
  const shop: TicketShop = screen.root.buy;
  shop.count.text = String(count);
  shop.buy();
  await play(0.5);
  expect([player().user.gm, toasts.at(-1) ?? '']).toEqual([left, says]);
  expect([isOpen('RewardItemView'), isOpen('ShopView')]).toEqual([!left, says === 'TID_LACK_GEM']);
});
