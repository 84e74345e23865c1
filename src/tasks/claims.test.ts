import { beforeEach, expect, test } from 'vitest';
import { type Deed, did } from '../../gameserver/deeds';
import type { Player } from '../../gameserver/Player';
import { isOpen, tap, view } from '../account/test/client';
import rewardLayout from '../core/popups/RewardItemView.layout';
import { Item } from '../core/tables/Item';
import { User_base } from '../core/tables/User_base';
import { provideLayouts } from '../core/test/layouts';
import { provideView } from '../core/test/scene';
import { DAY } from '../core/time';
import { boxOf } from '../core/views/boxOf';
import { ViewMan } from '../core/views/ViewMan';
import { Button, Component, touchEnd, touchStart } from '../engine';
import { Charactar } from '../hero/Charactar';
import { playHero } from '../hero/test/screens';
import { play } from '../host/test/play';
import { entranceAt } from '../locks/entrances';
import { Network } from '../net/Network';
import { syncReply } from '../net/syncReply';
import { petRecord } from '../pets/test/pets';
import { Achievement } from './Achievement';
import type { AchievementView } from './AchievementView';
import achievementLayout from './AchievementView.layout';
import { AchieveRow } from './AchieveRow';
import { badges } from './badges';
import { DailyTaskSystem } from './DailyTaskSystem';
import type { DailyTaskView } from './DailyTaskView';
import dailyLayout from './DailyTaskView.layout';
import type { NoviceGoalView } from './NoviceGoalView';
import noviceLayout from './NoviceGoalView.layout';
import type { TaskRow } from './TaskRow';

let game: Awaited<ReturnType<typeof playHero>>;

beforeEach(async () => {
  game = await playHero();
  Item.loadJSON();
  provideLayouts({
    DailyTaskView: dailyLayout,
    NoviceGoalView: noviceLayout,
    AchievementView: achievementLayout,
    RewardItemView: rewardLayout,
  });
});

const does = (deed: Deed, times: number) => game.server.change(game.player().id, (act) => did(act, deed, times));
const have = (change: (player: Player) => void) => game.server.change(game.player().id, ({ player }) => change(player));
const dots = () => badges.map(({ count }) => Number(count()));

async function open<T extends Component>(name: 'DailyTaskView' | 'NoviceGoalView' | 'AchievementView') {
  ViewMan.share().pushView(name);
  const screen = await view<T>(name);
  await play(0.5);
  return screen;
}
/** The progress of a row, and the state of its button. */
const told = ({ p_text, go, go_0 }: TaskRow) =>
  `${p_text.text} ${go_0.active ? 'done' : go.claim.active ? 'claim' : 'go'}`;
/** Taps the button twice at once, as players do. */
async function press({ go }: TaskRow) {
  go.node.getComponent(Button)!.click();
  go.node.getComponent(Button)!.click();
  await play(1);
}
async function takeReward() {
  tap(await view('RewardItemView'), 'back.root.get');
  await play(1);
}

/** Sets the number of finished stages of goals, for a player without stamina. */
function atStage(stg: number) {
  have(({ user }) => void Object.assign(user, { stg, ca: 30, ht: 0 }));
  game.user.sysncContent({ stg, ca: 30, ht: 0 });
}

test('each daily task pays once, and the dot disappears with the last reward', async () => {
  atStage(6);
  does('dig', 5);
  does('adventure', 3);
  const screen = await open<DailyTaskView>('DailyTaskView');
  expect([screen.row.map(told), dots()]).toEqual([
    ['0/10 go', '0/200000 go', '2/2 claim', '0/3 go', '3/10 go'],
    [0, 1, 0],
  ]);
  await press(screen.row[2]!);
  expect([told(screen.row[2]!), dots(), game.player().items[3500]]).toEqual(['2/2 done', [0, 0, 0], 20]);
  await takeReward();
  expect(isOpen('DailyTaskView')).toBe(true);
});

test('daily tasks start anew at midnight, and a new tier of an achievement lights its dot', async () => {
  atStage(6);
  does('dig', 2);
  Network.createCommonSocket(game.user.contentBy(User_base.socket_address));
  Achievement.share().sysncAchievement();
  let screen = await open<DailyTaskView>('DailyTaskView');
  expect([told(screen.row[2]!), dots()]).toEqual(['2/2 claim', [0, 1, 0]]);
  screen.close();
  game.server.skip(DAY);
  does('forge', 3);
  await play(1);
  screen = await open<DailyTaskView>('DailyTaskView');
  expect([told(screen.row[2]!), dots()]).toEqual(['0/2 go', [0, 0, 1]]);
});

