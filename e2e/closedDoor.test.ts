import type { Page } from 'playwright-core';
import { afterAll, beforeAll, expect, inject, test } from 'vitest';
import { serve } from '../tools/serve';
import { PHONE, sharedBrowser } from './browser';

let client: Awaited<ReturnType<typeof serve>>;
beforeAll(async () => {
  client = await serve(inject('client'));
});
afterAll(() => client.close());

const causes: Record<string, (page: Page) => Promise<unknown>> = {
  'a browser that cannot draw': (page) =>
    page.addInitScript(() => {
      const { prototype } = HTMLCanvasElement;
      const open = prototype.getContext as (kind: string) => unknown;
      const getContext = function (this: HTMLCanvasElement, kind: string) {
        return kind.startsWith('webgl') ? null : open.call(this, kind);
      };
      Object.assign(prototype, { getContext });
    }),
  'a script that cannot be read': (page) =>
    page.route('**/game-*.js', (route) => route.fulfill({ contentType: 'text/javascript', body: 'let it ?!= 0' })),
  'a script that does not come': (page) => page.route('**/engine-*.js', (route) => route.abort()),
};

test.each(Object.keys(causes))('%s: the page says what to do, and can be started anew', async (cause) => {
  const page = await (await sharedBrowser()).newPage({ ...PHONE, viewport: { width: 360, height: 640 } });
  await causes[cause]!(page);
  await page.goto(client.address);
  await page.getByText('换一个浏览器').waitFor();
  expect(await page.getByText('正在前往').isVisible()).toBe(false);
  await Promise.all([page.waitForEvent('framenavigated'), page.getByRole('button').click()]);
  await page.close();
});
