/*
 * Plays the arena's screens against a game server inside the test and checks the rules for prices,
 * tiers and rankings directly. visit prepares a player on both sides, opens one screen and returns
 * helpers to read its nodes, its messages and the commands asked. A test then touches nodes and
 * lets time pass with play or playUntil, so that answers can arrive before it compares. Faults set
 * on the server stand for refused or lost answers.
 */
import { beforeAll, beforeEach, describe, expect, test } from 'vitest';
import { computerPlayer } from '../../gameserver/computerPlayers';
import { config } from '../../gameserver/config';
import { allTexts } from '../../resources/texts/read';
import { battle } from '../battle';
import { FightSystem } from '../battle/FightSystem';
import { newPlayer, opened, touch } from '../battle/test/stage';
import { companion } from '../companion';
import { core } from '../core';
import { joinRooms } from '../core/room';
import { BasicConfig } from '../core/tables/BasicConfig';
import { provideLayouts } from '../core/test/layouts';
import { i18n } from '../core/texts/i18n';
import { DAY } from '../core/time';
import { game } from '../core/views/game';
import { type Opening, ViewMan, type ViewName } from '../core/views/ViewMan';
import { seekNode } from '../core/zorv';
import { Button, Label } from '../engine';
import { equipment } from '../equipment';
import { friends } from '../friends';
import { FriendSystem } from '../friends/FriendSystem';
import { hero } from '../hero';
import { sayYes } from '../hero/test/screens';
import { HomeScene } from '../home/HomeScene';
import homeLayout from '../home/HostScene.layout';
import { hush } from '../host/test/hush';
import { play, playUntil } from '../host/test/play';
import { net } from '../net';
import type { ArenaState } from '../net/operations/arena';
import { pushed } from '../net/pushes';
import { pets } from '../pets';
import { stage } from '../stage';
import { Arena } from './Arena';
import { Board, friendRanking } from './friendRanking';
import { arena } from './index';
import { standing } from './ladder.server';
import rankLayout from './RankView.layout';
import { challengePrice, hasAllPoints, redrawPrice, tierOf } from './rules';
import challengeLayout from './SportsChallengeView.layout';
import shopLayout from './SportsShopView.layout';
import arenaLayout from './SportsView.layout';

const texts = await allTexts();

/**
 * The item id of the arena's points, the currency of the shop.
 */
const POINTS = 2006;
/**
 * Stats with which the duel of the first test ends in the winner's view.
 */
const strong = { sth: 2000, blk: 2000, doe: 2000, crt: 2000 };

// Joined once for all tests here; each test gets its own player from visit.
beforeAll(() => {
  joinRooms([core, net, hero, equipment, battle, stage, pets, companion, friends, arena]);
});
beforeEach(() => {
  hush();
});

/** A player at home who goes to a screen of the arena. */
async function visit(
  view: ViewName,
  { data, points = 0, goodsFor }: { data?: unknown; points?: number; goodsFor?: number } = {},
) {
  // The 14 matters to the ranking of friends below, where others have the same level.
  const player = await newPlayer(strong, 14);
  // Only the layouts that the tests look into are real; the reward view merely has to open, so an
  // empty one will do.
  provideLayouts({ SportsView: arenaLayout, SportsChallengeView: challengeLayout, SportsShopView: shopLayout });
  provideLayouts({ RankView: rankLayout, HostScene: homeLayout, RewardItemView: {} });
  const toasts: string[] = [];
  // Messages are kept as their text keys, so the tests do not depend on a language.
  game.toast = { show: (key) => toasts.push(key), close() {} };
  BasicConfig.share().sysncContent({ is: config });
  HomeScene.share().init(() => {});
  // The server's own stock. The client is given the same gems and points further down, because
  // changing one side does not tell the other.
  player.server.change(player.id, (act) => {
    act.player.user.gm = 300;
    act.player.items[POINTS] = points;
    // A single offer that lasts for the given time; without goodsFor the server chooses the goods
    // itself.
    if (goodsFor) act.player.parts.arenaStore = { until: act.now + goodsFor, goods: [1], hot: 1, bids: {} };
  });
  player.user.setContentBy(game.User_base.gem, 300);
  player.user.sysncItems([{ id: POINTS, nm: points }]);
  await play();
  // Forgets what was asked while the player was set up, so the counts begin with the opening of
  // the screen.
  player.asked.length = 0;
  ViewMan.share().open({ view, data } as Opening);
  await playUntil(() => opened(view));
  await play(0.5);
  const node = (path: string, of: ViewName = view) => seekNode(path, opened(of)!)!;
  return {
    ...{ ...player, toasts, node },
    text: (path: string, of?: ViewName) => node(path, of).getComponent(Label)!.text,
    // Compares only the beginning, so a command counts whatever follows its name.
    askedFor: (command: string) => player.asked.filter((each) => each.startsWith(command)).length,
  };
}

