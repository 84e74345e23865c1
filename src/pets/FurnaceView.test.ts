import { expect, test } from 'vitest';
import { ViewMan } from '../core/views/ViewMan';
import { play } from '../host/test/play';
import type { FurnaceView } from './FurnaceView';
import layout from './FurnaceView.layout';
import { petScreen } from './test/screens';

const furnace = (items: Record<number, number>) =>
  petScreen<FurnaceView>('FurnaceView', layout, undefined, { pets: [], items });

/** The nth source from the left. */
const choose = ({ top }: FurnaceView, index: number) => top.scrollview.getItem(index)!;

test('what has been paid for is what is shown, whatever is pressed meanwhile', async () => {
  const { screen, press, player } = await furnace({ 3502: 13 });
  screen.choose({ currentTarget: choose(screen, 6) } as never);
  await press('option2');
  await press('add');
  expect([screen.selected.need.text, screen.option[1]!.slot.number.text]).toEqual(['13/12', '6']);
  screen.convert();
  screen.choose({ currentTarget: choose(screen, 0) } as never);
  screen.convert();
  await play(2.5);
  expect(player().items).toEqual({ 3502: 1, 3503: 6 });
  const reward = ViewMan.share().activedView('RewardItemView');
  expect([!!reward, screen.num.text, screen.selected.need.text]).toEqual([true, '1', '1/6']);
});

test('the count goes as far as there is material', async () => {
  const { screen, press, toasts } = await furnace({ 3401: 110 });
  for (let times = 0; times < 10; times++) await press('add');
  expect([screen.num.text, toasts]).toEqual(['10', ['TID_FURNACE_MAX']]);
});

test.each([
  ['', 'TID_FURNACE_NO_IN'],
  ['0', 'TID_FURNACE_LESS'],
  ['-3', 'TID_FURNACE_LESS'],
  ['many', 'TID_FURNACE_LESS'],
  ['3', 'TID_FURNACE_NO_ENOUGH'],
])('typed "%s": nothing is burnt, and the next step counts from there', async (typed, says) => {
  const { screen, press, toasts, player } = await furnace({ 3401: 22 });
  screen.num.text = typed;
  await press('btnDone');
  expect([toasts, player().items]).toEqual([[says], { 3401: 22 }]);
  await press(typed === '3' ? 'sub' : 'add');
  expect(screen.num.text).toBe(typed === '3' ? '2' : '1');
});

test('an answer that is lost leaves the furnace free', async () => {
  const { server, screen, press, player } = await furnace({ 3401: 22 });
  server.faults.set('pet_items_exchange', 'empty', 1);
  await press('btnDone');
  await play(5);
  expect(screen.selected.need.text).toBe('11/11');
  await press('btnDone');
  expect(player().items).toEqual({ 3401: 0, 3402: 2 });
});
