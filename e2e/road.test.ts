import { expect, test } from 'vitest';
import { useGame } from './game';
import type { Player } from './Player';

const game = useGame();

async function makeHeroine(player: Player, name: string) {
  await player.taps('SelectRoleView.background.bg.toggleContainer.girl');
  await player.makesHero(name);
  await player.reads(name);
}

test('a new player comes home, back again after a reload, and logs out for another one', async () => {
  const player = await game.player();
  const { page } = player;
  await player.enters();
  await makeHeroine(player, '小满');

  // Another day
  await page.reload();
  await page.waitForFunction('window.eyes');
  await player.enters();
  await player.reads('小满');

  await page.context().setOffline(true);
  game.server.dropLines();
  await player.reads('网络异常');
  await page.context().setOffline(false);
  await player.taps('重试');
  await player.reads('连上啦');

  await player.taps('HomeView.avatar');
  await player.taps('返回登录');
  // The device now belongs to someone else.
  const [first] = game.server.players.all();
  Object.assign(first!, { account: 'device:sold' });
  await player.enters();
  await makeHeroine(player, '青禾');
  expect([...game.server.players.all()].map(({ user }) => user.na)).toEqual(['小满', '青禾']);
});
