import { test } from 'vitest';
import { useGame } from './game';
import { Player } from './Player';
import { stopTime } from './time';

const { newPage } = useGame();

test('a player whose browser stores nothing is warned before he makes a hero, and can play', async () => {
  const page = await newPage();
  await page.addInitScript(() =>
    Object.defineProperty(window, 'localStorage', {
      get() {
        throw new DOMException('forbidden', 'SecurityError');
      },
    }),
  );
  await page.addInitScript(stopTime);
  await page.goto('e2e/game/');
  const player = await Player.at(page);
  await player.enters();
  await player.reads('存不下');
  await player.taps('重试');
  await player.reads('还是存不下');
  await player.taps('先玩玩看');
  await player.makesHero('小满');
  await player.reads('推图');
});
