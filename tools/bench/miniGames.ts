import type { Browser } from 'playwright-core';
import { serveMiniGame } from '../../e2e/miniGames';
import { Player } from '../../e2e/Player';
import { GameServer } from '../../gameserver/GameServer';
import { makeCheap } from '../cheapPhone';
import { openBrowser } from '../chromium';
import { LARGEST, type MiniGameName, PACKAGES } from '../packages';
import { buildClient } from '../serve';

const TIMES = 3;

/** Seconds until the first screen shows on a cheap phone, on which the game was opened before. */
async function wait(browser: Browser, page: string) {
  const context = await browser.newContext({
    viewport: { width: 360, height: 640 },
    deviceScaleFactor: 2,
    hasTouch: true,
  });
  const phone = await context.newPage();
  await phone.goto(page);
  await (await Player.at(phone)).reads('开始游戏');
  await phone.goto('about:blank');
  await makeCheap(await context.newCDPSession(phone), '4G');
  const began = performance.now();
  await phone.goto(page, { waitUntil: 'commit' });
  await (await Player.at(phone)).reads('开始游戏');
  await context.close();
  return (performance.now() - began) / 1000;
}

async function median(browser: Browser, page: string) {
  const waits: number[] = [];
  for (let i = 0; i < TIMES; i++) waits.push(await wait(browser, page));
  return `start button after ${waits.sort((a, b) => a - b)[TIMES >> 1]!.toFixed(1)} s on the second visit`;
}

const pages = ['e2e/game/index.html', 'e2e/minigame/index.html'];
const [browser, built] = await Promise.all([openBrowser(), buildClient(pages, true)]);
try {
  for (const name of Object.keys(PACKAGES) as MiniGameName[]) {
    const server = new GameServer({ folder: null });
    // Without a notice over the first screen.
    server.faults.set('auth/bulletin/list', { refuse: 1 });
    const { address, size, close } = await serveMiniGame(name, built, server);
    if (name === 'wechat') console.log(`browser: ${await median(browser, `${address}e2e/game/`)}`);
    console.log(`${name}: ${await median(browser, `${address}e2e/minigame/#${name}`)}`);
    console.log(`${name}: package of ${(size / 2 ** 20).toFixed(1)} MB, at most ${LARGEST / 2 ** 20}`);
    close();
  }
} finally {
  await browser.close();
}
