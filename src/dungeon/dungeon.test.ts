/*
 * Plays the dungeons' screens against a test game server and checks what the player reads, hears
 * and pays. The helper visitor brings server, user, hero and DungeonSystem to the same progress,
 * and openDaily then opens the daily page and turns its rows into short strings. The tests tap
 * rows, let time run with play, and compare texts, toasts and the server's record of the player.
 * The last two ask DungeonSystem for its red dots and look at the tower near its roof.
 */
import { expect, test } from 'vitest';
import type { Fault } from '../../gameserver/Faults';
import { allTexts } from '../../resources/texts/read';
import { isOpen, view } from '../account/test/client';
import rewardLayout from '../core/popups/RewardItemView.layout';
import { Item } from '../core/tables/Item';
import { provideLayouts } from '../core/test/layouts';
import { i18n } from '../core/texts/i18n';
import { ViewMan } from '../core/views/ViewMan';
import { playHero } from '../hero/test/screens';
import { play } from '../host/test/play';
import type { DungeonDailyView } from './DungeonDailyView';
import dailyLayout from './DungeonDailyView.layout';
import { DungeonSystem } from './DungeonSystem';
import type { DungeonTrialView } from './DungeonTrialView';
import trialLayout from './DungeonTrialView.layout';

const dungeonTexts = await allTexts();

/** A player of that level who has come so far, and has swept each type so often today. */
async function visitor(level: number, dd: Record<string, number> = {}, { gems = 100, used = 0, dt = 0 } = {}) {
  const game = await playHero();
  Item.loadJSON();
  // The two added texts are the ones that the expectations below spell out in Chinese.
  const texts = { ...dungeonTexts, ACT_COL_FOOD_NO: '未开放', TID_SCROLL_MAP_5: '今日免费次数:' };
  Object.assign(i18n, { languages: { zh: texts }, curLang: 'zh' });
  provideLayouts({ DungeonDailyView: dailyLayout, DungeonTrialView: trialLayout, RewardItemView: rewardLayout });
  const own = { ca: level, gm: gems, dd, dt };
  // The server decides about sweeps by its own record, so that has to agree with what the client
  // is told below.
  game.server.change(game.player().id, ({ player }) => {
    Object.assign(player.user, own);
    // One count for each of the four daily types, bound to the server's present day.
    player.parts.sweeps = { day: player.day, today: { counts: [used, used, used, used] } };
  });
  // The client keeps the same facts in several places: the user's content, the hero's castle level
  // and DungeonSystem. If one were left behind, a row could show a state that the server refuses.
  game.user.sysncContent(own);
  game.hero.setProperty('castle_level', level);
  const dungeons = DungeonSystem.share();
  dungeons.setDailyDungeon(dd);
  dungeons.setTrialDungeon(dt);
  return { ...game, dungeons };
}

async function openDaily(...[level, dd, more]: Parameters<typeof visitor>) {
  const game = await visitor(level, dd, more);
  ViewMan.share().pushView('DungeonDailyView', 0);
  const page = await view<DungeonDailyView>('DungeonDailyView');
  // Reads a row as the player does: the sweep's price text if it can be swept, otherwise the
  // words, with a dash when the fight cannot be tapped. A visible limit follows after a space, as
  // in '未开放- 30级解锁'.
  const rows = () =>
    page.list.map(({ fight, words, sweep, limit }) => {
      const offer = sweep.node.active ? sweep.price.text : `${words.text}${fight.interactable ? '' : '-'}`;
      return limit.node.active ? `${offer} ${limit.text}` : offer;
    });
  return { ...game, page, rows };
}

// The number after the level is the highest stage won of type 1, where 100 means none yet, and
// then come the sweeps used today. Two sweeps are free and the paid ones cost 20, 30 and 50 gems,
// so after two the price is 20 and after four it is 50.
test.each([
  ['a newcomer fights the first stage', 20, 100, 0, ['挑战', '未开放- 30级解锁', '未开放- 40级解锁']],
  ['who is too low for the next stage reads the level', 29, 101, 0, ['扫荡', '未开放- 30级解锁', '未开放- 40级解锁']],
  ['a stage waits for the one before', 40, 100, 0, ['挑战', '未开放-', '未开放-']],
  ['the third sweep costs gems', 40, 102, 2, ['20扫荡', '20扫荡', '挑战']],
  ['and each more than the last', 40, 102, 4, ['50扫荡', '50扫荡', '挑战']],
])('%s', async (_, level, passed, used, expected) => {
  const { rows } = await openDaily(level, { 1: passed }, { used });
  expect(rows().slice(0, 3)).toEqual(expected);
});

