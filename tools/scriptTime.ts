import type { Browser } from 'playwright-core';

/** The milliseconds of script for each frame of a look, as the mean of so many frames. */
export async function scriptTime(browser: Browser, address: string, look: string, count = 400) {
  const page = await browser.newPage({ viewport: { width: 540, height: 960 } });
  await page.goto(`${address}tools/look/index.html#${encodeURIComponent(look)}`);
  await page.waitForFunction(() => window.look);
  await page.evaluate(() => window.look?.ready);
  const session = await page.context().newCDPSession(page);
  // Measures processor time, which does not depend on how busy the machine is.
  await session.send('Performance.enable', { timeDomain: 'threadTicks' });
  const script = async () => {
    const { metrics } = await session.send('Performance.getMetrics');
    return metrics.find(({ name }) => name === 'ScriptDuration')?.value ?? 0;
  };
  const before = await script();
  // A fixed number of equal frames, since a busy machine would have fewer and longer ones.
  await page.evaluate(async (frames) => {
    for (let frame = 0; frame < frames; frame++) {
      await new Promise<void>((resolve) => {
        requestAnimationFrame(() => {
          window.look?.live(1);
          resolve();
        });
      });
    }
  }, count);
  const cost = (1000 * ((await script()) - before)) / count;
  await page.close();
  return cost;
}
