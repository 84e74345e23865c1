import { expect, test } from 'vitest';
import { useGame } from './game';
import type { Player } from './Player';

const game = useGame();
const BANNER = 'MainTaskView.back.root';
const [SQUARE, WELFARE] = ['menu.float.group.square', 'right.float.welfare'].map((way) => `HomeView.back.${way}`) as [
  string,
  string,
];
const FIELD = 'AdventureView.back.root.scrollview.view.content.list0.current';
const HOUR = 60 * 60 * 1000;

const someone = () => [...game.server.players.all()][0]!;

async function celebrate(player: Player) {
  await player.reads('升级啦');
  await player.taps('UpgradeView.back.root.quit');
}

/** Back on the square the task is done: its reward is taken, and the next one says what to do. */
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

test('the banner leads from the first boss to the fifth task, and pays for each', async () => {
  const player = await game.player();
  await player.enters();
  await player.makesHero('小满');

  await player.reads('(0/3)');
  await player.taps(BANNER);
  for (const stage of [1, 2, 3]) await beats(player, stage);
  await claims(player, '角色等级到达5级');
  expect(someone().items[21160]).toBe(1);

  await game.later(player, () => game.server.skip(5 * HOUR));
  await player.taps('开始游戏');
  await player.taps('我知道了');
  await celebrate(player);
  await claims(player, '完成冒险任务4次');

  // The only pet goes fishing, four times; a few gems bring it back at once.
  await player.taps(BANNER);
  for (let time = 0; time < 4; time++) {
    await player.taps(`${FIELD}.btn`);
    await player.taps('DispatchView.back.root.scro.view.content.list0.btnSelect');
    await player.taps('DispatchView.back.root.btnDone');
    await player.taps('立刻完成');
    await player.taps('确定');
    await player.taps('领取');
    await player.taps('AdventureRewardView.back.root.close');
  }
  await claims(player, 'XXX');
}, 300_000);
