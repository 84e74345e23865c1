import { cpSync, mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import type { IncomingMessage, ServerResponse } from 'node:http';
import { tmpdir } from 'node:os';
import { extname, join } from 'node:path';
import type { Page } from 'playwright-core';
import { build } from 'vite';
import { afterAll, beforeAll, expect, onTestFinished, test, vi } from 'vitest';
import { GameServer } from '../gameserver/GameServer';
import { listen } from '../gameserver/listen';
import { TestDisk } from '../src/host/test/TestDisk';
import { publish } from '../tools/publish';
import { ROOT } from '../tools/root';
import { drawNothing, PHONE, sharedBrowser } from './browser';
import { Player } from './Player';
import { signNewcomers } from './signNewcomers';
import { stopTime } from './time';

const PAGE = 'e2e/update/index.html';
const TYPES: Record<string, string> = { '.html': 'text/html', '.js': 'text/javascript', '.css': 'text/css' };

const root = mkdtempSync(join(tmpdir(), 'native-'));
const dist = join(root, 'dist');
const disk = new TestDisk(`${root}/app/`, `${root}/package/`);

/**
 * The native app's shell. Its player has an account; he refuses the first payment, makes the second, and leaves the
 * third open.
 */
const shell = () => `
  let asked = 0;
  /** Work of the app takes no time of the page. */
  const atOnce = (act) => (...values) => {
    const work = act(...values);
    window.holdTime?.(work);
    return work;
  };
  const answers = {
    channelId: () => zorvPlatform.chancelCallBack('apptest'),
    loginWithThird: (platform) => zorvPlatform.loginCallback(platform, 'ann', 'token', 'null', ''),
    async pay(record) {
      asked++;
      if (asked === 3) return;
      if (asked === 2) await atOnce(pay)(record);
      zorvPlatform.purchaseCallback(asked === 2);
    },
  };
  nativeShell = {
    os: 'android',
    callNative(_, method, value) {
      setTimeout(() => answers[method]?.(value));
      return method === 'pay';
    },
    disk: {
      folder: '${disk.folder}',
      searchPaths: ${JSON.stringify(disk.searchPaths)},
      setSearchPaths: atOnce(setSearchPaths),
      read: atOnce(async (path) => Uint8Array.from(await read(path))),
      write: atOnce((path, content) => write(path, [...content])),
      remove: atOnce(remove),
    },
  }`;

async function giveDisk(page: Page) {
  await page.exposeFunction('setSearchPaths', (folders: string[]) => disk.setSearchPaths(folders));
  await page.exposeFunction('read', async (path: string) => [...(await disk.read(path))]);
  await page.exposeFunction('write', (path: string, content: number[]) => disk.write(path, Uint8Array.from(content)));
  await page.exposeFunction('remove', (path: string) => disk.remove(path));
  await page.exposeFunction('pay', pay);
}

/** The platform takes the money, and tells the game server. */
async function pay(record: string) {
  const [order = ''] = JSON.parse(record).memo.split(':');
  await fetch(`${address}/test/pay?order=${encodeURIComponent(order)}`, { method: 'POST' });
}

/** Serves the app's page from its files, and the update host below "/app/". All else is for the game server. */
function sendFile({ method, url = '/' }: IncomingMessage, response: ServerResponse) {
  if (method !== 'GET') return false;
  const path = url === '/' ? PAGE : url.slice(1).replace(/\?.*/, '');
  const file = path.startsWith('app/') ? join(root, 'published', path) : disk.fileOfPage(path);
  try {
    const content = readFileSync(file ?? '');
    response.writeHead(200, { 'Content-Type': TYPES[extname(path)] ?? 'application/octet-stream' });
    response.end(path === PAGE ? `<!doctype html><script>${shell()}</script>${content}` : content);
  } catch {
    response.writeHead(404).end();
  }
  return true;
}

const game = new GameServer({ folder: null, leavesOut: 'empty' });
signNewcomers(game);
let line: Awaited<ReturnType<typeof listen>>;
let address: string;

beforeAll(async () => {
  line = await listen(game, 0, sendFile);
  address = `http://127.0.0.1:${line.port}`;
  const settings = {
    VITE_CHANNEL: 'apptest',
    VITE_ORIGIN_ADDRESS: `${address}/`,
    VITE_UPDATE_ADDRESS: address,
    VITE_UPDATE_PLAIN_HTTP: '1',
  };
  for (const [name, value] of Object.entries(settings)) vi.stubEnv(name, value);
  const rolldownOptions = { input: join(ROOT, PAGE) };
  await build({ root: ROOT, logLevel: 'error', build: { outDir: dist, minify: false, rolldownOptions } });
  vi.unstubAllEnvs();
});

afterAll(() => {
  line.close();
  rmSync(root, { recursive: true });
});

function release(version: string) {
  const folder = 'app/android/test/apptest';
  publish({ from: dist, out: join(root, 'published', folder), address: `${address}/${folder}`, version });
}

function change(path: string, from: string, to: string) {
  const file = join(dist, path);
  writeFileSync(file, readFileSync(file, 'utf8').replace(from, to));
}

async function opensApp(prepare: () => void) {
  const page = await (await sharedBrowser()).newPage(PHONE);
  onTestFinished(() => page.close());
  await page.addInitScript(prepare);
  await giveDisk(page);
  await page.goto(address);
  return Player.at(page);
}

test('an update brings new texts and a new page to the phone', async () => {
  release('1.0.0');
  cpSync(dist, join(root, 'package'), { recursive: true });
  change('res/data/zh.json', '开始游戏', '出发吧');
  change(PAGE, '<title>', '<title>New: ');
  release('1.1.0');

  const player = await opensApp(drawNothing);
  await player.taps('更新');
  await player.page.waitForFunction("document.title.startsWith('New: ') && window.eyes");
  await player.taps('NoticeView.back.root.quit');
  await player.reads('出发吧');
});

test('a player logs in with his platform account; payments are refused, bring gems, or are left open', async () => {
  disk.searchPaths = [];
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
