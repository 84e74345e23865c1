import { cpSync, mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { tmpdir } from 'node:os';
import { extname, join } from 'node:path';
import type { Browser, Page } from 'playwright-core';
import { build } from 'vite';
import { afterAll, beforeAll, test } from 'vitest';
import { TestDisk } from '../src/host/test/TestDisk';
import { openBrowser } from '../tools/chromium';
import { publish } from '../tools/publish';
import { ROOT } from '../tools/root';
import { Player } from './Player';

const PAGE = 'e2e/update/index.html';
const TYPES: Record<string, string> = { '.html': 'text/html', '.js': 'text/javascript', '.css': 'text/css' };

const root = mkdtempSync(join(tmpdir(), 'native-'));
const dist = join(root, 'dist');
const disk = new TestDisk(`${root}/app/`, `${root}/package/`);

/** What the native app gives its page. */
const shell = () => `
  nativeShell = {
    os: 'android',
    callNative() {},
    disk: {
      folder: '${disk.folder}',
      searchPaths: ${JSON.stringify(disk.searchPaths)},
      setSearchPaths,
      read: async (path) => Uint8Array.from(await read(path)),
      write: (path, content) => write(path, [...content]),
      remove,
    },
  }`;

async function giveDisk(page: Page) {
  await page.exposeFunction('setSearchPaths', (folders: string[]) => disk.setSearchPaths(folders));
  await page.exposeFunction('read', async (path: string) => [...(await disk.read(path))]);
  await page.exposeFunction('write', (path: string, content: number[]) => disk.write(path, Uint8Array.from(content)));
  await page.exposeFunction('remove', (path: string) => disk.remove(path));
}

/** The app shows its page from its files; below "/app/" lies the update host. */
const server = createServer(({ url = '/' }, response) => {
  const path = url === '/' ? PAGE : url.slice(1).replace(/\?.*/, '');
  const file = path.startsWith('app/') ? join(root, 'published', path) : disk.fileOfPage(path);
  try {
    const content = readFileSync(file ?? '');
    response.writeHead(200, { 'Content-Type': TYPES[extname(path)] ?? 'application/octet-stream' });
    response.end(path === PAGE ? `<!doctype html><script>${shell()}</script>${content}` : content);
  } catch {
    response.writeHead(404).end();
  }
});

let browser: Browser;
let address: string;

beforeAll(async () => {
  await new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve));
  address = `http://127.0.0.1:${(server.address() as AddressInfo).port}`;
  Object.assign(process.env, {
    VITE_CHANNEL: 'apptest',
    VITE_ORIGIN_ADDRESS: `${address}/nobody/`,
    VITE_UPDATE_ADDRESS: address,
    VITE_UPDATE_PLAIN_HTTP: '1',
  });
  const rolldownOptions = { input: join(ROOT, PAGE) };
  await build({ root: ROOT, logLevel: 'error', build: { outDir: dist, minify: false, rolldownOptions } });
  browser = await openBrowser();
});

afterAll(async () => {
  await browser.close();
  server.close();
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

test('new texts and a new page reach a phone', async () => {
  release('1.0.0');
  cpSync(dist, join(root, 'package'), { recursive: true });
  change('res/data/zh.json', '开始游戏', '出发吧');
  change(PAGE, '<title>', '<title>New: ');
  release('1.1.0');

  const page = await browser.newPage({ viewport: { width: 540, height: 960 }, hasTouch: true });
  await giveDisk(page);
  await page.goto(address);
  const player = await Player.at(page);
  await player.taps('更新');
  await page.waitForFunction("document.title.startsWith('New: ') && window.eyes");
  await player.reads('出发吧');
});
