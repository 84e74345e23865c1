/*
 * Checks forging and the merchant's shop, first as plain rules and then by playing the screens
 * against the game server. The rule tests read the tables of recipes, levels, missing things and
 * prices directly. The played tests start with visit, which gives server and client the same
 * level, gold and items and opens the screen. They then tap and compare the server's record with
 * what the player sees, also for quick taps, a lost answer, too little gold and a full bag.
 */
import { expect, test } from 'vitest';
import { timesOf } from '../../gameserver/deeds';
import { tap } from '../account/test/client';
import { Item } from '../core/tables/Item';
import { Sundry } from '../core/tables/Sundry';
import { provideLayouts } from '../core/test/layouts';
import { get } from '../core/texts/LocalizeService';
import { ViewMan } from '../core/views/ViewMan';
import { playHero } from '../hero/test/screens';
import { play, playUntil } from '../host/test/play';
import type { ForgeView, RecipeRow } from './ForgeView';
import forgeLayout from './ForgeView.layout';
import { Make } from './Make';
import { drawingPrice, drawingsFor, lacking, recipesFor } from './rules';
import type { OfferRow, TravelShopView } from './TravelShopView';
import shopLayout from './TravelShopView.layout';

test('a drawing becomes one of five pieces of its grade', () => {
  // The five results differ only in their second digit, the attribute. 11411 to 15411 share origin
  // 1, colour 4, slot digit 1 and grade 1.
  expect(Make.get(7101)).toMatchObject({ gid: [11411, 12411, 13411, 14411, 15411], castlelv: 18 });
  expect(Make.get(7405)).toMatchObject({
    gid: [11465, 12465, 13465, 14465, 15465],
    items: [
      { id: 8102, nm: 4800 },
      { id: 7405, nm: 1 },
    ],
  });
  // Recipes of this kind have a single certain result and use up three of the item one step below
  // it.
  expect(Make.get(6404)).toMatchObject({ gid: [6404], items: [{ id: 6403, nm: 3 }] });
  expect(Make.size).toBe(57);
});

// Level 18 opens the first drawing of all six families at once, and at 40 the second ones are
// there as well. The merchant sells as many drawings as the smith knows, while the second tab has
// three recipes at each of these levels.
test.each([
  [17, [], 0],
  [18, [7101, 7201, 7301, 7401, 7501, 7601], 6],
  [40, [7101, 7102, 7201, 7202, 7301, 7302, 7401, 7402, 7501, 7502, 7601, 7602], 12],
])('at level %i the smith knows %j', (level, drawings, sold) => {
  expect(recipesFor(1, level).map(({ draw }) => draw)).toEqual(drawings);
  expect(recipesFor(2, level)).toHaveLength(3);
  expect(drawingsFor(level)).toHaveLength(sold);
});

// One unit short of 1000 is already too little. When drawing and material are both short, the
// drawing is named, and owning nine of the result does not make up for a missing ingredient.
test.each([
  [7101, { 8101: 1000, 7101: 1 }, undefined],
  [7101, { 8101: 999, 7101: 1 }, 'material'],
  [7101, { 8101: 999 }, 'drawing'],
  [6403, { 6402: 2, 6403: 9 }, 'material'],
])('for %i the smith looks into the bag: %j', (draw, owned, short) => {
  expect(lacking(Make.get(draw)!, owned)).toBe(short);
});

// The third share adds up to 0.275, which by exact arithmetic would leave 14,500. The expected
// 14,501 depends on how the floating-point numbers are added and rounded, so even a
// harmless-looking change to the order of the sum can show here.
test('castles lower the price of drawings, to the last digit', () => {
  const offer = { gid: 7101, gold: 20_000, castle: 18 };
  expect([0, 0.5, 0.075 + 0.075 + 0.075 + 0.05].map((share) => drawingPrice(offer, share))).toEqual([
    20_000, 10_000, 14_501,
  ]);
});

/**
 * Opens one of the two screens for a player in a given state. The default level of 18 is the
 * lowest at which the smith knows a drawing.
 */
async function visit<T extends ForgeView | TravelShopView>(
  name: 'ForgeView' | 'TravelShopView',
  { level = 18, gold = 0, items = {} as Record<number, number> },
) {
  const game = await playHero();
  Item.loadJSON();
  await play(0.1);
  // The server's record is changed directly and the client is told the same below. If they
  // differed, the screen would judge by other numbers than the server.
  Object.assign(game.player().user, { ca: level, gd: gold });
  Object.assign(game.player().items, items);
  game.user.sysncContent({ ca: level, gd: gold });
  game.user.sysncItems(Object.entries(items).map(([id, nm]) => ({ id: Number(id), nm })));
  // The last two popups have empty layouts because the tests only ask whether they open.
  provideLayouts({ ForgeView: forgeLayout, TravelShopView: shopLayout, FastEntryView: {}, RewardItemView: {} });
  ViewMan.share().pushView(name);
  await playUntil(() => ViewMan.share().activedView(name), 5);
  await play(0.1);
  const view = ViewMan.share().activedView(name)!.getComponent(name) as T;
  return { ...game, view };
}
const isOpen = (name: 'FastEntryView' | 'RewardItemView') => !!ViewMan.share().activedView(name);