test('a task leads to its feature, or shows that it is locked', async () => {
  atStage(6);
  provideView('MineView', class extends Component {});
  const screen = await open<DailyTaskView>('DailyTaskView');
  await press(screen.row[2]!);
  expect([new Set(game.toasts).size, isOpen('MineView'), isOpen('DailyTaskView')]).toEqual([1, false, true]);
  Charactar.main!.setProperty('castle_level', 18);
  await press(screen.row[2]!);
  expect([isOpen('MineView'), isOpen('DailyTaskView')]).toEqual([true, false]);
});

test.each([
  ['the road', 'ScrollMapView', 0, []],
  ['the pets', 'PetsView', 2, ['PetsCultureView']],
] as const)('a goal on %s closes its window also when that tab is open', async (_, tab, goal, above) => {
  atStage(0);
  syncReply({ spet: [petRecord(1)] });
  for (const name of [tab, ...above]) provideView(name, class extends Component {});
  ViewMan.share().pushView(tab);
  await view(tab);
  const screen = await open<NoviceGoalView>('NoviceGoalView');
  await press(screen.row[goal]!);
  expect([tab, ...above, 'NoviceGoalView' as const].filter(isOpen)).toEqual([tab, ...above]);
});

test('a full bag is reported before the server is asked for a reward', async () => {
  atStage(6);
  does('dig', 2);
  const screen = await open<DailyTaskView>('DailyTaskView');
  const kinds = Object.values(Item.rows).filter(({ id, pageType }) => pageType === 1 && id !== 3500);
  game.user.sysncItems(kinds.map(({ id }) => ({ id, nm: 1 })));
  await press(screen.row[2]!);
  expect([game.toasts[0], told(screen.row[2]!)]).toEqual(['TID_GOODS_HAS_MAX', '2/2 claim']);
});

/** Reaches all goals of the first stage, and opens their screen. */
async function reachFirstStage() {
  atStage(0);
  does('boss', 3);
  does('adventure', 5);
  have(({ pets }) => {
    pets[1] = petRecord(1, { lv: 2 });
  });
  return open<NoviceGoalView>('NoviceGoalView');
}

test('each goal pays, and then the whole stage, and after that the next stage appears', async () => {
  const screen = await reachFirstStage();
  const stage = () => [screen.top.tile_2.text, dots()[0]];
  const { gm, ht } = game.player().user;
  for (const row of screen.row) {
    await press(row);
    await takeReward();
  }
  expect([game.player().user.gm - gm, game.player().user.ht - ht]).toEqual([0, 2000]);
  expect([stage(), screen.row.map(told)]).toEqual([
    ['(3/3)', 1],
    ['3/3 done', '5/5 done', '2/2 done'],
  ]);
  tap(screen, 'back.root.top.btn');
  const { right } = boxOf(screen.node.at('back.root')!);
  for (let frame = 0; frame < 60; frame++) {
    await play();
    for (const { node } of screen.row) expect(boxOf(node).right).toBeLessThan(right);
  }
  expect([game.player().user.gm - gm, isOpen('RewardItemView')]).toEqual([20, false]);
  expect([stage(), screen.row.map(told)]).toEqual([
    ['(0/3)', 0],
    ['0/10000 go', '2/4 go', '3/6 go'],
  ]);
});

/** Reaches all goals of the last stage, and opens their screen. */
async function endLastStage() {
  atStage(5);
  does('stamina', 20_000);
  does('raid', 10);
  have(({ pets }) => {
    for (const id of [1, 2, 3, 4, 5, 6]) pets[id] = petRecord(id);
  });
  return open<NoviceGoalView>('NoviceGoalView');
}

async function claimStage(screen: NoviceGoalView) {
  for (const row of screen.row) {
    await press(row);
    await takeReward();
  }
  tap(screen, 'back.root.top.btn');
  await play(1);
}

test('the rewards of the last stage are celebrated, and daily tasks replace the goals', async () => {
  await claimStage(await endLastStage());
  expect([isOpen('RewardItemView'), isOpen('NoviceGoalView')]).toEqual([true, false]);
  // Today's raids have also counted for the daily task.
  expect(dots().slice(0, 2)).toEqual([0, 1]);
  const [goals, daily] = ['goal', 'task'].map((name) => entranceAt(`HomeView/back/right/float/popup/grid/${name}`));
  expect([goals!.shows!(), daily!.shows!()]).toEqual([false, true]);
});

