import { expect, test, vi } from 'vitest';
import { config } from '../../gameserver/config';
import { did } from '../../gameserver/deeds';
import { isOpen, tap, view } from '../account/test/client';
import { createPlatform, wrappers, zorvPlatform } from '../core/app/zorvPlatform';
import rewardLayout from '../core/popups/RewardItemView.layout';
import { joinRooms } from '../core/room';
import { BasicConfig } from '../core/tables/BasicConfig';
import { Item } from '../core/tables/Item';
import { levelRow } from '../core/tables/Level';
import { provideLayouts } from '../core/test/layouts';
import { provideView } from '../core/test/scene';
import { DAY, dayStart, HOUR } from '../core/time';
import { type PlainView, ViewMan } from '../core/views/ViewMan';
import type { ClaimState } from '../core/widgets/ClaimRow';
import { GiftRow } from '../core/widgets/GiftRow';
import { Button, Component, type Node, Toggle } from '../engine';
import { ActivitySystem } from '../events/ActivitySystem';
import { LEVEL_GIFT } from '../events/rules';
import { playHero } from '../hero/test/screens';
import { play } from '../host/test/play';
import { NetProtocol } from '../net/NetProtocol';
import type { Invitee, ShareInfo } from '../net/operations/rewards';
import { LocalWrapper } from '../platform/LocalWrapper';
import type { StandInView } from '../platform/StandInView';
import standInLayout from '../platform/StandInView.layout';
import { TaskType } from '../tasks/TaskType';
import type { FirstFlushView } from './FirstFlushView';
import flushLayout from './FirstFlushView.layout';
import { FlushSystem } from './FlushSystem';
import type { HappySevenDaysView } from './HappySevenDaysView';
import sevenLayout from './HappySevenDaysView.layout';
import type { InviteCell } from './InvitePage';
import { rewards } from './index';
import type { LevelGiftView } from './LevelGiftView';
import levelLayout from './LevelGiftView.layout';
import { NewServerSystem } from './NewServerSystem';
import newUserLayout from './NewUserSignView.layout';
import { byState, firstMidnight, inviteState, newcomerState, shareState } from './rules';
import type { ShareRewardView } from './ShareRewardView';
import shareLayout from './ShareRewardView.layout';
import { SignIn } from './SignIn';
import type { SignView } from './SignView';
import signLayout from './SignView.layout';
import { signToday } from './server';

test.each<[id1: number, get1: 0 | 1, states: string]>([
  [1, 0, 'reached shut shut shut shut shut shut'],
  [4, 1, 'claimed claimed claimed claimed shut shut shut'],
  [7, 0, 'claimed claimed claimed claimed claimed claimed reached'],
  [9, 0, 'claimed claimed claimed claimed claimed claimed reached'],
  [7, 1, 'claimed claimed claimed claimed claimed claimed claimed'],
])('on day %i of a newcomer (taken: %i) his rewards are %s', (id1, get1, states) => {
  expect([1, 2, 3, 4, 5, 6, 7].map((day) => newcomerState({ id1, get1 }, day)).join(' ')).toBe(states);
});

test.each([
  [0, false],
  [4, true],
  [7, true],
  [8, false],
])('on day %i a newcomer is called to his reward: %s', (id1, isCalled) => {
  SignIn.share().info = { id: 1, get: 1, id1, get1: 0 };
  expect(SignIn.share().canSignAsNewcomer()).toBe(isCalled);
});

test('the first day of a player who begins late in the evening is the next one', () => {
  const midnight = dayStart(Date.UTC(2026, 4, 4, 12));
  expect([0, 19.9, 20, 23.9].map((hour) => (firstMidnight(midnight + hour * HOUR) - midnight) / DAY)).toEqual([
    0, 0, 1, 1,
  ]);
});

test('shares add up to gifts; what can be claimed comes first, and last what was', () => {
  const info = { nm: 12, cl: [1, 0, 0, 0, 0] } as ShareInfo;
  const states = [0, 1, 2, 3, 4].map((index) => ({ index, state: shareState(info, index) }));
  expect(byState(states).map(({ index }) => index)).toEqual([1, 2, 3, 4, 0]);
});

