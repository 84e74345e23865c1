import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { Page } from 'playwright-core';
import { afterAll, beforeAll, expect, inject, test, vi } from 'vitest';
import { ROOT } from '../tools/root';
import { serve } from '../tools/serve';
import { PHONE, sharedBrowser } from './browser';
import type { TestedHost } from './host/page';
import { forget } from './oldPhone';

// What browsers of phones do to a page, and what they lack.

declare const host: TestedHost;

let client: Awaited<ReturnType<typeof serve>>;
beforeAll(async () => {
  client = await serve(inject('client'));
});
afterAll(() => client.close());

/** The page of the host alone, on a phone that `prepare` makes worse. */
async function open(prepare?: (page: Page) => unknown) {
  const page = await (await sharedBrowser()).newPage(PHONE);
  await prepare?.(page);
  await page.goto(`${client.address}e2e/host/`);
  await page.waitForFunction('window.host');
  return page;
}

/** Begins to type low on the screen; `typed` tells of the end. */
const typeBelow = (page: Page) =>
  page.evaluate(() => {
    host.editText({
      text: '',
      placeholder: '',
      maxLength: 9,
      password: false,
      box: { x: 20, y: 880, width: 300, height: 50 },
      fontSize: 24,
      onChange() {},
      onEnd: (text) => Object.assign(window, { typed: text }),
    });
  });
/** How large the game is, and how far it has moved up. */
const placeOfGame = (page: Page) =>
  page.evaluate(() => {
    const { width, height } = host.screen.size();
    return [width, height, Math.round(document.querySelector('canvas')!.getBoundingClientRect().top)];
  });

test('a keyboard that makes the page smaller moves the game up until the text box shows, and leaves its size', async () => {
  const page = await open();
  await typeBelow(page);
  await page.setViewportSize({ width: 540, height: 500 });
  await vi.waitFor(async () => expect(await placeOfGame(page)).toEqual([540, 960, -442]));
  await page.keyboard.insertText('你好');
  await page.touchscreen.tap(270, 100);
  expect(await page.evaluate('typed')).toBe('你好');
  await page.setViewportSize({ width: 540, height: 960 });
  await vi.waitFor(async () => expect(await placeOfGame(page)).toEqual([540, 960, 0]));
  await page.close();
});

test('a player who turns his phone while he types sees the game in its new size', async () => {
  const page = await open();
  await page.evaluate(() => host.screen.onResize(() => Object.assign(window, { seen: host.screen.size().width })));
  await typeBelow(page);
  await page.keyboard.insertText('你好');
  await page.setViewportSize({ width: 960, height: 540 });
  await page.waitForFunction('seen === 405');
  expect(await page.evaluate('typed')).toBe('你好');
  await page.close();
});

test('an iPhone of 2020 shows pictures and plays sounds', async () => {
  const page = await open(async (phone) => {
    await phone.addInitScript(() => {
      const { AudioContext: webkitAudioContext, OfflineAudioContext: webkitOfflineAudioContext } = window;
      Object.assign(window, { webkitAudioContext, webkitOfflineAudioContext });
    });
    await phone.addInitScript(forget, { window: 'createImageBitmap AudioContext OfflineAudioContext' });
  });
  const seen = await page.evaluate(async () => {
    const sound = await host.resources.sound('sound/100.mp3');
    await new Promise<void>((onEnd) => {
      sound.play({ loop: false, volume: 0, onEnd });
    });
    const { width } = await host.resources.picture('texture/ui.png');
    return width;
  });
  expect(seen).toBeGreaterThan(0);
  await page.close();
});

test('a tap counts whose finger has left already', async () => {
  const page = await open();
  const heard = await page.evaluate(() => {
    const types: string[] = [];
    host.screen.onTouch((type) => types.push(type));
    for (const type of ['pointerdown', 'pointerup'])
      host.screen.canvas.dispatchEvent(new PointerEvent(type, { pointerId: 9 }));
    return types;
  });
  expect(heard).toEqual(['start', 'end']);
  await page.close();
});

test('a page that shows nothing is loaded anew once, when there is a line', async () => {
  const page = await open();
  let loads = 0;
  page.on('framenavigated', () => loads++);
  const renew = async () => {
    await page.evaluate(() => void host.renew?.(false));
    await page.waitForTimeout(300);
    await page.waitForFunction('window.host');
  };
  await page.context().setOffline(true);
  await renew();
  expect(loads).toBe(0);
  await page.context().setOffline(false);
  await renew();
  expect(loads).toBe(1);
  await renew();
  expect(loads).toBe(1);
  await page.close();
});

test('a page that does not get its graphics back is loaded anew', async () => {
  const page = await open((phone) =>
    phone.addInitScript(() => {
      const { setInterval } = window;
      Object.assign(window, { setInterval: (tick: () => void, time: number) => setInterval(tick, time / 50) });
    }),
  );
  const loaded = page.waitForEvent('framenavigated');
  await page.evaluate(() => host.screen.canvas.getContext('webgl2')!.getExtension('WEBGL_lose_context')!.loseContext());
  await loaded;
  await page.close();
});

test('the game starts under the policy that the README gives for its page', async () => {
  const [, policy] = /Content-Security-Policy "(.*)"/.exec(readFileSync(join(ROOT, 'README.md'), 'utf8')) ?? [];
  const page = await (await sharedBrowser()).newPage(PHONE);
  const refused: string[] = [];
  page.on('console', (message) => message.text().includes('Content Security Policy') && refused.push(message.text()));
  await page.route(client.address, async (route) => {
    const response = await route.fetch();
    await route.fulfill({ response, headers: { ...response.headers(), 'content-security-policy': policy! } });
  });
  await page.goto(client.address);
  await page.locator('#loading').waitFor({ state: 'detached' });
  expect(refused).toEqual([]);
  await page.close();
});
