import { readFileSync } from 'node:fs';
import type { IncomingMessage, ServerResponse } from 'node:http';
import { join } from 'node:path';
import { text } from 'node:stream/consumers';
import { runInNewContext } from 'node:vm';
import type { Browser, Page } from 'playwright-core';
import { afterAll, beforeAll, inject } from 'vitest';
import { GameServer } from '../gameserver/GameServer';
import { listen } from '../gameserver/listen';
import type { HttpReply, HttpRequest } from '../src/host/host';
import { openBrowser } from '../tools/chromium';
import { RESOURCES, send } from '../tools/files';
import { type MiniGameName, PACKAGES, packMiniGame } from '../tools/packages';
import { ROOT } from '../tools/root';
import { Player } from './Player';
import { stopTime } from './time';

/** What these hosts give their scripts beside the language itself. */
const GIVEN = /^(console|(set|clear)(Timeout|Interval)|(request|cancel)AnimationFrame)$/;

/** All that a page has and a mini-game has not. */
async function pageOnly(page: Page) {
  const language: string[] = runInNewContext('Object.getOwnPropertyNames(globalThis)');
  const names = await page.evaluate(() => {
    const all = new Set<string>();
    for (let at = window; at !== Object.prototype; at = Object.getPrototypeOf(at))
      for (const name of Object.getOwnPropertyNames(at)) all.add(name);
    return [...all];
  });
  return names.filter((name) => /^[a-zA-Z]\w*$/.test(name) && !language.includes(name) && !GIVEN.test(name));
}

interface Platform {
  settings(address: string): Record<string, string>;
  answer(request: HttpRequest): HttpReply | null;
}

/**
 * The built package of a mini-game on a phone with its host, and the far ends: the game server, the resources, and the
 * platform's hosts at "platform/". Only the package's own files lie on the phone.
 */
export function useMiniGame(name: MiniGameName, platform: Platform) {
  const server = new GameServer({ folder: null });
  const client = inject('client');
  const out = join(ROOT, 'build/played', name);
  const { entry } = PACKAGES[name];
  let browser: Browser;
  let address = '';
  let hidden: string[] = [];
  let close = () => {};

  /** A script of the package sees nothing of the page around it. */
  const script = () =>
    `run(({ wx, qg, GameGlobal, globalThis }) => (function (${hidden}) {
      ${readFileSync(join(out, entry), 'utf8')}
    })())`;

  function answer(request: IncomingMessage, response: ServerResponse) {
    const path = (request.url ?? '').slice(1).replace(/\?.*/, '').replace(/\/$/, '/index.html');
    const [, place, rest = ''] = /^(package|far|platform)\/(.*)/.exec(path) ?? [];
    const page = client.get(path);
    if (page !== undefined) send(request, response, page);
    else if (place === 'platform') askPlatform(request, response);
    else if (rest === entry) send(request, response, script());
    else if (place) {
      try {
        send(request, response, readFileSync(join(place === 'far' ? RESOURCES : out, rest)));
      } catch {
        response.writeHead(404).end();
      }
    }
    return page !== undefined || !!place;
  }

  async function askPlatform(request: IncomingMessage, response: ServerResponse) {
    const asked: HttpRequest = {
      method: request.method === 'GET' ? 'GET' : 'POST',
      address: `${address}${request.url}`,
      body: await text(request),
      timeout: 0,
    };
    const reply = platform.answer(asked);
    // Without an answer the client is left waiting.
    if (reply) response.writeHead(reply.status, { 'content-type': 'application/json' }).end(reply.text);
  }

  beforeAll(async () => {
    const line = await listen(server, 0, answer);
    address = `http://127.0.0.1:${line.port}`;
    close = line.close;
    const env = {
      VITE_ORIGIN_ADDRESS: `${address}/`,
      VITE_PLATFORM_SETTINGS: JSON.stringify(platform.settings(`${address}/platform/`)),
    };
    const resources = `${address}/far/`;
    await packMiniGame(name, { out, resources, env, minify: false, input: 'e2e/game/page.ts' });
    browser = await openBrowser();
    const empty = await browser.newPage();
    hidden = await pageOnly(empty);
  });
  afterAll(async () => {
    await browser.close();
    close();
  });

  return {
    server,
    /** Someone opens the game. */
    async player() {
      const page = await browser.newPage({ viewport: { width: 540, height: 960 }, hasTouch: true });
      page.on('console', (message) => message.type() === 'error' && console.log(message.text()));
      page.on('pageerror', (error) => console.log(error.stack));
      await page.addInitScript(stopTime);
      await page.goto(`${address}/e2e/minigame/#${name}`);
      return Player.at(page);
    },
  };
}
