/*
 * Drives the adventure page and its dialogs by taps, and compares what they show with the server's
 * record of the field. Each test opens the page through openPage, which puts a chosen task on the
 * first field and returns functions that read the current state afresh. Taps on the page go
 * through the game's own press, taps in a popup through the press defined here. Records on the
 * server are edited directly, and load then brings the edit to AdventureSystem and the page.
 */
import { expect, test, vi } from 'vitest';
import alertLayout from '../core/popups/AlertDialogView.layout';
import { Item } from '../core/tables/Item';
import { provideLayouts } from '../core/test/layouts';
import { game as shared } from '../core/views/game';
import { ViewMan } from '../core/views/ViewMan';
import { seekNode } from '../core/zorv';
import { Button, touchEnd, touchStart } from '../engine';
import { sayYes } from '../hero/test/screens';
import { play } from '../host/test/play';
import { Network } from '../net/Network';
import type { AdventureRecord } from '../net/operations/adventure';
import { givePets, petRecord } from '../pets/test/pets';
import { petScreen } from '../pets/test/screens';
import type { AdvenItem } from './AdvenItem';
import rewardLayout from './AdventureRewardView.layout';
import { AdventureSystem } from './AdventureSystem';
import type { AdventureView } from './AdventureView';
import layout from './AdventureView.layout';
import type { DispatchView } from './DispatchView';
import dispatchLayout from './DispatchView.layout';

/**
 * The path of the first field's row. Names of nodes inside the row are appended to it.
 */
const FIRST = 'scrollview.view.content.list0.current';

/** The page of a player of level 3, on whose first field this task waits. */
async function openPage(aid = 100, items: Record<number, number> = {}) {
  const pets = [1, 2, 3, 81].map((id) => petRecord(id));
  const game = await petScreen<AdventureView>('AdventureView', layout, undefined, { pets, items, level: 3 });
  // The shop is only asked whether it is open, so an empty layout is enough for it.
  provideLayouts({
    ...{ AlertDialogView: alertLayout, DispatchView: dispatchLayout, AdventureRewardView: rewardLayout },
    ...{ UpgradeView: {}, ShopView: {} },
  });
  const { player, server } = game;
  // Pet 3 walks beside the hero, which makes it the one that the dialog lists last and does not
  // offer.
  givePets(pets, { pids: [3, 0] });
  const load = async () => {
    AdventureSystem.share().getAdvInfo();
    await play(0.3);
  };
  await load();
  const field = () => (player().parts.adventures as { fields: Record<number, AdventureRecord> }).fields[1]!;
  // The load before this and the one after are both needed: AdventureSystem merges answers into
  // copies and does not notice a change to the server's record. The gid 6402 is the thing that the
  // field asks for, which decides the order of the bag in the last test.
  Object.assign(field(), { aid, gd: 1, na: 4, gid: 6402 });
  await load();
  const tick = () => play(0.2);
  const face = () => game.screen.scrollview.getItem(0)!.getComponent<AdvenItem>('AdvenItem')!.current;
  const dialog = () => ViewMan.share().activedView('DispatchView')?.getComponent<DispatchView>('DispatchView');
  return { ...game, field, tick, face, dialog, server, load };
}

/**
 * Looks below back.root of the active popup and fails at once if the view or the node is not
 * there.
 */
const press = async (view: string, path: string) => {
  seekNode(`back.root.${path}`, ViewMan.share().activedView(view)!)!.getComponent(Button)!.click();
  await play(0.6);
};

