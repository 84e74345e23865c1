import { expect, test } from 'vitest';
import { did } from '../gameserver/deeds';
import { HOUR } from '../src/core/time';
import { useGame } from './game';
import type { Player } from './Player';

const game = useGame();
const BANNER = 'MainTaskView.back.root.go';
const [SQUARE, WELFARE] = ['menu.float.group.square', 'right.float.welfare'].map((way) => `HomeView.back.${way}`) as [
  string,
  string,
];
const FIELD = 'AdventureView.back.root.scrollview.view.content.list0.current';

const someone = () => [...game.server.players.all()][0]!;

async function celebrate(player: Player) {
  await player.reads('升级啦');
  await player.taps('UpgradeView.back.root.quit');
}

/** On the square: claims the reward of the finished task, and reads the next one. */
async function claims(player: Player, next: string) {
  await player.taps(SQUARE);
  await player.taps(BANNER);
  await player.taps('RewardItemView.back.root.get');
  await player.reads(next);
}

async function beats(player: Player, stage: number) {
  await player.taps('挑战Boss');
  await player.reads(`第${stage}关`);
  if (stage === 1) await player.taps('FightView.back.auto');
  await player.reads('战斗胜利');
  await player.taps('FightWinView.back.root.l.quit');
  if (stage < 3) await celebrate(player);
  await player.taps('下个城堡');
}

test('the first main tasks, a stage of goals, a task of the day and an achievement pay', async () => {
  const player = await game.player();
  await player.enters();
  await player.makesHero('小满');

  await player.reads('(0/3)');
  await player.taps(BANNER);
  for (const stage of [1, 2, 3]) await beats(player, stage);
  await claims(player, '角色等级达到5级');
  expect(someone().items[21160]).toBe(1);

  // Hours later the player has food, and his pets have been on some adventures.
  await game.later(player, ({ items }) => {
    items[3301] = 10;
    game.server.skip(5 * HOUR);
  });
  game.server.change(someone().id, (act) => did(act, 'adventure', 3));
  await player.enters();
  await player.taps('我知道了');
  await celebrate(player);
  // Without experience, so that the adventure does not bring another level, which would open a screen of its own.
  game.server.change(someone().id, (act) => {
    act.player.user.dm = 0;
  });
  // There is a task for each level that he has reached.
  const { ca } = someone().user;
  for (let level = 6; level <= ca; level++) await claims(player, `角色等级达到${level}级`);
  await claims(player, '完成冒险任务4次');

  // A few gems bring the fishing pet back at once.
  await player.taps(BANNER);
  await player.taps(`${FIELD}.btn`);
  await player.taps('DispatchView.back.root.scro.view.content.list0.btnSelect');
  await player.taps('DispatchView.back.root.btnDone');
  await player.taps('立刻完成');
  await player.taps('确定');
  await player.reads('领取');
  // A tap right after the last one would be ignored as a double tap.
  await player.waits(0.5);
  await player.taps('领取');
  await player.taps('AdventureRewardView.back.root.close');
  await claims(player, '宠物等级到达2级');

  // The road may have brought some more meanwhile.
  game.server.change(someone().id, ({ player: { items } }) => {
    items[3301] = 10;
  });
  await player.taps(BANNER);
  await player.taps('一键喂养');
  await player.reads('等级2');
  await player.taps('PetsCultureView.back.root.quit');
  await claims(player, '挑战boss5次');

  // With one more adventure all of the first goals are reached.
  game.server.change(someone().id, (act) => did(act, 'adventure'));
  await player.taps(WELFARE);
  await player.taps('新手目标');
  for (const row of [1, 2, 3]) {
    await player.taps(`NoviceGoalView.back.root.rows.row${row}.go`);
    await player.taps('RewardItemView.back.root.get');
  }
  const { gm } = someone().user;
  await player.taps('NoviceGoalView.back.root.top.btn');
  await player.reads('消耗体力10000点');
  expect(someone().user).toMatchObject({ stg: 1, gm: gm + 20 });

  // Weeks later there are tasks for each day instead.
  await game.later(player, ({ user }) => {
    user.stg = 6;
  });
  await player.enters();
  await player.reads('挑战boss5次');
  game.server.change(someone().id, (act) => {
    did(act, 'dig', 2);
    did(act, 'forge', 3);
  });
  await player.taps(WELFARE);
  await player.taps('每日任务');
  const dust = someone().items[3500] ?? 0;
  await player.taps('DailyTaskView.back.root.rows.row3.go');
  await player.taps('RewardItemView.back.root.get');
  await player.reads('已领取');
  await player.taps('DailyTaskView.back.root.quit');
  expect(someone().items[3500]).toBe(dust + 20);

  await player.taps('成就');
  await player.reads('锻造装备3次');
  await player.taps('AchievementView.back.root.list_1.go');
  await player.taps('RewardItemView.back.root.quit');
  await player.reads('锻造装备20次');
}, 300_000);