test('the reward of a stage is not offered again before the next goals have come', async () => {
  const screen = await reachFirstStage();
  game.server.faults.set('novice_goal_info', { refuse: 4 });
  const gems = game.player().user.gm;
  await claimStage(screen);
  const { btn } = screen.top;
  expect([game.player().user.gm - gems, btn.node.getComponent(Button)!.interactable, dots()[0]]).toEqual([
    20,
    false,
    0,
  ]);
});

test('the reward of the last stage is not offered again when the answer to its claim was lost', async () => {
  const screen = await endLastStage();
  game.server.faults.set('novice_stage_claim', 'empty', 1);
  await claimStage(screen);
  await play(5);
  const { btn } = screen.top;
  expect([game.player().user.stg, btn.node.getComponent(Button)!.interactable]).toEqual([6, false]);
});

test.each([
  ['none', [], 0],
  ['one reached', [1, 0, 2], 1],
  ['all claimed', [2, 2, 2], 1],
])('the dot of the goals: %s', (_, states, count) => {
  DailyTaskSystem.share().goals = states.map((st, index) => ({ tid: index + 1, st, sc: 0, ftp: 0 }));
  expect(dots()[0]).toBe(count);
});

test('goals that cannot be loaded are requested five times', async () => {
  atStage(0);
  game.server.faults.set('novice_goal_info', { refuse: 4 }, 4);
  const screen = await open<NoviceGoalView>('NoviceGoalView');
  await play(3);
  expect(screen.row.map(told)).toHaveLength(3);
  expect(screen.empty.active).toBe(false);
});

test('an achievement pays tier by tier, and its row keeps its place', async () => {
  does('adventure', 400);
  have(({ user }) => {
    user.lv = 100;
  });
  const screen = await open<AchievementView>('AchievementView');
  const row = (index: number) => screen.content.getCellByIdx(index)!.getComponent(AchieveRow)!;
  const stars = (index: number) => row(index).star_.map(({ on, node }) => node.active && on.active);
  expect([told(row(0)), told(row(1)), dots()]).toEqual(['20/20 claim', '1/1 claim', [0, 0, 2]]);
  expect([stars(0), row(1).star_.length, row(0).item.number.text]).toEqual([[true, true, false, false], 4, 'X20']);
  const { gm } = game.player().user;
  await press(row(0));
  expect([told(row(0)), game.player().user.gm - gm, dots()[2]]).toEqual(['360/360 claim', 20, 2]);
  await takeReward();
  await press(row(1));
  // The achievement for stages shows chapters.
  expect([told(row(0)), told(row(1)), dots()[2]]).toEqual(['360/360 claim', '1/2 go', 1]);
  await takeReward();
  game.toasts.length = 0;
  const go = row(1).go.node;
  touchStart(1, go.toWorld());
  touchEnd(1, go.toWorld());
  expect([game.toasts[0], isOpen('RewardItemView')]).toEqual(['TID_NOT_FINISHED', false]);
});

test.each([
  ['refused', { refuse: 4 }, ['TID_ERROR_TIPS_4'], 2],
  ['carried out without an answer', 'empty', [], 1],
] as const)('a claim that was %s pays nothing twice', async (_, fault, told, left) => {
  atStage(6);
  does('dig', 2);
  does('arena', 3);
  const screen = await open<DailyTaskView>('DailyTaskView');
  game.server.faults.set('daily_task_claim', fault, 1);
  await press(screen.row[2]!);
  await play(3);
  expect([game.toasts, dots()[1], isOpen('RewardItemView')]).toEqual([told, left, false]);
  await press(screen.row[2]!);
  expect(game.player().items).toMatchObject({ 3500: 20 });
});

test('the dot disappears after a claim even if the screen has closed, and progress lights it again', async () => {
  does('forge', 3);
  const screen = await open<AchievementView>('AchievementView');
  expect(dots()[2]).toBe(1);
  Achievement.share().receiveReward(11, () => {});
  screen.close();
  await play(1);
  expect(dots()[2]).toBe(0);
  Achievement.share().addNews({ id: 11, sc: 20 });
  expect(dots()[2]).toBe(1);
});
