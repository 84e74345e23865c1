import { mkdirSync } from 'node:fs';
import { join, relative } from 'node:path';
import { parseArgs } from 'node:util';
import type { Browser, Page } from 'playwright-core';
import { openBrowser } from '../chromium';
import { buildResources } from '../resources/build';
import { ROOT } from '../root';
import { serveClient } from '../serve';
import { makeSheets } from './sheets';
import { BEST, makeStrip } from './strip';

const FOLDER = join(ROOT, 'build/look');
const HEIGHT = 960;
/** Pages that are open at the same time when all looks are taken. */
const AT_ONCE = 4;
/** The number of pictures in a film. */
const PICTURES = 18;

const { values: options, positionals: wanted } = parseArgs({
  allowPositionals: true,
  options: {
    size: { type: 'string', default: '9:16' },
    data: { type: 'string', default: '' },
    film: { type: 'string' },
    /** Shows the buttons that mini-game hosts put over the game. */
    menu: { type: 'boolean' },
    /** Makes the strip of screens at the top of README.md anew. */
    readme: { type: 'boolean' },
  },
});

declare global {
  interface Window {
    look?: { names: string[]; ready: Promise<void>; live(milliseconds: number): void };
  }
}

/** Opens the page with a look; without a name it opens none. */
async function open(browser: Browser, address: string, name: string) {
  const [width = 9, height = 16] = options.size.split(':').map(Number);
  const page = await browser.newPage({
    viewport: { width: Math.round((HEIGHT * width) / height), height: HEIGHT },
    deviceScaleFactor: 1.5,
  });
  const said = new Set<string>();
  const complain = (text: string) => {
    const [line = ''] = text.split('\n');
    // The game's own error names the missing file.
    if (!said.has(line) && !line.startsWith('Failed to load resource')) console.error(`${name}: ${line}`);
    said.add(line);
  };
  page.on('console', (message) => ['error', 'warning'].includes(message.type()) && complain(message.text()));
  page.on('pageerror', (error) => complain(error.message));
  const hash = encodeURIComponent(options.data ? `${name} ${options.data}` : name);
  await page.goto(`${address}tools/look/${options.menu ? '?menu' : ''}#${hash}`);
  await page.waitForFunction(() => window.look);
  await page.evaluate(() => window.look?.ready);
  return page;
}

/** Takes pictures of a look, so many milliseconds apart. */
async function film(page: Page, name: string, apart: number) {
  const folder = join(FOLDER, `film-${name}`);
  mkdirSync(folder, { recursive: true });
  const times = Array.from({ length: PICTURES }, (_, index) => String(index * apart));
  for (const time of times) {
    await page.screenshot({ path: join(folder, `${time}.png`) });
    await page.evaluate((milliseconds) => window.look?.live(milliseconds), apart);
  }
  return makeSheets(folder, times);
}

/** Saves the picture of a look, and says so. */
async function take(browser: Browser, address: string, name: string) {
  const path = join(FOLDER, `${name}.png`);
  try {
    const page = await open(browser, address, name);
    await page.screenshot({ path });
    if (options.film)
      for (const sheet of await film(page, name, Number(options.film))) console.log(relative(ROOT, sheet));
    else console.log(relative(ROOT, path));
    await page.close();
  } catch (error) {
    console.error(`${name}: ${error instanceof Error ? error.message.split('\n')[0] : error}`);
    process.exitCode = 1;
  }
}

mkdirSync(FOLDER, { recursive: true });
// The build of the client needs the built resources.
await buildResources();
const [browser, server] = await Promise.all([openBrowser(), serveClient()]);
try {
  if (options.readme) {
    for (const name of BEST) await take(browser, server.address, name);
    console.log(relative(ROOT, await makeStrip(FOLDER)));
  } else if (wanted.length) {
    for (const name of wanted) await take(browser, server.address, name);
  } else {
    const list = await open(browser, server.address, '');
    const names = await list.evaluate(() => window.look?.names ?? []);
    await list.close();
    const left = [...names];
    const worker = async () => {
      for (let name = left.shift(); name; name = left.shift()) {
        await take(browser, server.address, name);
      }
    };
    await Promise.all(Array.from({ length: AT_ONCE }, worker));
    for (const sheet of await makeSheets(FOLDER, names)) console.log(relative(ROOT, sheet));
  }
} finally {
  await Promise.all([browser.close(), server.close()]);
}
