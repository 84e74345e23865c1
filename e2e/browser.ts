import type { Browser } from 'playwright-core';
import { openBrowser } from '../tools/chromium';

let shared: Promise<Browser> | undefined;

/** The browser of all test files in this process, which ends with it. Each test opens pages of its own, and closes them. */
export function sharedBrowser() {
  shared ??= start();
  return shared;
}

async function start() {
  // At the end the process has no time for more than its exit, which takes the browser and its files along.
  process.once('SIGTERM', () => process.exit());
  // Many run at once: helpers for each of them, and a second picture of each page, would take time from the others.
  const browser = await openBrowser('--disable-gpu-compositing', '--js-flags=--single-threaded');
  browser.once('disconnected', () => {
    shared = undefined;
  });
  return browser;
}

/** A phone to open pages on. It takes files as they are: to compress them would take longer than to send them. */
export const PHONE = {
  viewport: { width: 540, height: 960 },
  hasTouch: true,
  extraHTTPHeaders: { 'accept-encoding': 'identity' },
};

/** The same with every second pixel, for tests that draw in real time. */
export const COARSE = { ...PHONE, deviceScaleFactor: 0.5 };

/** Runs in a page before its scripts, for tests in real time that look at no picture: to draw would take the most time. */
export function drawNothing() {
  Object.assign(WebGL2RenderingContext.prototype, { drawElements() {}, clear() {} });
}
