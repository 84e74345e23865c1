import { expect, test } from 'vitest';
import { useGame } from './game';

const game = useGame();
const HATCH_TIME = 3 * 60_000;

const someone = () => [...game.server.players.all()][0]!;
const copies = () => Object.values(someone().pets).reduce((sum, { nm }) => sum + nm + 1, 0);

test('a pet hatches, ten more come when they are called, one is raised, goes along, and the fight is won', async () => {
  const player = await game.player();
  await player.enters();
  await player.makesHero('小满');
  await player.reads('背包');
  await game.later(player, ({ user, items }) => {
    user.ca = 2;
    items[3301] = 20;
  });
  await player.enters();

  // An egg
  await player.taps('HomeView.back.menu.float.group.home');
  await player.taps('PetsView.root.btnHatch');
  await player.taps('白色宠物蛋');
  await player.reads('还要');
  await player.page.goto('about:blank');
  game.server.skip(HATCH_TIME);
  await player.page.goBack();
  await player.page.waitForFunction('window.eyes');
  await player.enters();
  await player.taps('HomeView.back.menu.float.group.home');
  await player.reads('破壳啦');
  await player.taps('PetsView.root.get');
  await player.taps('RewardItemView.back.root.get');
  expect(copies()).toBe(2);

  // Ten more
  await player.taps('PetsView.bg.call');
  await player.taps('PetsCallView.back.root.1');
  await player.taps('跳过');
  // Even then they appear one after the other.
  await player.waits(4);
  await player.taps('PetsCallRewardView.back.root.btnDone');
  await player.taps('PetsCallView.back.root.quit');
  expect(copies()).toBe(12);

  // Food for the first one
  await player.taps('PetsView.root.culture');
  await player.taps('PetsCultureView.back.root.toggleContainer.toggle3');
  await player.taps('一键喂养');
  await expect.poll(() => Math.max(...Object.values(someone().pets).map(({ lv }) => lv))).toBeGreaterThan(1);
  await player.taps('PetsCultureView.back.root.quit');

  // Chosen to go along
  await player.taps('PetsView.root.character');
  await player.taps('HeroView.back.root.petNode.groundSelect');
  await player.taps('PetSetView.back.root.tablelist.content.0.btn');
  await player.reads('它高兴地站到了你身边');
  expect(someone().hero!.pids[0]).toBeGreaterThan(0);
  await player.taps('PetSetView.back.root.quit');
  await player.taps('HeroView.back.root.quit');

  await player.taps('HomeView.back.menu.float.group.scroll');
  await player.taps('挑战Boss');
  await player.reads('战斗胜利');
  expect(someone().user.lv).toBe(1);
}, 300_000);
