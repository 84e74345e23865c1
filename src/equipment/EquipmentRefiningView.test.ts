/*
 * Plays the smith's refining against a test server, from the tap in the bag to the record of the
 * player. refineSword prepares the hero, the bag and the screens and gives back helpers: put taps
 * a piece in the bag, press a button, while places and placed tell what lies at the smith. The
 * tests cover filling in, refusals, lost or late answers and leaving early. Since the view limits
 * the pace of presses, the pauses with play between them are part of each test.
 */
import { expect, test } from 'vitest';
import { tap } from '../account/test/client';
import { joinRooms } from '../core/room';
import { Item } from '../core/tables/Item';
import { provideLayouts } from '../core/test/layouts';
import { ViewMan } from '../core/views/ViewMan';
import { playHero, sayYes } from '../hero/test/screens';
import { play, playUntil } from '../host/test/play';
import type { HeroRecord } from '../net/records';
import type { BackpackItemCell } from './BackpackItemCell';
import bagLayout from './BackpackView.layout';
import type { EquipmentRefiningView } from './EquipmentRefiningView';
import layout from './EquipmentRefiningView.layout';

/** Opens the worn sword at the smith, from the bag. */
async function refineSword(items: Record<number, number>, refined: Record<number, number> = {}) {
  // The first entry of ds tells whether the worn sword counts as refined, so it has to agree with
  // the refined pieces given.
  const worn: Partial<HeroRecord> = { mei: 5010, ds: [5010 in refined ? 1 : 0, 0, 0, 0, 0, 0], sth: 100 };
  const game = await playHero(worn);
  Item.loadJSON();
  await play(0.1);
  // A plain sword must be in the bag as well, since it is worn from there. A test that passes its
  // own count for 5010 overrides the 1.
  const own = 5010 in refined ? items : { 5010: 1, ...items };
  Object.assign(game.player(), { items: { ...own }, refined: { ...refined } });
  game.hero.setProperty('castle_level', 20);
  // Drops the items from the start of the game, so that the bag holds just what the test gives.
  game.user.mItems = undefined;
  game.user.sysncItems(Object.entries(own).map(([id, nm]) => ({ id: Number(id), nm })));
  game.user.sysncRefinedItems(
    Object.entries(refined).map(([id, ep]) => ({ id: Number(id), ep })),
    [],
  );
  provideLayouts({ BackpackView: bagLayout, EquipmentRefiningView: layout });
  ViewMan.share().pushView('BackpackView');
  await playUntil(() => ViewMan.share().activedView('BackpackView'), 5);
  await play(0.1);
  tap(ViewMan.share().activedView('BackpackView')!.getComponent('BackpackView')!, 'back.root.details.buttons.refining');
  await playUntil(() => ViewMan.share().activedView('EquipmentRefiningView'), 5);
  await play(0.1);
  const view = ViewMan.share()
    .activedView('EquipmentRefiningView')!
    .getComponent<EquipmentRefiningView>('EquipmentRefiningView')!;
  // The cells are looked up anew at each call, because the table redraws and reuses its rows.
  const cells = () =>
    view.content
      .getAllUsedCells()
      .flatMap(({ children }) => children)
      .flatMap((node) => node.getComponent<BackpackItemCell>('BackpackItemCell') ?? []);
  // Calls the handler directly with the cell's node, as it reads nothing of the event but
  // currentTarget.
  const put = (id: number) =>
    view.onItemClick({ currentTarget: cells().find(({ itemId }) => itemId === id)?.node } as never);
  const places = () => view.material.map(({ itemId }) => itemId);
  const placed = () => places().filter(Boolean);
  const press = (button: string) => tap(view, `back.root.${button}`);
  return { ...game, view, put, places, placed, press, shown: () => cells().flatMap(({ itemId }) => itemId || []) };
}

test('one tap fills in spare pieces, and they refine the worn piece once', async () => {
  const { view, press, placed, player, hero, shown } = await refineSword({ 5001: 2, 5002: 1, 21410: 1 });
  const power = hero.propertyByName('combat_power')!;
  press('soha');
  // The purple piece 21410 is left over. The others are worth 6, 6 and 10, hence the +22.
  expect(placed()).toEqual([5001, 5001, 5002]);
  expect([view.preExpValue.text, shown()]).toEqual(['+22', [21410]]);
  // Lets the pace of presses recover, otherwise the start would be refused.
  await play(0.5);
  press('start');
  press('start');
  await play(1);
  expect(player().refined).toEqual({ 5010: 22 });
  // The plain sword is gone from the items as well: it has become the refined one, and the hero
  // wears that.
  expect(player().items).toEqual({ 5001: 0, 5002: 0, 5010: 0, 21410: 1 });
  expect(player().hero).toMatchObject({ mei: 5010, ds: [1, 0, 0, 0, 0, 0] });
  expect([placed(), hero.propertyByName('combat_power')! >= power]).toEqual([[], true]);
});