/**
 * The rank also goes into the number given to computerPlayer, so opponents of different ranks are
 * different players.
 */
const opponent = (ra: number, level = 10) => ({ ...computerPlayer(2000 + ra, '小满', level), ra });
/**
 * The opponents are out of order on purpose: 11, 18, 15 show whether the view sorts them.
 */
const state = (told: Partial<ArenaState> = {}): ArenaState => ({
  ...{ ra: 20, nm: 5, buy: 5, fl: 10, is: [opponent(11), opponent(18), opponent(15)] },
  ...told,
});
const isOn = (node: { getComponent(kind: typeof Button): Button | null }) => node.getComponent(Button)!.interactable;

test('the arena hides the square, and after a duel the list of opponents opens by itself, once', async () => {
  const { text, asked, askedFor, id, server } = await visit('SportsView');
  // A new player has no rank, and the home scene without a parent is the sign that it is not
  // drawn.
  expect([text('back.own.rank'), HomeScene.share().root()!.parent]).toEqual(['TID_RANK_23', null]);
  expect(askedFor('arena_rank_top3')).toBe(1);
  touch('SportsView', 'back.btnMatch');
  await playUntil(() => opened('SportsChallengeView'));
  await play(0.5);
  touch('SportsChallengeView', 'back.root.page1.challenge2');
  await playUntil(() => opened('FightView'));
  expect(HomeScene.share().root()!.parent).not.toBeNull();
  await playUntil(() => opened('FightFriendWinView'));
  await play(1);
  // The rank is read from the server, to be sure that the duel has given the player one before the
  // next visit is checked.
  const rank = standing({ player: server.players.get(id)! }).rank;
  expect(rank).toBeGreaterThan(0);
  // From here on only what follows the duel counts. The player's rank is a new one, so the heroes
  // have to be asked for again, after the arena's record.
  asked.length = 0;
  touch('FightFriendWinView', 'back.root.l.quit');
  await playUntil(() => opened('SportsChallengeView'));
  await play(1);
  expect(asked.filter((command) => command.startsWith('arena'))).toEqual(['arena_info', 'arena_rank_top3']);
  ViewMan.share().popViewByName('SportsChallengeView');
  // A refresh after the list was closed must not open it again, which it would if the flag of the
  // duel were still in force.
  ViewMan.share().responseEvent({ type: game.evts.SPORTS_CHALLENGE_REFRESH, data: state() });
  await play(1);
  expect(opened('SportsChallengeView')).toBeNull();
  touch('SportsView', 'back.head.close');
  await play(1);
  expect(HomeScene.share().root()!.parent).not.toBeNull();
  // His rank is the same as when he was here last.
  ViewMan.share().pushView('SportsView');
  await play(1);
  // Still the one request from the return after the duel; this visit took the heroes already
  // known.
  expect(askedFor('arena_rank_top3')).toBe(1);
});