test.each<[friend: Partial<Invitee> | undefined, came: ClaimState, grew: ClaimState]>([
  [undefined, 'shut', 'shut'],
  [{ ca: 2, cl: [0, 0] }, 'reached', 'shut'],
  [{ ca: 3, cl: [1, 0] }, 'claimed', 'reached'],
])('a friend %j brings gems for coming (%s) and for growing (%s)', (friend, ...states) => {
  const gift = (lv: number) => ({ lv, items: [] });
  expect([inviteState(gift(1), friend as Invitee, 0), inviteState(gift(3), friend as Invitee, 1)]).toEqual(states);
});

// On their screens

let game: Awaited<ReturnType<typeof playHero>>;
const layouts = {
  SignView: signLayout,
  NewUserSignView: newUserLayout,
  LevelGiftView: levelLayout,
  FirstFlushView: flushLayout,
  HappySevenDaysView: sevenLayout,
  ShareRewardView: shareLayout,
  RewardItemView: rewardLayout,
  StandInView: standInLayout,
};

async function begin() {
  wrappers.LocalWrapper = LocalWrapper;
  game = await playHero();
  createPlatform('LocalWrapper');
  Item.loadJSON();
  BasicConfig.share().sysncContent({ is: config });
  provideLayouts(layouts);
}

async function open<T extends Component>(name: PlainView) {
  ViewMan.share().pushView(name);
  const screen = await view<T>(name);
  await play(0.5);
  return screen;
}
const dots = () => rewards.badges!.map(({ count }) => Number(count()));
const press = async (node: Node) => {
  node.getComponent(Button)!.click();
  await play(1);
};
const canPress = (node: Node) => node.getComponent(Button)!.interactable;
/** What the player says to the platform's page. */
async function answer(choice: number) {
  tap(await view<StandInView>('StandInView'), `back.root.answer${choice}`);
  await play(1);
}
async function takeReward() {
  tap(await view('RewardItemView'), 'back.root.get');
  await play(1);
}
const rowsOf = (list: { content: Node }) => list.content.children.map((node) => node.getComponent(GiftRow)!);
const stateOf = ({ go, go_0 }: GiftRow) => (go_0.active ? 'done' : go.claim.active ? 'claim' : go.words.text);

test.each([
  ['left early', 2, 'TID_VIDEO_1', 0, true],
  ['seen', 1, undefined, 20, false],
])('a video that is %s', async (_, choice, told, received, isLeft) => {
  await begin();
  SignIn.share().load();
  await play(0.2);
  const screen = await open<SignView>('SignView');
  await press(screen.get.node);
  await answer(choice);
  expect([game.toasts[0], game.player().items[3302] ?? 0, canPress(screen.get.node)]).toEqual([told, received, isLeft]);
  expect(dots()[0]).toBe(Number(isLeft));
});

test('a double tap asks for one video, and one that does not come leaves the reward to be claimed', async () => {
  await begin();
  SignIn.share().load();
  await play(0.2);
  const screen = await open<SignView>('SignView');
  const video = vi.spyOn(zorvPlatform, 'requestAdVideo').mockImplementation(() => {});
  screen.get.node.getComponent(Button)!.click();
  screen.get.node.getComponent(Button)!.click();
  expect([video.mock.calls.length, canPress(screen.get.node)]).toEqual([1, false]);
  video.mock.calls[0]![0](false);
  expect(canPress(screen.get.node)).toBe(true);
});

test('each sign-in opens by itself once while the client runs, and not while the guide leads the player', async () => {
  await begin();
  SignIn.share().load();
  await play(0.5);
  joinRooms([{ components: {}, guide: { state: () => 'leads', deedDone() {} } }]);
  expect(rewards.greet!()).toEqual([]);
  joinRooms([]);
  expect([rewards.greet!(), rewards.greet!()]).toEqual([['NewUserSignView', 'SignView'], []]);
});

