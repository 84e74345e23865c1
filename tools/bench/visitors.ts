import { openBrowser } from '../chromium';
import { serveClient } from '../serve';

const VISITORS = 10;
const SECONDS = 10;

/** Milliseconds of script for each frame of the home scene, with so many visitors in sight. */
async function measure(count: number) {
  const page = await browser.newPage({ viewport: { width: 540, height: 960 } });
  // Only for people does a look live on.
  await page.addInitScript(() => Object.defineProperty(navigator, 'webdriver', { value: false }));
  await page.goto(`${server.address}tools/look/index.html#${encodeURIComponent(`visitors ${count}`)}`);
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

/** What the visitors of the home scene cost a phone's processor. */
const [browser, server] = await Promise.all([openBrowser(), serveClient()]);
try {
  const [alone, visited] = [await measure(0), await measure(VISITORS)];
  console.log(
    `home scene: ${alone.toFixed(2)} ms of script a frame, ${visited.toFixed(2)} ms with ${VISITORS} visitors`,
  );
} finally {
  await Promise.all([browser.close(), server.close()]);
}
