import type { Browser } from 'playwright-core';
import { Player } from '../e2e/Player';
import { stopTime } from '../e2e/time';

/** Someone new on a small phone, who has just come home. The page's time moves only as the measurement lets it. */
export async function newcomer(browser: Browser, address: string) {
  const context = await browser.newContext({ viewport: { width: 360, height: 640 }, hasTouch: true });
  // The loader that runs this file gives functions their names by a helper of its own.
  await context.addInitScript('globalThis.__name = (it) => it');
  await context.addInitScript(stopTime);
  const page = await context.newPage();
  await page.goto(`${address}e2e/game/`);
  const player = await Player.at(page);
  await player.enters();
  await player.makesHero('小满');
  await player.reads('推图');
  return { context, page, player };
}
