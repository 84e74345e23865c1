import { expect, test } from 'vitest';
import { HOUR } from '../src/core/time';
import { signToday } from '../src/rewards/server';
import { Stages } from '../src/stage/Stages';
import { useGame } from './game';
import type { Player } from './Player';

const game = useGame();
const ROAD = 'HomeView.back.menu.float.group.scroll';

const someone = () => [...game.server.players.all()][0]!;

async function celebrate(player: Player) {
  await player.reads('升级啦');
  await player.taps('UpgradeView.back.root.quit');
}

async function win(player: Player, stage: number, leadsToNewLevel: boolean) {
  await player.taps('挑战Boss');
  await player.reads(`第${stage}关`);
  if (stage === 1) await player.taps('FightView.back.auto');
  await player.reads('战斗胜利');
  await player.taps('FightWinView.back.root.l.quit');
  if (leadsToNewLevel) await celebrate(player);
}

test('three stages, a quick battle and an hour away: every income comes once', async () => {
  const player = await game.player();
  await player.enters();
  await player.makesHero('小满');

  await player.taps(ROAD);
  for (const [index, level] of [2, 3, 3].entries()) {
    await win(player, index + 1, index < 2);
    await player.reads(`${level}级`);
    await player.taps('下个城堡');
  }
  expect(someone().user).toMatchObject({ lv: 3, ca: 3 });

  await player.taps('ScrollMapView.back.bottom.quick');
  await player.taps('免费');
  await player.reads('快速战斗收益');
  await player.taps('我知道了');
  await celebrate(player);
  expect(someone().idle.yn).toBe(1);

  // An hour later, and at once again.
  const rate = Stages[3]!.proItems[2].nm;
  for (const [away, portions] of [
    [HOUR, 600],
    [0, 0],
  ] as const) {
    await player.page.goto('about:blank');
    const before = someone().user.gd;
    game.server.skip(away);
    game.server.change(someone().id, signToday);
    await player.page.goBack();
    await player.page.waitForFunction('window.eyes');
    await player.enters();
    if (away) {
      await player.reads('离线战斗收益');
      await player.reads('1小时');
      await player.taps('我知道了');
      await celebrate(player);
    }
    await player.taps(ROAD);
    const gained = someone().user.gd - before;
    expect(gained).toBeGreaterThanOrEqual(portions * rate);
    // A little more, for the income during the test.
    expect(gained).toBeLessThan((portions + 20) * rate);
  }
});