test('a field runs from the choice of a pet to its reward, and the next task waits there', async () => {
  const { press: tap, face, dialog, tick, field, player } = await openPage();
  // Task 100 is level 0 of size 1, so its stamina is (1200 + 240 * 0) * 1 = 1200.
  expect([face().btn.text.text, face().conds.vit.text]).toEqual(['派遣', 'x1200']);
  await tap(`${FIRST}.btn`);
  // Without a companion the dialog must not send anything, so the field still waits.
  await press('DispatchView', 'btnDone');
  expect(field().st).toBe(0);

  // Free pets first, and the one beside the hero last, without a button.
  expect(dialog()!.scro.getItem(2)!.child('btnSelect')!.child('btn')!.active).toBe(false);
  await press('DispatchView', 'scro.view.content.list1.btnSelect.btn');
  expect(dialog()!.item.select.active).toBe(true);
  await press('DispatchView', 'btnDone');
  expect([dialog(), field().st, field().succ]).toEqual([undefined, 1, 1]);
  await tick();
  expect([face().btn.text.text, face().time.text]).toEqual(['立刻完成', '00:59']);

  // Task 100 takes one minute, which is over after this, and the button changes from ending at
  // once to claiming.
  await play(60);
  await tick();
  expect(face().btn.text.text).toBe('领取');
  await tap(`${FIRST}.btn`);
  expect(player().user.ca).toBeGreaterThan(3);
  // This event closes the reward page without a tap, and the row below has to show the next task
  // by then.
  ViewMan.share().responseEvent({ type: shared.evts.STEP_GUIDE_CLOSE_VIEW });
  await play(1);
  expect([ViewMan.share().activedView('AdventureRewardView'), face().btn.text.text]).toEqual([null, '派遣']);
});

test('gems end an adventure, and who has too few is led to the shop with the question still open', async () => {
  const { press: tap, face, field, tick, player, user, toasts, load } = await openPage();
  // With 6.5 minutes left, 11 gems are one too few and 12 pay exactly, which the balance of 0
  // shows at the end.
  Object.assign(field(), { st: 1, gs: [], succ: 1, ft: Network.time() + 6.5 * 60_000 });
  await load();
  user.sysncContent({ gm: 11 });
  await tap(`${FIRST}.btn`);
  sayYes();
  await play(0.5);
  const open = () => ['AlertDialogView', 'ShopView'].map((name) => !!ViewMan.share().activedView(name));
  expect([toasts, open(), field().st]).toEqual([['TID_LACK_GEM'], [true, true], 1]);
  // Gems are held twice, in the server's record and in the client's user, and both have to rise
  // before the open question is answered again.
  player().user.gm = 12;
  user.sysncContent({ gm: 12 });
  sayYes();
  await play(0.5);
  expect([player().user.gm, face().btn.text.text, open()[0]]).toEqual([0, '领取', false]);
  await tick();
  expect(face().succ.active).toBe(true);
});

test('after a lost answer another task can be asked for again, and each is paid once', async () => {
  const { press: tap, server, player, field } = await openPage(205);
  // Three changes are marked as used today, so the next ones cost stamina. Task 205 is of level 5,
  // whose price in the table is 440.
  Object.assign(player().parts, { adventureChanges: { day: player().day, today: { used: 3 } } });
  server.faults.set('adv_claim', 'empty', 1);
  const { ht } = player().user;
  const change = async () => {
    await tap(`${FIRST}.refresh`);
    sayYes();
    await play(4);
  };
  await change();
  // The answer was lost but the change took place, so the price must be gone exactly once.
  expect(player().user.ht).toBe(ht - 440);
  await change();
  // The second change is paid by the level of the task that chance has put there, so the test only
  // asks that more was taken.
  expect([player().user.ht < ht - 440, field().st]).toEqual([true, 0]);
});

test('a second tap on what has just been claimed does not send anybody out again', async () => {
  const { screen, field, load } = await openPage(100);
  Object.assign(field(), { st: 2, gs: [], succ: 1 });
  await load();
  for (const _ of [1, 2]) {
    // Calls the handler directly, so that a page opened by the first call cannot catch the second.
    // By then the field waits again, and a plain tap on a waiting field would open the choice of
    // companions.
    screen.scrollview.getItem(0)!.getComponent<AdvenItem>('AdvenItem')!.onBtnClick();
    await play(0.2);
  }
  const open = ['AdventureRewardView', 'DispatchView'].map((name) => !!ViewMan.share().activedView(name));
  expect([field().st, open]).toEqual([0, [true, false]]);
});

test('one tap fetches what is back from one field', async () => {
  const { press: tap, player, load } = await openPage();
  // Level 10 has a second field, and the load fetches it before both are set to ended.
  Object.assign(player().user, { ca: 10 });
  await load();
  const fields = () => Object.values((player().parts.adventures as { fields: Record<number, AdventureRecord> }).fields);
  for (const field of fields()) Object.assign(field, { st: 2, gs: [], succ: 1, aid: 100, gd: 1 });
  await load();
  await tap(`${FIRST}.btn`);
  // Only the tapped field has a new task. The other keeps its reward.
  expect(fields().map(({ st }) => st)).toEqual([0, 2]);
});

