import type { CDPSession, Page } from 'playwright-core';
import sharp from 'sharp';
import { afterAll, afterEach, beforeAll, expect, inject, test } from 'vitest';
import { serve } from '../tools/serve';
import { COARSE, sharedBrowser } from './browser';

interface Point {
  x: number;
  y: number;
}
declare const demo: { placeOf(path: string): Point; textOf(path: string): string };

const ends: (() => unknown)[] = [];
afterAll(async () => {
  for (const end of ends.reverse()) await end();
});

let page: Page;
let fingers: CDPSession;
const faults: string[] = [];
beforeAll(async () => {
  const client = await serve(inject('client'));
  ends.push(client.close);
  const context = await (await sharedBrowser()).newContext(COARSE);
  ends.push(() => context.close());
  page = await context.newPage();
  fingers = await context.newCDPSession(page);
  page.on('pageerror', ({ message }) => faults.push(message));
  page.on('console', (message) => message.type() === 'error' && faults.push(message.text()));
  // The renderer calls this function with itself.
  await page.addInitScript('__PIXI_RENDERER_INIT__ = (renderer) => Object.assign(window, { renderer })');
  await page.goto(`${client.address}e2e/demo/`);
  await page.waitForFunction('window.demo');
});

const placeOf = (path: string) => page.evaluate((name) => demo.placeOf(name), path);
const reads = (path: string, text: string) =>
  expect.poll(() => page.evaluate((name) => demo.textOf(name), path), { timeout: 10_000 }).toBe(text);

async function touch(...way: Point[]) {
  const tell = (type: 'touchStart' | 'touchMove' | 'touchEnd', touchPoints: Point[]) =>
    fingers.send('Input.dispatchTouchEvent', { type, touchPoints });
  await tell('touchStart', way.slice(0, 1));
  for (const point of way.slice(1)) await tell('touchMove', [point]);
  await tell('touchEnd', []);
}

/** Waits until a node stands still for some frames, since the time that a list glides depends on the finger's speed. */
async function atRest(path: string) {
  const moves = () =>
    page.evaluate(async (name) => {
      const before = demo.placeOf(name).y;
      for (let frame = 0; frame < 5; frame++) await new Promise(requestAnimationFrame);
      return demo.placeOf(name).y !== before;
    }, path);
  await expect.poll(moves, { timeout: 10_000 }).toBe(false);
}

const tap = async (path: string) => touch(await placeOf(path));

afterEach(() => expect(faults).toEqual([]));

test('every widget can be used by touch', async () => {
  await tap('panel.list.content.row2.take');
  await reads('panel.hello', '领取了第 2 行');

  await tap('panel.toggle');
  await reads('panel.state', '安静');

  const slider = await placeOf('panel.slider');
  await touch({ x: slider.x - 40, y: slider.y }, slider, { x: slider.x + 50, y: slider.y + 80 });
  await reads('panel.bar.text', '75%');

  await tap('panel.edit.box');
  await page.locator('input').fill('小满');
  await page.locator('input').press('Enter');
  await reads('panel.hello', '你好，小满！');
});

test('a list follows the finger, and its cells can be tapped at their new places', async () => {
  const { x, y } = await placeOf('panel.list.content.row5');
  const way = Array.from({ length: 12 }, (_, step) => ({ x, y: y - step * 20 }));
  await touch(...way);
  await expect.poll(async () => (await placeOf('panel.list.content.row5')).y).toBeLessThan(y - 150);
  await atRest('panel.list.content.row1');
  await tap('panel.list.content.row9.take');
  await reads('panel.hello', '领取了第 9 行');
});

test.each(['panel.clip', 'panel.figure'])('%s is alive', async (path) => {
  const { x, y } = await placeOf(path);
  const look = () => page.screenshot({ clip: { x: x - 80, y: y - 40, width: 160, height: 80 } });
  const first = await look();
  await expect.poll(async () => first.equals(await look())).toBe(false);
});

test('pictures come back after the phone has lost its graphics memory', async () => {
  const { x, y } = await placeOf('panel.slider');
  /** The mean of each colour. Single pixels differ, since the pictures come back with more of them. */
  const colours = async () => {
    const picture = await page.screenshot({ clip: { x: x - 100, y: y - 20, width: 200, height: 40 } });
    return (await sharp(picture).stats()).channels.map(({ mean }) => mean);
  };
  const before = await colours();
  await page.evaluate('renderer.context.forceContextLoss()');
  // By then the old pictures are gone from the page.
  await page.waitForTimeout(1000);
  const differs = async () => {
    const now = await colours();
    return Math.max(...now.map((mean, channel) => Math.abs(mean - before[channel]!)));
  };
  await expect.poll(differs, { timeout: 20_000 }).toBeLessThan(2);
});