describe('the opponents', () => {
  const open = (told?: Partial<ArenaState>) => visit('SportsChallengeView', { data: state(told) });

  test('stand in a row, the lowest first; others cost gems once the free redraws are used up', async () => {
    // Real texts are needed here, because a bare key would not show the rank that is put into it.
    Object.assign(i18n, { languages: { zh: texts }, curLang: 'zh' });
    // With the server's settings five redraws left are already among the paid ones, at 20 gems.
    const { text, toasts, askedFor, user } = await open({ fl: 5 });
    const row = () => [1, 2, 3].map((place) => text(`back.root.page1.opponent${place}.place`));
    expect(row()).toEqual(['第18名', '第15名', '第11名']);
    expect(text('back.root.more.redraw.others.price.number')).toBe('20');
    // One gem short: the client itself refuses and sends nothing. With exactly 20 the request goes
    // out.
    user.setContentBy(game.User_base.gem, 19);
    touch('SportsChallengeView', 'back.root.more.redraw.others');
    await play(1);
    expect([toasts, askedFor('arena_info')]).toEqual([['TID_LACK_GEM'], 0]);
    user.setContentBy(game.User_base.gem, 20);
    touch('SportsChallengeView', 'back.root.more.redraw.others');
    await play(1);
    // The opponents now come from the server and no longer from state, so the 18th is gone.
    expect(row()).not.toContain('第18名');
  });

  test('stand in the middle also when the server names more than there is room for', async () => {
    // map hands the index over as the level, so these have levels 0 to 3; only their number
    // matters here. Four for three places must not push the page to the left.
    const { node } = await open({ is: [1, 2, 3, 4].map(opponent) });
    expect(node('back.root.page1').x).toBe(0);
  });

  test('are not drawn anew while somebody without a rank is among them', async () => {
    // One opponent carries the server's rank for players without one, which hides the redraw.
    // There are only two, so the third place is hidden as well.
    const { node } = await open({ is: [opponent(3001), opponent(18)] });
    expect(node('back.root.more.redraw').active).toBe(false);
    expect(node('back.root.page1.opponent3').active).toBe(false);
  });

  test('cannot be challenged without a challenge left, until the player buys one at the price shown', async () => {
    const { node, toasts, player } = await open({ nm: 0, buy: 5 });
    expect(isOn(node('back.root.page1.challenge1'))).toBe(false);
    touch('SportsChallengeView', 'back.root.page1.challenge1');
    // Purchases are left, so the message is the one that points to them.
    expect(toasts).toEqual(['TID_RANK_22']);
    touch('SportsChallengeView', 'back.root.more.buy');
    await play(0.5);
    sayYes();
    await play(1);
    expect(toasts.at(-1)).toBe('TID_BUY_SUCCESS');
    // The first purchase of the day costs 10, which takes the 300 gems to 290 and frees the
    // buttons again.
    expect([player().user.gm, isOn(node('back.root.page1.challenge1'))]).toEqual([290, true]);
  });

  // Each row gives the refusal, the message and how often arena_info is asked. The list closes in
  // both cases and no fight stays behind.
  test.each([
    ['whose own rank has changed', 65, 'TID_RANK_35', 1],
    ['whose opponent has moved', 64, 'TID_RANK_33', 0],
  ])('a player %s is told; only his own rank is asked for anew', async (_, refuse, told, asks) => {
    const { toasts, askedFor, server } = await open();
    // The duel is refused at its very beginning, before a fight view could open.
    server.faults.set('arena_begin', { refuse });
    touch('SportsChallengeView', 'back.root.page1.challenge1');
    await play(1);
    expect([toasts, askedFor('arena_info'), opened('SportsChallengeView')]).toEqual([[told], asks, null]);
    expect(FightSystem.share().activeFight()).toBeNull();
  });
});