test('each drawing and each possible result has its name', async () => {
  const { view } = await visit<ForgeView>('ForgeView', {});
  // The first row has five places, so the sixth drawing of level 18, 7601, is not among these
  // names. The results belong to the first drawing, 7101.
  const [row] = view.content.getAllUsedCells();
  const names = [row!.getComponent<RecipeRow>('RecipeRow')!.item, view.result].map((places) =>
    places.map(({ words }) => words.text),
  );
  const named = (...ids: number[]) => ids.map((id) => get(`TID_ITEM_${id}`));
  expect(names).toEqual([named(7101, 7201, 7301, 7401, 7501), named(11411, 12411, 13411, 14411, 15411)]);
});

test('several taps make one sword from one drawing, and it counts for tasks', async () => {
  const { view, player } = await visit<ForgeView>('ForgeView', { items: { 8101: 2500, 7101: 2 } });
  // Three taps at once and a fourth half a second later must still cost only one lot: 2500 - 1000
  // = 1500 material and 2 - 1 = 1 drawing.
  for (let taps = 0; taps < 3; taps++) tap(view, 'back.root.button2');
  await play(0.5);
  tap(view, 'back.root.button2');
  await play(2);
  const { items } = player();
  expect([items[8101], items[7101]]).toEqual([1500, 1]);
  // Which of the five pieces comes out is left open; the test only asks that there is exactly one.
  expect(Make.get(7101)!.gid.filter((id) => items[id])).toHaveLength(1);
  expect(timesOf(player(), 'forge')).toBe(1);
  expect([isOpen('RewardItemView'), view.item_[0]!.amount.text]).toEqual([true, '1500/1000']);
});

test('after a lost answer the smith waits until the player sees what he has made', async () => {
  const { view, player, server } = await visit<ForgeView>('ForgeView', { items: { 8101: 2500, 7101: 2 } });
  // The server does make the piece, but its answer arrives empty, and the next user/info takes two
  // seconds. In that time the client still shows the old numbers.
  server.faults.set('make_item', 'empty', 1);
  server.faults.set('user/info', { delay: 2000 }, 1);
  for (let taps = 0; taps < 2; taps++) {
    tap(view, 'back.root.button2');
    await play(0.6);
  }
  // Only one drawing is gone, so the second tap did nothing while the state was uncertain.
  expect(player().items[7101]).toBe(1);
  await play(4);
  expect(view.item_[0]!.amount.text).toBe('1500/1000');
  // Once the screen shows the true amount, the smith works again and uses the last drawing.
  tap(view, 'back.root.button2');
  await play(0.6);
  expect(player().items[7101]).toBe(0);
});

test.each([
  [{ 8101: 1000 }, 'TID_FORGE_MISS_01'],
  [{ 7101: 1 }, 'TID_ITEM_MISS'],
])('with only %j the smith says what is missing, and where to get it', async (items, says) => {
  const { view, player, toasts } = await visit<ForgeView>('ForgeView', { items });
  tap(view, 'back.root.button2');
  await play(0.5);
  expect([toasts, isOpen('FastEntryView')]).toEqual([[says], true]);
  // The bag must be as it was, since a refused attempt costs nothing.
  expect(player().items).toMatchObject(items);
});

test('two quick taps buy one drawing; without gold there is none', async () => {
  // One coin less than two drawings cost at 20,000 each, so the first purchase leaves 19,999 and
  // the next one fails by a single coin.
  const { view, player, toasts } = await visit<TravelShopView>('TravelShopView', { gold: 39_999 });
  const row = () => view.content.getAllUsedCells()[0]!.getComponent<OfferRow>('OfferRow')!;
  const buy = () => view.buy({ currentTarget: row().item_[0]!.buy.node } as never);
  buy();
  buy();
  await play(0.6);
  // The refusal of the second tap stands before the success of the first, because it needs no
  // answer from the server.
  expect([player().items[7101], player().user.gd, toasts]).toEqual([
    1,
    19_999,
    ['TID_PET_CALL_QUCIK', 'TID_BUY_SUCCESS'],
  ]);
  buy();
  await play(0.5);
  expect([player().user.gd, toasts[2], isOpen('FastEntryView')]).toEqual([19_999, 'TID_LACK_GOLD', true]);
});

test('with a full bag the player is told so, and nothing is paid', async () => {
  const { view, player, toasts } = await visit<ForgeView>('ForgeView', { items: { 8101: 2000, 7101: 2 } });
  // Ids above 20,000 leave out the forged results, which lie between 11,000 and 16,000, so a new
  // piece would need a place of its own.
  const kinds = Object.keys(Item.rows).filter((id) => Number(id) > 20_000 && Item.rows[id]!.pageType);
  // Only the server's bag is filled and the client is not told, so the refusal has to come with
  // the answer.
  for (const id of kinds.slice(0, Sundry.knapsackMax.value)) player().items[Number(id)] = 1;
  tap(view, 'back.root.button2');
  await play(0.5);
  expect([toasts, player().items[7101], player().items[8101]]).toEqual([['TID_GOODS_HAS_MAX'], 2, 2000]);
});
