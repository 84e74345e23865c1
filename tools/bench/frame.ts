import { openBrowser } from '../chromium';
import type { Bench } from '../scene/page';
import { serveClient } from '../serve';

declare const bench: Bench;

/** They take turns, so that whatever else the machine does falls on all. */
const ROUNDS = 8;
const TIMES = 60;

const [browser, client] = await Promise.all([openBrowser(), serveClient()]);
try {
  const page = await browser.newPage({ viewport: { width: 360, height: 640 } });
  page.on('pageerror', (error) => console.error(error.message));
  await page.goto(`${client.address}tools/scene/`);
  await page.waitForFunction('window.bench');

  const session = await page.context().newCDPSession(page);
  // The processor's time, however busy the machine is.
  await session.send('Performance.enable', { timeDomain: 'threadTicks' });
  const processorTime = async () => {
    const { metrics } = await session.send('Performance.getMetrics');
    return metrics.find(({ name }) => name === 'ThreadTime')?.value ?? 0;
  };

  /** Seconds that each takes, once warmed up. */
  const measure = async <K extends keyof Bench>(...names: K[]) => {
    const seconds = Object.fromEntries(names.map((name) => [name, 0])) as Record<K, number>;
    for (let round = 0; round <= ROUNDS; round++) {
      for (const name of names) {
        const before = await processorTime();
        await page.evaluate(
          ([what, times]) => {
            for (let i = 0; i < times; i++) bench[what]();
          },
          [name as keyof Bench, TIMES] as const,
        );
        if (round) seconds[name] += ((await processorTime()) - before) / (ROUNDS * TIMES);
        await page.evaluate(() => bench.finish());
      }
    }
    return seconds;
  };

  const { frameWithEngine, frameWithRendererAlone } = await measure('frameWithEngine', 'frameWithRendererAlone');
  const ratio = (frameWithEngine / frameWithRendererAlone).toFixed(2);
  const script = (1000 * frameWithEngine).toFixed(2);
  console.log(`frame of 300 nodes: ${ratio} times the renderer alone, aim 1.3 (${script} ms of script)`);
  const { hundredNodes } = await measure('hundredNodes');
  console.log(`nodes: ${Math.round(100 / hundredNodes)} made and destroyed per second`);
} finally {
  await Promise.all([browser.close(), client.close()]);
}
