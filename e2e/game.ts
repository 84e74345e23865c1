import { mkdirSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import type { Browser, Page } from 'playwright-core';
import { afterAll, afterEach, beforeAll, expect, inject } from 'vitest';
import { SHORTEST } from '../gameserver/duelling';
import { GameServer } from '../gameserver/GameServer';
import type { Player as Someone } from '../gameserver/Player';
import { signToday } from '../src/rewards/server';
import { ROOT } from '../tools/root';
import { serve } from '../tools/serve';
import { PHONE, sharedBrowser } from './browser';
import { makeOld } from './oldPhone';
import { Player } from './Player';
import { signNewcomers } from './signNewcomers';
import { stopTime } from './time';

/** Takes a picture by the browser itself, since Playwright's own way waits for frames, which do not come by themselves. */
async function takePicture(page: Page, path: string) {
  await page.evaluate(() => window.passTime?.(50, true));
  const session = await page.context().newCDPSession(page);
  const { data } = await session.send('Page.captureScreenshot');
  mkdirSync(dirname(path), { recursive: true });
  writeFileSync(path, Buffer.from(data, 'base64'));
}

/** All tests begin at noon, since the first day of players who begin in the evening is the next one. */
const TO_NOON = new Date().setHours(12, 0, 0, 0) - Date.now();

/** Moves the server's clock on after each duel, since duels in a test end sooner than the server accepts. */
function followDuels(server: GameServer) {
  const answer = server.answer.bind(server);
  server.answer = (request) => {
    if (/\/(arena|pvp)_finish\//.test(request.address)) server.skip(SHORTEST);
    return answer(request);
  };
}

const servePage = (server: GameServer) => serve(inject('client'), server);

/**
 * A game server and the client for the tests of one file, at free ports. When a test fails, the last pictures of its
 * players are in `build/e2e/`. Uncaught errors in the pages fail it too. The client is served by `serveClient` at `path`.
 */
export function useGame({ leadsNewcomers = false, serveClient = servePage, path = 'e2e/game/' } = {}) {
  const now = () => Date.now() + TO_NOON;
  const server = new GameServer({ folder: null, leadsNewcomers, now, leavesOut: 'empty' });
  followDuels(server);
  signNewcomers(server);
  const ends: (() => unknown)[] = [];
  const pages: Page[] = [];
  const faults: string[] = [];
  let browser: Browser;
  let address: string;

  beforeAll(async () => {
    const client = await serveClient(server);
    ends.push(client.close);
    browser = await sharedBrowser();
    address = client.address;
  });

  afterEach(async ({ task }) => {
    for (const [index, page] of pages.splice(0).entries()) {
      const name = `${task.name.replace(/[^\w\u4e00-\u9fff]+/g, '-')}-${index + 1}.png`;
      if (task.result?.state === 'fail') await takePicture(page, join(ROOT, 'build/e2e', name));
      await page.context().close();
    }
    expect(faults.splice(0)).toEqual([]);
  });

  afterAll(async () => {
    for (const end of ends.reverse()) await end();
  });

  /** An empty page on a new phone, with the abilities of the oldest ones. The client's pages open by their path. */
  async function newPage() {
    const context = await browser.newContext({ ...PHONE, baseURL: address });
    await makeOld(context);
    const page = await context.newPage();
    page.on('pageerror', ({ stack }) => faults.push(stack ?? ''));
    pages.push(page);
    return page;
  }

  /** A new player opens the game. Its time passes only while he waits for something, as fast as the machine can. */
  async function player() {
    const page = await newPage();
    await page.context().addInitScript(stopTime, { later: TO_NOON });
    page.setDefaultTimeout(60_000);
    await page.goto(path);
    return Player.at(page);
  }

  return {
    server,
    newPage,
    player,
    /** A new player with a hero, on the square. */
    async join(name: string) {
      const newcomer = await player();
      await newcomer.enters();
      await newcomer.makesHero(name);
      await newcomer.reads('背包');
      const { id } = [...server.players.all()].find(({ user }) => user.na === name)!;
      return { player: newcomer, id, has: () => server.players.get(id)! };
    },
    /**
     * The only player of this server comes back some weeks later, after `change`, and is signed in for that day.
     */
    async later({ page }: Player, change: (player: Someone) => void) {
      await page.goto('about:blank');
      const [{ id }] = [...server.players.all()] as [Someone];
      server.change(id, (act) => {
        change(act.player);
        signToday(act);
      });
      await page.goBack();
      await Player.at(page);
    },
  };
}
