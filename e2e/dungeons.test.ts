import { expect, test } from 'vitest';
import { useGame } from './game';
import type { Eyes } from './game/page';

declare const eyes: Eyes;

const game = useGame();
const DAILY = 'DungeonDailyView.back.root';

const someone = () => [...game.server.players.all()][0]!;

test('a daily stage is won and swept, a floor of the tower is climbed, and each fight leads back to its page', async () => {
  const player = await game.player();
  await player.enters();
  await player.makesHero('小满');
  await player.reads('背包');
  await game.later(player, ({ user, hero }) => {
    Object.assign(user, { ca: 22 });
    Object.assign(hero!, { sth: 2000, blk: 2000, doe: 2000, crt: 2000 });
  });
  await player.enters();

  // The vault: won, then swept.
  await player.taps('HomeView.back.menu.float.group.dungeon');
  await player.taps('DungeonView.back.root.list0');
  await player.taps('金币宝库');
  await player.taps(`${DAILY}.stages.view.content.list0.fight`);
  await player.taps('FightView.back.auto');
  await player.reads('战斗胜利');
  await player.taps('DungeonDailyFightWinView.back.root.l.quit');
  expect(someone().user.dd).toEqual({ 2: 201 });
  const gold = someone().user.gd;
  await player.reads('今日免费次数:2');
  await player.taps(`${DAILY}.stages.view.content.list0.sweep`);
  await player.taps('领取');
  await player.reads('今日免费次数:1');
  expect(someone().user.gd).toBeGreaterThanOrEqual(gold + 10_000);
  // The red dot goes with the last free sweep.
  const calls = () => player.page.evaluate(() => !!eyes.placeOf('DungeonDailyView.back.root.tabs.tab2.red'));
  expect(await calls()).toBe(true);
  await player.taps(`${DAILY}.stages.view.content.list0.sweep`);
  await player.taps('领取');
  await player.reads('今日免费次数:0');
  expect(await calls()).toBe(false);
  await player.taps(`${DAILY}.quit`);

  // The tower: one floor won, the next one left.
  await player.taps('DungeonView.back.root.list1');
  await player.taps('DungeonTrialView.next.fight');
  await player.reads('第1层');
  await player.taps('FightView.back.auto');
  await player.reads('战斗胜利');
  await player.taps('点击任意区域关闭界面');
  await player.taps('DungeonTrialView.next.fight');
  await player.taps('暂停');
  await player.taps('放弃战斗');
  await player.taps('DungeonTrialView.quit');
  await player.reads('试炼');
  expect(someone().user.dt).toBe(1);

  // A floor that is far too high: after the defeat a button leads to the pets.
  game.server.change(someone().id, ({ player: { user } }) => Object.assign(user, { dt: 150 }));
  await player.taps('DungeonView.back.root.list1');
  await player.taps('DungeonTrialView.next.fight');
  await player.reads('战斗失败');
  await player.taps('培养宠物');
  await player.taps('PetsCultureView.back.root.quit');
}, 300_000);
