import { expect, test } from 'vitest';
import alertLayout from '../core/popups/AlertDialogView.layout';
import { provideLayouts } from '../core/test/layouts';
import { ViewMan } from '../core/views/ViewMan';
import { seekNode } from '../core/zorv';
import { Label, Toggle } from '../engine';
import { sayYes } from '../hero/test/screens';
import { play } from '../host/test/play';
import type { PetDecoView } from './PetDecoView';
import decoLayout from './PetDecoView.layout';
import { PetMan } from './PetMan';
import type { PetSetView } from './PetSetView';
import setLayout from './PetSetView.layout';
import { petRecord } from './test/pets';
import { petScreen } from './test/screens';

test('only a pet with nothing else to do can go along; the other type stays', async () => {
  const pets = [petRecord(1, { lv: 9 }), petRecord(2), petRecord(22), petRecord(29), petRecord(113)];
  const { server, screen, press, player } = await petScreen<PetSetView>('PetSetView', setLayout, 1, { pets });
  const where = { pids: [1, 113], tpid: [22], ppid: [29, 22] } as const;
  Object.assign(player().hero!, structuredClone(where));
  PetMan.share().syncHero(structuredClone(where) as never);
  screen.onLoad();
  const rows = () =>
    [0, 1, 2, 3].map((row) => {
      const line = seekNode(`back.root.tablelist.content.${row}`, screen.node)!;
      return line.child('btn')!.active || seekNode('fight.fight', line)!.getComponent(Label)!.text;
    });
  expect(rows()).toEqual([true, '出战', '冒险', '挖矿']);
  await press('tablelist.content.0.btn');
  expect(player().hero!.pids).toEqual([2, 113]);
  expect(rows()).toEqual(['出战', true, '冒险', '挖矿']);
  // A server may say no more than that it is done.
  server.faults.set('pet_st', { refuse: 0 }, 1);
  await press('tablelist.content.1.btn');
  expect(rows()).toEqual([true, '出战', '冒险', '挖矿']);
});

test('after a lost answer the list shows what is left', async () => {
  const pets = [petRecord(1, { nm: 1 })];
  const { server, screen, press, pet } = await petScreen<PetDecoView>('PetDecoView', decoLayout, undefined, { pets });
  provideLayouts({ AlertDialogView: alertLayout });
  server.faults.set('pet_decompose', 'empty', 1);
  screen.tablelist.getItem(0)!.name = 'first';
  await press('tablelist.content.first.btn');
  sayYes();
  await play(5);
  expect([pet(1).nm, screen.empty.active]).toEqual([0, true]);
});

test.each([
  [false, 2],
  [true, 0],
])('of three copies one goes, or all (%s)', async (all, left) => {
  const pets = [petRecord(1, { nm: 3 }), petRecord(2)];
  const { screen, press, pet } = await petScreen<PetDecoView>('PetDecoView', decoLayout, undefined, { pets });
  provideLayouts({ AlertDialogView: alertLayout });
  const list = () => screen.tablelist.content.children.filter(({ active }) => active);
  expect(list()).toHaveLength(1);
  list()[0]!.name = 'first';
  await press('tablelist.content.first.btn');
  const question = ViewMan.share().activedView('AlertDialogView')!;
  if (all) seekNode('back.back.root.CheckBox_1', question)!.getComponent(Toggle)!.click();
  sayYes();
  await play(1);
  expect([pet(1).nm, list().length]).toEqual([left, left ? 1 : 0]);
});
