import type { Browser } from 'playwright-core';

/** How long a look is watched. */
const SECONDS = 10;

/** Milliseconds of script for each frame of a look that lives on for some seconds. */
export async function scriptTime(browser: Browser, address: string, look: string) {
  const page = await browser.newPage({ viewport: { width: 540, height: 960 } });
  // Only for people does a look live on.
  await page.addInitScript(() => Object.defineProperty(navigator, 'webdriver', { value: false }));
  await page.goto(`${address}tools/look/index.html#${encodeURIComponent(look)}`);
  await page.waitForFunction(() => window.look);
  await page.evaluate(() => window.look?.ready);
  const session = await page.context().newCDPSession(page);
  // The processor's time, however busy the machine is.
  await session.send('Performance.enable', { timeDomain: 'threadTicks' });
  const script = async () => {
    const { metrics } = await session.send('Performance.getMetrics');
    return metrics.find(({ name }) => name === 'ScriptDuration')?.value ?? 0;
  };
  const before = await script();
  const frames = await page.evaluate(async (milliseconds) => {
    let count = 0;
    for (const end = performance.now() + milliseconds; performance.now() < end; count++) {
      await new Promise(requestAnimationFrame);
    }
    return count;
  }, SECONDS * 1000);
  const cost = (1000 * ((await script()) - before)) / frames;
  await page.close();
  return cost;
}
