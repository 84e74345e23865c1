import { expect, test } from 'vitest';
import { KvoHosts, kvoSettings } from '../src/platform/wechat/test/KvoHosts';
import { useMiniGame } from './miniGames';

const hosts = new KvoHosts();
const wechat = useMiniGame('wechat', {
  settings: (address) => ({
    ...kvoSettings(address),
    wxAppId: 'wx-game',
    appId: '77',
    appkey: 'secret',
    gamePage: 'https://games.test/m/game/?gid=1',
  }),
  answer: hosts.answer,
});

test('a player of WeChat says who he is, and reaches the square', async () => {
  const player = await wechat.player();
  await player.taps('开始游戏');
  await player.enters();
  await player.makesHero('小满');
  await player.reads('背包');
  expect([...wechat.server.players.all()][0]?.account).toBe('platform:29:42');
  await player.page.evaluate(() => passTime?.(3000, true));
  await player.page.screenshot({ path: '/tmp/t27/b.png' });
});
