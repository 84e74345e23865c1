import { beforeAll, beforeEach, describe, expect, test } from 'vitest';
import { core } from '../core';
import { joinRooms } from '../core/room';
import { game } from '../core/views/game';
import { ViewMan } from '../core/views/ViewMan';
import { seekNode } from '../core/zorv';
import { director, Label } from '../engine';
import { equipment } from '../equipment';
import { hero } from '../hero';
import { SpineCreator } from '../hero/SpineCreator';
import { HomeScene } from '../home/HomeScene';
import { hush } from '../host/test/hush';
import { play, playUntil } from '../host/test/play';
import { net } from '../net';
import { stage } from '../stage';
import { FightSystem } from './FightSystem';
import { battle } from './index';
import { atHome, opened, strong, touch } from './test/stage';

beforeAll(() => {
  joinRooms([core, net, hero, equipment, battle, stage]);
});
beforeEach(() => {
  hush();
});

/** Waits for a result screen, and returns its headline. */
async function result(view: string) {
  await playUntil(() => opened(view));
  expect(ViewMan.share().isOpenNetError()).toBe(false);
  await play(0.5);
  return seekNode('back.top.text', opened(view)!)!.getComponent(Label)!.text;
}

describe('a duel with another player', () => {
  test('is reported once when it is won, and then the player is back where it began', async () => {
    const player = await atHome(strong);
    const music = () => [...player.host.playing].find(({ loop }) => loop)?.path;
    ViewMan.share().pushView('MineView');
    player.capture();
    player.capture();
    await playUntil(() => !opened('MineView'));
    expect(opened('FightView')).toBeNull();
    await playUntil(() => opened('FightView'));
    await play();
    expect(music()).toBe('sound/2.mp3');
    expect(await result('FightFriendWinView')).toBe('TID_ARREST_SUCCESS');
    expect(music()).toBeUndefined();
    expect(player.told).toEqual([[true, 0]]);
    expect(player.asked.filter((command) => command.startsWith('pvp'))).toEqual(['pvp_begin', 'pvp_finish']);
    const pooled = SpineCreator.share().mFreeHeros.length;
    touch('FightFriendWinView', 'back.root.l.quit');
    await playUntil(() => opened('MineView'));
    await play(1);
    expect(player.heard.at(-1)).toBe(game.evts.HOME_VIEW_COMPLETE);
    expect(HomeScene.share()).toMatchObject({ mUpdater: null });
    expect(SpineCreator.share().mFreeHeros.length).toBeGreaterThan(pooled);
    expect(seekNode('fight', HomeScene.share().root())!.active).toBe(false);
  });

  test('shows its fighters no larger in a wide window, so that there is room above them', async () => {
    await atHome(strong);
    const { width } = director;
    director.resize({ width: 1440 });
    HomeScene.share().update(0, 0);
    const place = seekNode('fight.scene.p1', HomeScene.share().root())!;
    const scale = place.toWorld({ x: 1, y: 0 }).x - place.toWorld({ x: 0, y: 0 }).x;
    director.resize({ width });
    expect(scale).toBeCloseTo(1);
  });

  test('can begin right after the last one', async () => {
    const player = await atHome(strong);
    player.capture();
    await result('FightFriendWinView');
    touch('FightFriendWinView', 'back.root.l.quit');
    await playUntil(() => opened('MineView'));
    player.challenge();
    expect(await result('FightFriendWinView')).toBe('TID_SPORTS_WIN');
  });

  test('is lost when the time runs out', async () => {
    const player = await atHome(strong);
    player.challenge();
    await playUntil(() => opened('FightView'));
    await play();
    FightSystem.share().activeFight()!.resetTime(100);
    expect(await result('FightFriendLoseView')).toBe('TID_SPORTS_FAIL');
    expect(player.player().parts.arena).toEqual({ rank: 0 });
    touch('FightFriendLoseView', 'back.root.clicktext');
    await playUntil(() => opened('SportsView'));
  });

  test.each([
    ['whose answer is lost', 'empty', 1, 'FightFriendWinView', 'TID_ARREST_SUCCESS'],
    ['as the line breaks', { status: 500 }, 2, 'FightFriendWinView', 'TID_ARREST_SUCCESS'],
    ['to which the server stays silent', { status: 500 }, 9, 'FightFriendWinView', 'TID_FIGHT_WIN'],
    ['that the server rejects', { refuse: 1 }, 9, 'FightFriendLoseView', 'TID_ARREST_FAIL'],
  ] as const)('a win %s says what has come of it', async (_, fault, times, view, text) => {
    const player = await atHome(strong);
    player.server.faults.set('pvp_finish', fault, times);
    player.capture();
    expect(await result(view)).toBe(text);
  });

  test('stays won when the answer is lost and the server then refuses the repeated report', async () => {
    const player = await atHome(strong);
    const { faults } = player.server;
    faults.set('arena_finish', 'empty', 1);
    player.challenge();
    await playUntil(() => player.asked.includes('arena_finish'));
    faults.set('arena_finish', { refuse: 1 });
    expect(await result('FightFriendWinView')).toBe('TID_SPORTS_WIN');
  });

  test('for a rank is not won when the server rejects the win', async () => {
    const player = await atHome(strong);
    player.server.faults.set('arena_finish', { refuse: 1 }, 9);
    player.challenge();
    expect(await result('FightFriendLoseView')).toBe('TID_SPORTS_FAIL');
  });

  test('ends at home when its screens cannot be loaded', async () => {
    const player = await atHome(strong);
    const { text } = player.host.resources;
    player.host.resources.text = (path) =>
      path.includes('FightView') ? Promise.reject(new Error('lost')) : text(path);
    player.capture();
    await playUntil(() => player.heard.includes(game.evts.HOME_VIEW_COMPLETE));
    await play(1);
    expect(FightSystem.share().activeFight()).toBeNull();
    expect(HomeScene.share()).toMatchObject({ mUpdater: null });
    expect(seekNode('fight', HomeScene.share().root())!.active).toBe(false);
  });

  test('does not begin when the server refuses it or does not answer', async () => {
    const player = await atHome(strong);
    player.server.faults.set('pvp_begin', { refuse: 53 }, 1);
    player.capture();
    await play(1);
    player.server.faults.set('pvp_begin', { status: 500 }, 1);
    player.capture();
    await play(1);
    expect(player.told).toEqual([
      [false, 53],
      [false, undefined],
    ]);
    expect(FightSystem.share().activeFight()).toBeNull();
    player.capture();
    await playUntil(() => opened('FightView'));
  });
});