test('at midnight both sign-ins call again, and a missed day begins the week anew', async () => {
  await begin();
  const calls = [];
  for (const days of [0, 1, 2]) {
    game.server.change(game.player().id, signToday);
    game.server.skip(days * DAY);
    rewards.pushes![17]!({}, 0);
    await play(0.2);
    calls.push([...dots().slice(0, 2), SignIn.share().info?.id]);
  }
  expect(calls).toEqual([
    [0, 0, 1],
    [1, 1, 2],
    [1, 1, 1],
  ]);
});

test('a refused sign-in stays to be claimed', async () => {
  await begin();
  const screen = await open<SignView>('SignView');
  screen.double.checked = false;
  game.server.faults.set('sign/get', { refuse: 12 }, 1);
  await press(screen.get.node);
  expect([game.toasts, screen.sign[0]!.ok.active, canPress(screen.get.node)]).toEqual([
    ['TID_ERROR_TIPS_12'],
    false,
    true,
  ]);
  // Meanwhile the client has asked for the right state.
  await play(2);
  await press(screen.get.node);
  expect([screen.sign[0]!.ok.active, game.player().items[3302]]).toEqual([true, 10]);
  await press(screen.get.node);
  expect(game.toasts.at(-1)).toBe('TID_GOT_TODAY');
  const isNight = () => [isOpen('SignView'), isOpen('OfflineCombatIncomeView')];
  provideView(
    'OfflineCombatIncomeView',
    class extends Component {
      isMoment = true;
    },
  );
  ViewMan.share().pushView('OfflineCombatIncomeView');
  await takeReward();
  await play(3);
  expect(isNight()).toEqual([true, false]);
  screen.close();
  await play(3);
  expect(isNight()).toEqual([false, true]);
});

test('a level opens its gift at once, and a tap claims that one', async () => {
  await begin();
  game.server.change(game.player().id, ({ player }) => {
    player.user.ca = 6;
  });
  ActivitySystem.share().getActInfo();
  await play(0.2);
  game.server.change(game.player().id, ({ player }) => {
    player.user.ca = 10;
  });
  game.user.sysncContent({ ca: 10 });
  const screen = await open<LevelGiftView>('LevelGiftView');
  const states = () => rowsOf(screen.scrollList).slice(0, 4).map(stateOf);
  expect([states(), dots()[3]]).toEqual([['claim', 'claim', 'claim', '未激活'], 3]);
  await press(rowsOf(screen.scrollList)[1]!.go.node);
  expect([states(), dots()[3]]).toEqual([['claim', 'done', 'claim', '未激活'], 2]);
});

test.each([
  [45, 'ACT_COL_TITLE_108_45'],
  [72, 'ACT_COL_TITLE_UNKNOW'],
  [12, 'ACT_COL_TITLE_UNKNOW'],
])('a level gift that is refused with %i says why', async (refuse, told) => {
  await begin();
  game.server.faults.set('activity/get', { refuse });
  ActivitySystem.share().take(LEVEL_GIFT, 0, []);
  await play(1);
  expect(game.toasts).toEqual([told]);
});

test('the pack for one yuan is bought, claimed, and gone', async () => {
  await begin();
  const isThere = () => rewards.entrances!.find(({ view }) => view === 'FirstFlushView')!.shows!();
  FlushSystem.share().getFirstFlushInfo();
  await play(0.2);
  const screen = await open<FirstFlushView>('FirstFlushView');
  expect([screen.btnGet.text.text, isThere()]).toEqual(['一元购买', true]);
  await press(screen.btnGet.node);
  await answer(3);
  expect([screen.btnGet.text.text, dots()[4]]).toEqual(['一元购买', 0]);
  await press(screen.btnGet.node);
  await answer(1);
  expect([screen.btnGet.text.text, dots()[4], screen.leftTime.node.active]).toEqual(['领取', 1, true]);
  await press(screen.btnGet.node);
  expect([screen.btnGet.text.text, canPress(screen.btnGet.node), isThere(), dots()[4]]).toEqual([
    '已领取',
    false,
    false,
    0,
  ]);
});