// The row is counted from 0, so row 1 is stage 102. In the last case two sweeps are used, the next
// one costs 20 gems, and 19 are not enough.
test.each<[string, number, object, number, string, Record<string, number>?]>([
  ['a level is missing', 20, {}, 1, '30级解锁'],
  ['a stage is still to be won', 40, {}, 1, 'DUNGEON_TIP_7'],
  ['nothing is left of the day', 40, { used: 5 }, 0, 'DUNGEON_TIP_6', { 1: 101 }],
  ['there are too few gems', 40, { used: 2, gems: 19 }, 0, 'TID_LACK_GEM', { 1: 101 }],
])('when %s, the player hears it, and nothing is asked for', async (_, level, more, row, said, dd = {}) => {
  const { page, toasts, player } = await openDaily(level, dd, more);
  // A copy, because a record changed in place would otherwise be compared with itself.
  const before = structuredClone(player());
  page.list[row]!.onClick();
  await play(1);
  expect(toasts).toEqual([said]);
  expect(player()).toEqual(before);
});

test('a sweep shows its reward and what is left; a second tap does not pay unseen', async () => {
  const { page, rows, player } = await openDaily(40, { 1: 101 }, { used: 1 });
  expect(page.freeLabel.text).toBe('今日免费次数:1');
  // Both taps fall before any time has passed. The first uses the last free sweep; if the second
  // went through as well, it would cost 20 gems and leave 80 instead of 100.
  for (const _ of [1, 2]) page.list[0]!.onClick();
  await play(1);
  expect([isOpen('RewardItemView'), page.freeLabel.text, rows()[0], player().user.gm]).toEqual([
    ...[true, '今日免费次数:0', '20扫荡', 100],
  ]);
});

// The last value is what the server has counted after both taps. A refused sweep is not counted,
// so only the second one is; a sweep whose answer is lost was carried out, so both are.
test.each<[string, Fault, says: unknown[], done: number]>([
  ['that is refused says so', { refuse: 1 }, [expect.stringContaining('扫荡失败: ')], 1],
  ['whose answer is lost is not called a failure', 'empty', [], 2],
])('a sweep %s, and the next one works', async (_, fault, says, done) => {
  const { page, toasts, server, player } = await openDaily(40, { 1: 101 });
  server.faults.set('dungeon_daily_finish', fault, 1);
  page.list[0]!.onClick();
  await play(5);
  expect(toasts).toEqual(says);
  page.list[0]!.onClick();
  await play(1);
  const sweeps = { today: { counts: [done, 0, 0, 0] } };
  expect([isOpen('RewardItemView'), player().parts.sweeps]).toMatchObject([true, sweeps]);
});

// At level 22, type 1 has stage 102 closed by its level, so its dot depends on a free sweep of
// 101, and how many are left is unknown until the server answers. Type 2 has stage 201 to fight
// and needs no answer. Type 3 stays dark even afterwards.
test('a won stage lights the red dot only once free sweeps are known, the next stage at once', async () => {
  const { dungeons } = await visitor(22, { 1: 101 });
  const calling = () => [1, 2, 3].map((type) => dungeons.checkDailyCanChallenge(type as 1));
  expect([calling(), dungeons.checkDungeonTrialChallenge()]).toEqual([[false, true, false], true]);
  dungeons.getDailyFromServer();
  await play(0.2);
  expect(calling()).toEqual([true, true, false]);
});

test('the tower shows the next floor, and its roof to who has climbed it all', async () => {
  const { dungeons } = await visitor(99, {}, { dt: 199 });
  ViewMan.share().pushView('DungeonTrialView');
  let page = await view<DungeonTrialView>('DungeonTrialView');
  expect([page.stageIdNode.text, page.next.active, page.maxNodes.active]).toEqual(['第200层', true, false]);
  // The page reads its progress in start, so it is taken down and opened anew to show the change.
  dungeons.setTrialDungeon(200);
  ViewMan.share().popView(page.node);
  ViewMan.share().pushView('DungeonTrialView');
  page = await view<DungeonTrialView>('DungeonTrialView');
  expect([page.normalNodes.active, page.next.active, page.maxNodes.active]).toEqual([false, false, true]);
  // There is no floor after 200, so even level 99 does not light the dot.
  expect(dungeons.checkDungeonTrialChallenge()).toBe(false);
});
