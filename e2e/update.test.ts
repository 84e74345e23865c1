import { afterAll, beforeAll, expect, onTestFinished, test } from 'vitest';
import { GameServer } from '../gameserver/GameServer';
import { listen } from '../gameserver/listen';
import { drawNothing, PHONE, sharedBrowser } from './browser';
import { NativeApp } from './NativeApp';
import { Player } from './Player';
import { signNewcomers } from './signNewcomers';
import { stopTime } from './time';

const app = new NativeApp('android');
const game = new GameServer({ folder: null, leavesOut: 'empty' });
signNewcomers(game);
let line: Awaited<ReturnType<typeof listen>>;

beforeAll(async () => {
  await app.build();
  line = await listen(game, 0, app.answer);
});
afterAll(() => {
  line.close();
  app.remove();
});

async function opensApp(prepare: () => void) {
  const page = await (await sharedBrowser()).newPage(PHONE);
  onTestFinished(() => page.close());
  await page.addInitScript(prepare);
  await page.goto(`http://127.0.0.1:${line.port}`);
  return Player.at(page);
}

test('an update brings new texts and a new page to the phone', async () => {
  app.change('开始游戏', '出发吧', 'res/data/zh.json');
  app.change('<title>', '<title>New: ');
  app.publish('1.1.0');

  const player = await opensApp(drawNothing);
  await player.taps('更新');
  await player.page.waitForFunction("document.title.startsWith('New: ') && window.eyes");
  await player.taps('NoticeView.back.root.quit');
  await player.reads('出发吧');
});

test('a player logs in with his platform account; payments are refused, bring gems, or are left open', async () => {
  app.close();
  const player = await opensApp(stopTime);
  await player.taps('取消');
  await player.enters();
  await player.makesHero('小满');
  await player.reads('背包');
  const [someone] = game.players.all();
  expect(someone?.account).toBe('platform:30:ann');
  await player.taps('HomeView.back.right.float.shop');
  const gems = () => [...game.players.all()][0]?.user.gm;
  await player.taps('￥6');
  await player.waits(1);
  expect(gems()).toBe(100);
  await player.taps('￥6');
  await player.reads('220');
  await player.taps('￥6');
  await player.waits(1);
  expect(gems()).toBe(220);
});
