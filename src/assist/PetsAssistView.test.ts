import { expect, test } from 'vitest';
import { isOpen, tap, view } from '../account/test/client';
import { provideLayouts } from '../core/test/layouts';
import { ViewMan } from '../core/views/ViewMan';
import { playHero, sayYes } from '../hero/test/screens';
import { play } from '../host/test/play';
import { NetProtocol } from '../net/NetProtocol';
import { PetLine } from '../pets/PetLine';
import { gained } from '../pets/rules';
import { AssistSystem } from './AssistSystem';
import type { PetAddView } from './PetAddView';
import addLayout from './PetAddView.layout';
import type { PetsAssistView } from './PetsAssistView';
import layout from './PetsAssistView.layout';

const FREE = '免费洗炼';

/** Three pets, one of them beside the hero, and two open places on the ground. */
async function openPlaces(gm: number) {
  const game = await playHero();
  Object.assign(game.player().user, { ca: 35, gm });
  game.player().hero!.pids = [2, 0];
  for (const id of [1, 2, 17]) game.player().pets[id] = gained(undefined, id);
  NetProtocol.share().userInfo();
  AssistSystem.share().info();
  await play(0.1);
  provideLayouts({ PetsAssistView: layout, PetAddView: addLayout });
  ViewMan.share().pushView('PetsAssistView');
  const screen = await view<PetsAssistView>('PetsAssistView');
  const press = async (place: number, part: string) => {
    tap(screen, `back.root.list.place${place}.open.${part}`);
    await play(0.6);
  };
  const prices = () => screen.place.slice(0, 2).map(({ polish }) => polish.flushText.text);
  return { ...game, screen, press, prices };
}

test('the last free polish turns all places to their price, and a yes to the question pays it', async () => {
  const { player, press, prices, hero } = await openPlaces(30);
  const power = hero.propertyByName('combat_power')!;
  await press(1, 'polish');
  expect(prices()).toEqual([FREE, FREE]);
  await press(2, 'polish');
  expect([prices(), player().user.gm]).toEqual([['10 洗炼', '8 洗炼'], 30]);
  expect(hero.propertyByName('combat_power')).toBeGreaterThan(power);
  await press(2, 'polish');
  expect(player().user.gm).toBe(30);
  sayYes();
  await play(0.6);
  expect(player().user.gm).toBeLessThan(30);
});

test('who has too few gems is led to the shop, and is asked still', async () => {
  const { press, toasts } = await openPlaces(3);
  for (const place of [1, 1, 1]) await press(place, 'polish');
  sayYes();
  await play(0.6);
  expect([isOpen('ShopView'), isOpen('AlertDialogView')]).toEqual([true, true]);
  expect(toasts).toEqual(['TID_LACK_GEM']);
});

test('a pet that is free takes a place, and makes the hero stronger', async () => {
  const { screen, press, hero } = await openPlaces(0);
  const power = hero.propertyByName('combat_power')!;
  await press(1, 'put');
  const picker = await view<PetAddView>('PetAddView');
  const choices = picker.tablelist.content.children.map((line) => {
    const { btn, fight } = line.getComponent(PetLine)!;
    return [btn.tag, fight.fight.text];
  });
  expect(choices).toEqual([
    [2, '出战'],
    [17, ''],
    [1, ''],
  ]);
  picker.put({ currentTarget: picker.tablelist.getItem(1)!.getComponent(PetLine)!.btn } as never);
  await play(0.6);
  expect([isOpen('PetAddView'), AssistSystem.share().assist(17)]).toEqual([false, true]);
  expect([screen.place[0]!.change.active, screen.place[0]!.v[0]!.text]).toEqual([true, '2']);
  expect(hero.propertyByName('combat_power')).toBeGreaterThan(power);
});

test('a place is shown as it is, also after a lost answer, which is no failure', async () => {
  const { server, screen, press, toasts } = await openPlaces(0);
  const before = screen.place[0]!.add.text;
  server.faults.set('pet_help_flush', 'empty', 1);
  await press(1, 'polish');
  await play(5);
  expect(screen.place[0]!.add.text).not.toBe(before);
  await press(1, 'put');
  const picker = await view<PetAddView>('PetAddView');
  const line = () => picker.tablelist.getItem(1)!.getComponent(PetLine)!;
  server.faults.set('pet_help_replace', 'empty', 1);
  picker.put({ currentTarget: line().btn } as never);
  await play(5);
  expect([line().fight.fight.text, screen.place[0]!.change.active, toasts]).toEqual(['协助', true, []]);
});
