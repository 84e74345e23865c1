import type { Browser } from 'playwright-core';
import { Player } from '../e2e/Player';
import { signNewcomers } from '../e2e/signNewcomers';
import { stopTime } from '../e2e/time';
import type { GameServer } from '../gameserver/GameServer';

/** A new player on a small phone, on the home screen. The page's time passes only by `passTime`. */
export async function newcomer(browser: Browser, server: GameServer, address: string) {
  signNewcomers(server);
  const context = await browser.newContext({ viewport: { width: 360, height: 640 }, hasTouch: true });
  // The loader of this file adds calls of this helper to functions that run in the page.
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
