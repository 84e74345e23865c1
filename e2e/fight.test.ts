import { expect, test } from 'vitest';
import { DAY } from '../src/core/time';
import { useGame } from './game';

const game = useGame();
const BOSS = '挑战Boss';
const MAP = 'HomeView.back.menu.float.group.scroll';

test('a boss is left, fought again after a pause, and beaten; a later one is too strong', async () => {
  const player = await game.player();
  await player.enters();
  await player.makesHero('小满');

  // Left
  await player.taps(MAP);
  await player.taps(BOSS);
  await player.reads('第1关');
  await player.taps('暂停');
  await player.taps('放弃战斗');

  // Paused and won
  await player.taps(BOSS);
  await player.reads('第1关');
  await player.taps('FightView.back.auto');
  await player.reads('自动战斗中');
  await player.taps('暂停');
  await player.taps('继续战斗');
  await player.reads('战斗胜利');
  await player.taps('FightWinView.back.root.l.quit');
  await player.reads('升级啦');
  await player.taps('UpgradeView.back.root.quit');
  const { id } = [...game.server.players.all()][0]!;
  expect(game.server.players.get(id)?.user.lv).toBe(1);

  // Lost
  await player.taps(MAP);
  game.server.change(id, (act) => {
    Object.assign(act.player.user, { lv: 39, ca: 20 });
    // Long enough on this stage to meet the boss.
    act.player.idle.gt = act.now - DAY;
  });
  await player.taps(BOSS);
  await player.reads('第40关');
  await player.reads('战斗失败');
  await player.taps('培养宠物');
  await player.reads('宠物培养');
  await player.taps(MAP);
  await player.reads(BOSS);
  expect(game.server.players.get(id)?.user.lv).toBe(39);
});