test('the pack is not sold again while the server has not heard of its payment', async () => {
  await begin();
  FlushSystem.share().getFirstFlushInfo();
  await play(0.2);
  const screen = await open<FirstFlushView>('FirstFlushView');
  zorvPlatform.purchase = (product, _name, _yuan, paid) => {
    paid?.(true, product);
    return true;
  };
  await press(screen.btnGet.node);
  expect(screen.btnGet.text.text).toBe('领取');
  await press(screen.btnGet.node);
  expect([screen.btnGet.text.text, game.toasts]).toEqual(['领取', ['TID_ERROR_TIPS_1']]);
});

test('a pack that was paid for and is on its way is not sold again', async () => {
  await begin();
  FlushSystem.share().getFirstFlushInfo();
  await play(0.2);
  const screen = await open<FirstFlushView>('FirstFlushView');
  await press(screen.btnGet.node);
  await answer(2);
  expect([screen.btnGet.text.text, canPress(screen.btnGet.node)]).toEqual(['正在到账', false]);
  FlushSystem.share().buy();
  await play(1);
  expect([game.toasts, isOpen('StandInView')]).toEqual([['一元礼包已付款，正在到账'], false]);
  await play(10);
  expect([screen.btnGet.text.text, canPress(screen.btnGet.node)]).toEqual(['领取', true]);
});

test('an offer that runs out says so, also when its button is still pressed', async () => {
  await begin();
  game.server.change(game.player().id, ({ player }) => {
    Object.assign(player, { born: game.server.now() - 7 * DAY + 5000 });
  });
  FlushSystem.share().getFirstFlushInfo();
  await play(0.2);
  const screen = await open<FirstFlushView>('FirstFlushView');
  expect([screen.leftTime.text, canPress(screen.btnGet.node)]).toEqual(['剩余时间：00:04', true]);
  await play(6);
  await press(screen.btnGet.node);
  expect([screen.leftTime.text, screen.btnGet.text.text, game.toasts, FlushSystem.share().isOpen()]).toEqual([
    '活动已结束',
    '',
    ['TID_FIRST_FLUSH_OVER'],
    false,
  ]);
});

test('a player with full stamina still gets the reward of a goal', async () => {
  await begin();
  const ht = levelRow(1).maxVit;
  game.server.change(game.player().id, (act) => {
    act.player.user.ht = ht;
    did(act, 'stamina', 50_000);
  });
  NewServerSystem.share().getServernfo();
  await play(0.2);
  const { goal } = await open<HappySevenDaysView>('HappySevenDaysView');
  await press(rowsOf(goal.tasks)[2]!.go.node);
  await takeReward();
  expect(game.player().user.ht).toBe(ht + 5);
});

test('the goals of the seven days change at midnight, and lead to what is missing', async () => {
  await begin();
  const does = (times: number) => game.server.change(game.player().id, (act) => did(act, 'boss', times));
  does(7);
  NewServerSystem.share().getServernfo();
  await play(0.2);
  const { goal } = await open<HappySevenDaysView>('HappySevenDaysView');
  const first = () => {
    const row = rowsOf(goal.tasks)[0]!;
    return [row.p_text!.text, stateOf(row)];
  };
  expect([first(), dots()[2]]).toEqual([['5/5', 'claim'], 1]);
  await press(rowsOf(goal.tasks)[0]!.go.node);
  expect([first(), dots()[2]]).toEqual([['5/5', 'done'], 0]);

  game.server.skip(dayStart(game.server.now(), 1) - game.server.now());
  NewServerSystem.share().getServernfo();
  await play(1);
  expect(first()).toEqual(['7/10', '未完成']);
  does(3);
  NewServerSystem.share().updateTaskData({ tp: 5, id: 14, sc: 10 });
  await play();
  expect(first()).toEqual(['10/10', 'claim']);
  goal.tab[0]!.node.getComponent(Toggle)!.click();
  await play();
  expect(rowsOf(goal.tasks).map(stateOf)).toEqual(Array(7).fill('已结束'));
});

test('after the seventh day its goals stay, and none can be reached any more', async () => {
  await begin();
  game.server.skip(dayStart(game.server.now(), 6) - game.server.now());
  const { goal } = await open<HappySevenDaysView>('HappySevenDaysView');
  expect(goal.now.text).toBe('今天是第7天');
  game.server.skip(DAY);
  NewServerSystem.share().getServernfo();
  await play(1);
  expect([goal.now.text, ...rowsOf(goal.tasks).map(stateOf)]).toEqual(['', ...Array(7).fill('已结束')]);
});

