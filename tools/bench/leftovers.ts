import type { Page } from 'playwright-core';
import { copyBytes, inMemory } from '../../e2e/memory';
import { rounds } from '../../e2e/rounds';
import { GameServer } from '../../gameserver/GameServer';
import { openBrowser } from '../chromium';
import { newcomer } from '../newcomer';
import { serveClient } from '../serve';

const TIMES = { walk: ['100 roads', 100], fight: ['20 fights', 20], leave: ['10 logouts', 10] } as const;

async function look(page: Page) {
  const { nodes, textureBytes } = await inMemory(page);
  return { nodes, bytes: textureBytes + (await copyBytes(page)) };
}

/** Measures what closed screens leave in memory. */
// Without visitors, since they differ each time.
const server = new GameServer({ folder: null });
server.faults.set('rand_hero_info', { refuse: 1 });
const [browser, client] = await Promise.all([openBrowser(), serveClient(server)]);
try {
  const { page, player } = await newcomer(browser, server, client.address);
  for (const [name, [words, times]] of Object.entries(TIMES) as [keyof typeof TIMES, readonly [string, number]][]) {
    // After the second time everything has loaded that stays in memory.
    for (let i = 0; i < 2; i++) await rounds[name](player);
    const before = await look(page);
    for (let i = 0; i < times; i++) await rounds[name](player);
    const after = await look(page);
    console.log(
      `left behind by ${words}: ${after.nodes - before.nodes} nodes, ${((after.bytes - before.bytes) / 1e6).toFixed(1)} MB of pictures, aim 0`,
    );
  }
} finally {
  await Promise.all([browser.close(), client.close()]);
}