test('a refined piece is melted only when the player agrees, and a tap takes one back', async () => {
  const { put, placed, press } = await refineSword({ 5013: 1 }, { 5301: 40 });
  put(5013);
  put(5301);
  await play(0.5);
  // The refined piece waits for the player's yes; the plain one went in at once.
  expect(placed()).toEqual([5013]);
  sayYes();
  await play(0.5);
  expect(placed()).toEqual([5013, 5301]);
  press('material1');
  // Taking back the first piece leaves its place empty, and the other does not move up.
  expect(placed()).toEqual([5301]);
});

test('one tap fills in all but purple pieces, and for newcomers only white ones', async () => {
  const [white, blue, purple, orange] = [21110, 21310, 21410, 21510] as const;
  const { placed, press } = await refineSword({ [white]: 1, [blue]: 1, [purple]: 1, [orange]: 1 });
  press('soha');
  expect(placed()).toEqual([white, blue, orange]);
  for (const place of [1, 2, 3]) press(`material${place}`);
  // Pretends that a guide is leading the player, which makes him a newcomer to the view.
  joinRooms([{ components: {}, guide: { state: () => 'leads', deedDone() {} } }]);
  await play(0.5);
  press('soha');
  expect(placed()).toEqual([white]);
});

// Each case gives the items, the refined pieces, the buttons pressed in turn and the one message
// that has to appear.
test.each<[string, Record<number, number>, Record<number, number>, string[], string]>([
  ['without pieces', { 5001: 1 }, {}, ['start'], 'TID_REFINING_8'],
  ['with nothing to spare', { 5010: 2 }, {}, ['soha'], 'TID_REFINING_13'],
  ['at the last level', { 5001: 1 }, { 5010: 4425 }, ['soha', 'start'], 'TID_REFINING_9'],
  ['with six pieces', { 5001: 9 }, {}, ['soha', 'soha'], 'TID_REFINING_6'],
])('the smith says why not: %s', async (_, items, refined, presses, says) => {
  const { press, toasts, player } = await refineSword(items, refined);
  // A copy, since the server changes its record in place and a mere reference would be equal in
  // any case.
  const before = structuredClone(player().items);
  for (const button of presses) {
    press(button);
    await play(0.5);
  }
  expect([toasts, player().items]).toEqual([[says], before]);
});

test('taps that follow too quickly are refused with a message', async () => {
  const { press, placed, player, toasts } = await refineSword({ 5001: 1 });
  press('soha');
  // No time passes between the two presses, so the second is refused and the piece stays where it
  // was put.
  press('start');
  await play(0.5);
  expect([placed(), player().refined, toasts]).toEqual([[5001], {}, ['TID_PET_CALL_QUCIK']]);
});

test('the next piece goes into the place of one that was taken back', async () => {
  const { put, places, press } = await refineSword({ 5001: 1, 5002: 1, 5003: 1 });
  put(5001);
  put(5002);
  press('material1');
  // The first place is free again while the second keeps its piece, so the next one goes to the
  // front.
  expect(places()).toEqual([0, 5002, 0, 0, 0, 0]);
  put(5003);
  expect(places()).toEqual([5003, 5002, 0, 0, 0, 0]);
});

test('after a lost answer the piece is still refined, and is no material for itself', async () => {
  const { server, view, press, player, shown } = await refineSword({ 5001: 1, 21410: 1 });
  // The server refines the sword, but the view gets an empty answer and must learn of it from the
  // player's data.
  server.faults.set('equip_strengthen', 'empty', 1);
  press('soha');
  await play(0.5);
  press('start');
  await play(5);
  expect(player().hero).toMatchObject({ mei: 5010, ds: [1, 0, 0, 0, 0, 0] });
  // The sword is not offered among the materials, and its bar counts the new experience against
  // the 233 of the next level.
  expect([shown(), view.expValue.text]).toEqual([[21410], `${player().refined[5010]}/233`]);
});

test('a player who leaves before the answer still wears the refined piece, also on a bad connection', async () => {
  const { host, press, player, server } = await refineSword({ 5001: 2 });
  press('soha');
  await play(0.5);
  // The answer is slow and the first use_item fails, while all views are cleared right after the
  // press. Putting the sword on again must therefore not depend on the open view.
  host.latency = 1000;
  server.faults.set('use_item', { status: 500 }, 1);
  press('start');
  ViewMan.share().clear();
  await play(12);
  // Two pieces worth 6 each make 12.
  expect(player()).toMatchObject({ hero: { mei: 5010, ds: [1, 0, 0, 0, 0, 0] }, refined: { 5010: 12 } });
});