test('pets that were taken apart still count, and other goals go by the last word', () => {
  const days = NewServerSystem.share();
  const countAfter = (id: number, ...news: readonly number[]) => {
    for (const sc of news) days.updateTaskData({ tp: 5, id, sc });
    return days.getSerData(id)?.sc;
  };
  expect([countAfter(TaskType.Pets, 4, 3), countAfter(25, 9, 3)]).toEqual([4, 3]);
});

test('a rank behind the last reward counts as none', async () => {
  await begin();
  const { rank } = await open<HappySevenDaysView>('HappySevenDaysView');
  const uid = game.player().id;
  const own = [];
  for (const [board, ra] of [100, 101].entries()) {
    vi.spyOn(NetProtocol.share(), 'rankList').mockImplementation((answered) => {
      answered?.(true, { rs: 0, is: [], ism: [{ uid, ra }] } as never);
      return undefined as never;
    });
    rank.requestRankList({ node: { tag: board } } as never);
    own.push(rank.own.text);
  }
  expect(own).toEqual(['我的排名:100', '我的排名:未上榜']);
});

test('a claim whose answer was lost is seen as soon as the server tells of it', async () => {
  await begin();
  game.server.change(game.player().id, ({ player }) => {
    player.parts.shares = { all: 3, nm: 3, nt: 0, cl: [0, 0, 0, 0, 0], invited: [[], []], scl: 0 };
  });
  const { sharePage } = await open<ShareRewardView>('ShareRewardView');
  const first = () => stateOf(rowsOf(sharePage.gifts)[0]!);
  expect(first()).toBe('claim');
  game.server.faults.set('share/gift/share/cl', 'drop', 1);
  await press(rowsOf(sharePage.gifts)[0]!.go.node);
  await play(20);
  expect(first()).toBe('done');
});

test('an invited friend brings his gems once', async () => {
  await begin();
  const { players } = game.server;
  const friend = players.ofAccount('platform:29:friend', game.server.now());
  players.save(friend);
  game.server.change(game.player().id, (act) => did(act, 'invitation', 1, friend.id));
  const screen = await open<ShareRewardView>('ShareRewardView');
  const { invitePage } = screen;
  screen.openPage({ node: { tag: 1 } } as never);
  await play(1);
  const { gm } = game.player().user;
  const cell = () => invitePage.friends.content.children[0]!.getComponent<InviteCell>('InviteCell')!;
  await press(cell().go.node);
  expect([game.player().user.gm - gm, invitePage.rate.text, cell().go.node.live]).toEqual([20, '1/20', false]);
});

test('a place that the server sends without a friend is free', async () => {
  await begin();
  const screen = await open<ShareRewardView>('ShareRewardView');
  const free = { iuid: -1, ca: -1, na: '', hul: '', cl: [2, 2] };
  vi.spyOn(NetProtocol.share(), 'shareInviteDetail').mockImplementation(
    (told) => told?.({ rs: 0, is: [free] }) as never,
  );
  screen.openPage({ node: { tag: 1 } } as never);
  await play(1);
  const {
    head,
    free: sign,
    level,
  } = screen.invitePage.friends.content.children[0]!.getComponent<InviteCell>('InviteCell')!;
  expect([head.active, sign.active, level.text]).toEqual([false, true, '--']);
});

test('a share is thanked for, and the next one has to wait', async () => {
  await begin();
  const screen = await open<ShareRewardView>('ShareRewardView');
  const told = () => [screen.top.labelTotalRate.text, screen.sharePage.rate.text, canPress(screen.btnShare)];
  expect(told()).toEqual(['(0/50)', '0/3', true]);
  await press(screen.btnShare);
  expect([told(), screen.labelCoolTime.text]).toEqual([['(1/50)', '1/3', false], '分享冷却时间：00:10:00']);
  expect(game.player().parts.mails).toMatchObject({ list: [{ cl: 1, rw: config.share_gift_reward }] });
});
