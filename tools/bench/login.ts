import { Player } from '../../e2e/Player';
import { openBrowser } from '../chromium';
import { serveClient } from '../serve';

/** How long a player who comes back waits for home. */
const client = await serveClient();
const browser = await openBrowser();

try {
  const context = await browser.newContext({ viewport: { width: 540, height: 960 }, hasTouch: true });
  const page = await context.newPage();

  async function start(next: string) {
    await page.goto(`${client.address}e2e/game/`);
    const player = await Player.at(page);
    await player.enters();
    const tapped = performance.now();
    await player.reads(next);
    return { player, seconds: (performance.now() - tapped) / 1000 };
  }

  const { player } = await start('创建角色');
  await player.taps('确定');
  await player.reads('推图');
  const { seconds } = await start('推图');
  console.log(`from the start button to home: ${seconds.toFixed(1)} s, aim 3`);
} finally {
  await browser.close();
  await client.close();
}
