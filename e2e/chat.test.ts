import { afterAll, beforeAll, expect, test } from 'vitest';
import { GameServer } from '../gameserver/GameServer';
import { listen } from '../gameserver/listen';
import { openBrowser } from '../tools/chromium';
import { serveClient } from '../tools/serve';

const ends: (() => unknown)[] = [];
afterAll(async () => {
  for (const end of ends.reverse()) await end();
});

let join: (name: string) => Promise<import('playwright-core').Page>;
beforeAll(async () => {
  const server = new GameServer({ folder: null });
  const line = await listen(server, 0);
  ends.push(line.close);
  const client = await serveClient({ VITE_ORIGIN_ADDRESS: `http://127.0.0.1:${line.port}/` });
  ends.push(client.close);
  const browser = await openBrowser();
  ends.push(() => browser.close());
  join = async (name) => {
    const page = await (await browser.newContext()).newPage();
    await page.goto(`${client.address}e2e/chat/?${encodeURIComponent(name)}`);
    await page.locator('input:enabled').waitFor();
    // Only from some level on may one speak to all.
    for (const { id } of server.players.all()) server.change(id, ({ player }) => Object.assign(player.user, { ca: 5 }));
    return page;
  };
}, 120_000);

test('two players in two browsers read what one of them says to all', async () => {
  const pages = [await join('小满'), await join('青禾')];
  await pages[0]?.locator('input').fill('有人吗？');
  await pages[0]?.locator('input').press('Enter');
  for (const page of pages) await page.getByText('小满：有人吗？').waitFor();
  expect(await pages[1]?.locator('li').allTextContents()).toEqual(['小满：有人吗？']);
}, 120_000);