test('opponents who were drawn are shown although the answer was lost, and nobody is told to try again', async () => {
  const { server, text, toasts } = await visit('SportsView');
  touch('SportsView', 'back.btnMatch');
  await playUntil(() => opened('SportsChallengeView'));
  const places = () => [1, 2, 3].map((place) => text(`back.root.page1.opponent${place}.place`, 'SportsChallengeView'));
  const before = places();
  // One answer comes back empty although the server has done the draw; the two seconds below leave
  // time to ask again.
  server.faults.set('arena_info', 'empty', 1);
  touch('SportsChallengeView', 'back.root.more.redraw.others');
  await play(2);
  expect(places()).not.toEqual(before);
  // The loss was made good without the player, so no message may appear.
  expect(toasts).toEqual([]);
});

test('the open list of opponents shows the challenges left after lost news, and the new ones at midnight', async () => {
  const { id, server, node } = await visit('SportsView');
  touch('SportsView', 'back.btnMatch');
  await playUntil(() => opened('SportsChallengeView'));
  // A function, as the button has to be read anew after each change.
  const canFight = () => isOn(node('back.root.page1.challenge1', 'SportsChallengeView'));
  // Uses up the five fights on the server alone; the client learns of it only through catchUp.
  server.change(id, ({ player }) => {
    Object.assign((player.parts.arenaToday as { today: object }).today, { fights: 5 });
  });
  arena.catchUp!();
  await play(0.5);
  expect(canFight()).toBe(false);
  // The day has to pass on the server before the push arrives, so that what is fetched then
  // belongs to the new day.
  server.skip(DAY);
  pushed(17, {}, 0);
  await play(0.5);
  expect(canFight()).toBe(true);
});

describe('rules', () => {
  const rules = new BasicConfig();
  // Small settings of their own keep these results apart from the server's: the last two redraws
  // cost 20, and three prices are given for challenges.
  const told = { arena_param: [5, 5, 0, 0, 0, 0, 0, 0, 0, 2, 20], arena_buy: [10, 20, 30], props_max: 50 };
  rules.sysncContent({ is: told });

  test('the last redraws of a day are paid, and each challenge that is bought costs more', () => {
    expect([5, 4, 3, 2, 1].map((left) => redrawPrice(left, rules))).toEqual([0, 0, 0, 20, 20]);
    // With 5 purchases left the first price applies, with 3 left the third; with 1 left the list
    // of prices is exhausted and there is none.
    expect([5, 3, 1].map((left) => challengePrice(left, rules))).toEqual([10, 30, undefined]);
  });

  test('a rank brings what its tier says, and no rank brings nothing; the last tier has no end', () => {
    // Both ends of a tier must lead back to it. The last tier has a max below its min, so the
    // larger of the two is taken.
    for (const tier of Arena) expect([tierOf(tier.min), tierOf(Math.max(tier.min, tier.max))]).toEqual([tier, tier]);
    // Rank 0 lies before the first tier, while a rank beyond all others still falls into the last.
    expect([tierOf(0), tierOf(9999)]).toEqual([undefined, Arena.at(-1)]);
  });

  // Nothing spent and nothing owned; each row below fills in only what its kind of points looks
  // at.
  const none = { ...{ p: 0, sth: 0, prn: 0, blk: 0, doe: 0, crt: 0, s: 0, t: 0 }, ss: [], ts: [] };
  // Each pair differs by a single point at the limit: for 2003, 10 and 39 make 49, one short of
  // the 50 in props_max, and 10 and 40 reach it.
  test.each([
    [2003, { p: 10, sth: 39 }, { p: 10, sth: 40 }],
    [2004, { s: 319, ss: [{ id: 1, va: 80 }] }, { s: 320, ss: [{ id: 1, va: 80 }] }],
    [2005, { t: 59, ts: [{ id: 2, va: 30 }] }, { t: 60, ts: [{ id: 2, va: 30 }] }],
  ])('points of kind %d are enough once no more can be spent', (item, few, all) => {
    const isFull = (points: object) => hasAllPoints(item, { ...none, ...points }, rules);
    expect([isFull(few), isFull(all)]).toEqual([false, true]);
  });
});

