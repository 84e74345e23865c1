import { gzipSync } from 'node:zlib';
import type { Browser } from 'playwright-core';
import { openBrowser } from '../chromium';
import { serveClient } from '../serve';

const TIMES = 5;

const [browser, client] = await Promise.all([openBrowser(), serveClient(true)]);
try {
  const visits: Awaited<ReturnType<typeof visit>>[] = [];
  for (let i = 0; i < TIMES; i++) visits.push(await visit(browser, client.address));
  const code = (visits[0]?.code ?? 0) / 1000;
  const seconds = Math.min(...visits.map(({ time }) => time)) / 1000;
  console.log(`code before the first screen: ${code.toFixed(0)} kB compressed, aim 350`);
  console.log(`first screen: ${seconds.toFixed(2)} s after opening the page`);
} finally {
  await Promise.all([browser.close(), client.close()]);
}

/** Opens the game as someone new, until the first screen has taken the place of the loading sign. */
async function visit(browser: Browser, address: string) {
  const context = await browser.newContext({ viewport: { width: 360, height: 640 } });
  const page = await context.newPage();
  const scripts: Promise<Buffer>[] = [];
  page.on('response', (response) => {
    if (response.request().resourceType() === 'script') scripts.push(response.body());
  });
  await page.goto(address);
  const shown = await page.waitForFunction(() => !document.getElementById('loading') && performance.now());
  const time = (await shown.jsonValue()) as number;
  const code = (await Promise.all(scripts)).reduce((sum, body) => sum + gzipSync(body).length, 0);
  await context.close();
  return { time, code };
}