test('what the bag has no room for waits on its field', async () => {
  const { press: tap, face, field, player, toasts, load } = await openPage(300);
  Object.assign(field(), { st: 2, gs: [], succ: 1 });
  const kinds = Object.values(Item.rows).filter(({ pageType, id }) => pageType && id > 10_000);
  // Five hundred kinds of one piece each fill the bag. Task 300 pays in things, so the claim is
  // refused and the field stays at 2.
  player().items = Object.fromEntries(kinds.slice(0, 500).map(({ id }) => [id, 1]));
  await load();
  await tap(`${FIRST}.btn`);
  expect([toasts, face().btn.text.text, field().st]).toEqual([['TID_GOODS_HAS_MAX'], '领取', 2]);
});

test('a lottery ticket flies to its machine, which comes into sight only then', async () => {
  const { screen } = await openPage();
  const done = vi.fn();
  ViewMan.share().pushView('AdventureRewardView', {
    ...{ items: [2008, 2008, 0].map((id) => ({ id, nm: 1 })), succ: true },
    ...{ place: { kind: 1, who: [] }, callFunc: done },
  });
  await play(0.6);
  const popup = ViewMan.share().activedView('AdventureRewardView')!;
  const shown = seekNode('back.root.rewards.view.content', popup)!.children.length;
  await press('AdventureRewardView', 'close');
  // Waits first and then touches the middle of the popup, which counts as a tap anywhere.
  const tapAnywhere = async (after: number) => {
    await play(after);
    touchStart(1, popup.toWorld());
    touchEnd(1, popup.toWorld());
  };
  await tapAnywhere(1);
  // One second after closing, the ticket is still in the air: the tap must neither call back nor
  // reveal the machine. The three entries given make two cells.
  expect([shown, screen.fruit.active, done.mock.calls.length]).toEqual([2, false, 0]);
  // It has landed.
  await tapAnywhere(3);
  await play(0.5);
  expect([screen.fruit.active, done.mock.calls.length, popup.valid]).toEqual([true, 1, false]);
});

test('a second tap on a pet does not call it back', async () => {
  const { press: tap, dialog } = await openPage(300);
  await tap(`${FIRST}.btn`);
  // A place at the top counts as taken when its icon is active. Task 300 asks for two ground pets,
  // hence two places.
  const chosen = () => [dialog()!.gs0, dialog()!.gs1].map(({ icon }) => icon.active);
  const line = seekNode(
    'back.root.scro.view.content.list0.btnSelect.btn',
    ViewMan.share().activedView('DispatchView')!,
  )!;
  // Both clicks come without any time between them, so the second must be ignored and not read as
  // calling the pet back.
  for (const _ of [1, 2]) line.getComponent(Button)!.click();
  expect(chosen()).toEqual([true, false]);
  // After this pause a click on the same line counts again, and now it does free the place.
  await play(1.1);
  line.getComponent(Button)!.click();
  expect(chosen()).toEqual([false, false]);
});

test('one thing can go along: it leaves the bag, and comes back when another is taken', async () => {
  const { press: tap, dialog } = await openPage(100, { 6401: 1, 6402: 2, 6001: 5, 3703: 9 });
  await tap(`${FIRST}.btn`);
  await press('DispatchView', 'item');
  // Reads the ids from the tags of the visible cells. The 3703 in the bag never appears, as it
  // cannot go along.
  const bag = () =>
    dialog()!
      .scro.getItem(0)!
      .children.filter(({ active }) => active)
      .map(({ tag }) => tag);
  const take = async (id: number) => {
    const cell = dialog()!
      .scro.getItem(0)!
      .children.find(({ tag }) => tag === id)!;
    touchStart(1, cell.toWorld());
    touchEnd(1, cell.toWorld());
    await play(0.3);
    // The next free place is chosen.
    expect(dialog()!.gs0.select.active).toBe(true);
    // Taking a thing moves the choice on to the pet's place, so the thing's place is chosen again
    // to show the bag.
    await press('DispatchView', 'item');
  };
  // What the field asks for comes first.
  expect(bag()).toEqual([6402, 6001, 6401]);
  await take(6401);
  expect(bag()).toEqual([6402, 6001]);
  // There were two of 6402, so one is left in the bag, while the only 6401 returns to it.
  await take(6402);
  expect(bag()).toEqual([6402, 6001, 6401]);
});