describe('the shop', () => {
  // The first ware in the list.
  const FIRST = 'back.root.list.content.ware';

  test('sells what the player can pay, and says why it does not', async () => {
    const { toasts, player } = await visit('SportsShopView', { points: 90 });
    touch('SportsShopView', `${FIRST}.buy`);
    await play(1);
    // The ware costs 50, so 90 points leave 40. That is too little for a second one, which the
    // next touch shows.
    expect([player().items[POINTS], opened('RewardItemView') !== null]).toEqual([40, true]);
    ViewMan.share().popViewByName('RewardItemView');
    touch('SportsShopView', `${FIRST}.buy`);
    await play(1);
    expect(toasts).toEqual(['TID_SPORT_SHOP_LESS']);
  });

  test('shows the goods that were drawn for gems although the answer was lost', async () => {
    // Starts from one offer with a full day to run, so more than one afterwards proves that new
    // goods were drawn and that the clock did not cause it.
    const { player, server, node } = await visit('SportsShopView', { goodsFor: DAY });
    server.faults.set('arena_store_info', 'empty', 1);
    touch('SportsShopView', 'back.root.stall.renew');
    await play(0.5);
    sayYes();
    await play(3);
    const { goods } = player().parts.arenaStore as { goods: number[] };
    expect(goods.length).toBeGreaterThan(1);
    // Inactive nodes are not part of what the player sees, so they are left out before comparing.
    const shown = node('back.root.list.content').children.filter(({ active }) => active);
    // The tag of a buy button is the id of its offer, which makes it comparable with the server's
    // goods.
    expect(shown.map((ware) => ware.child('buy')!.tag)).toEqual(goods);
  });

  test('asks once for other goods when the time of these is over', async () => {
    const { askedFor, server } = await visit('SportsShopView', { goodsFor: 5000 });
    expect(askedFor('arena_store_info')).toBe(1);
    // The request made when the time is over is refused. The view must then wait and not ask in
    // every frame, so the total stays at two: one at opening, one at the end.
    server.faults.set('arena_store_info', { refuse: 1 }, 9);
    await play(8);
    expect(askedFor('arena_store_info')).toBe(2);
  });
});

describe('the boards', () => {
  test('show all players first, and ask for a kind only once', async () => {
    const { node, askedFor } = await visit('RankView');
    expect([node('back.root.r1').active, askedFor('rank/list')]).toEqual([true, 1]);
    touch('RankView', 'back.root.scopes.friend');
    await play(0.5);
    touch('RankView', 'back.root.tags.tag_1');
    await play(0.5);
    // Neither the switch to friends nor the first tag sends a request; the friends' ranking is
    // made on the client.
    expect([node('back.root.r3').active, askedFor('rank/list')]).toEqual([true, 1]);
    touch('RankView', 'back.root.tags.tag_3');
    await play(0.5);
    // The third tag shows a kind not fetched before, which makes the second request.
    expect([node('back.root.r1').active, askedFor('rank/list')]).toEqual([true, 2]);
  });

  test('rank friends too: of two with the same score the earlier one stands higher', async () => {
    const { id } = await visit('RankView');
    // Only id and level differ between the friends; their ft of 0 matters to the ranking by power.
    const friend = (fuid: number, ca: number) =>
      ({ ...{ fuid, ca, na: '', hul: '', hd: 1, lv: 1, vip: 0, ft: 0 }, gv: 0, bgv: 0 }) as const;
    // The later id is put first, so the order of the list cannot be what settles the tie.
    FriendSystem.share().mFriends = [friend(id + 1, 14), friend(7, 14), friend(8, 30)];
    // The friend with 30 leads. The three at level 14 follow by id, the smaller first, and each
    // takes a rank of its own instead of sharing one.
    expect(friendRanking(Board.level).map(({ uid, ra }) => [uid, ra])).toEqual([
      [8, 1],
      [7, 2],
      [id, 3],
      [id + 1, 4],
    ]);
    // By power the player leads, as every friend has 0.
    expect(friendRanking(Board.power)[0]!.uid).toBe(id);
  });
});
