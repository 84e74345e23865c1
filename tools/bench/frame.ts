import type { CDPSession } from 'playwright-core';
import { openBrowser } from '../chromium';
import type { Bench } from '../scene/page';
import { serveClient } from '../serve';

declare const bench: Bench;

/** Measurements take turns in so many rounds, so that other work of the machine affects all alike. */
const ROUNDS = 30;
const TIMES = 30;

/** Seconds that the page has spent in a function, with all that it calls. */
async function timeIn(name: keyof Bench, session: CDPSession, work: () => Promise<unknown>) {
  await session.send('Profiler.start');
  await work();
  const { profile } = await session.send('Profiler.stop');
  const within = new Set<number>();
  // Parents stand before their children.
  for (const { id, callFrame, children = [] } of profile.nodes) {
    if (callFrame.functionName === name) within.add(id);
    if (within.has(id)) for (const child of children) within.add(child);
  }
  const { samples = [], timeDeltas = [] } = profile;
  return samples.reduce((sum, id, index) => sum + (within.has(id) ? (timeDeltas[index] ?? 0) : 0), 0) / 1e6;
}

const median = (values: number[]) => values.sort((a, b) => a - b)[Math.floor(values.length / 2)] ?? 0;

const [browser, client] = await Promise.all([openBrowser(), serveClient()]);
try {
  // Small, since only the script is measured, and the same processor also draws.
  const page = await browser.newPage({ viewport: { width: 90, height: 160 } });
  page.on('pageerror', (error) => console.error(error.message));
  await page.goto(`${client.address}tools/scene/`);
  await page.waitForFunction('window.bench');
  const session = await page.context().newCDPSession(page);
  await session.send('Profiler.enable');
  await session.send('Profiler.setSamplingInterval', { interval: 50 });

  const run = (name: keyof Bench) =>
    page.evaluate(
      ([what, times]) => {
        for (let i = 0; i < times; i++) bench[what]();
      },
      [name, TIMES] as const,
    );

  /** Seconds that each takes, round by round. */
  const measure = async <K extends keyof Bench>(...names: K[]) => {
    const seconds = Object.fromEntries(names.map((name) => [name, [] as number[]])) as Record<K, number[]>;
    for (let round = 0; round < ROUNDS; round++) {
      // The order changes, since later measurements profit from a warm processor.
      for (const name of names.reverse()) {
        seconds[name].push((await timeIn(name, session, () => run(name))) / TIMES);
        await page.evaluate(() => bench.finish());
      }
    }
    return seconds;
  };

  const { frameWithEngine, frameWithRendererAlone } = await measure('frameWithEngine', 'frameWithRendererAlone');
  const ratio = median(frameWithEngine.map((time, round) => time / (frameWithRendererAlone[round] ?? time)));
  const script = (1000 * median(frameWithEngine)).toFixed(2);
  console.log(`frame of 300 nodes: ${ratio.toFixed(2)} times the renderer alone, aim 1.3 (${script} ms of script)`);
  const { hundredNodes } = await measure('hundredNodes');
  console.log(`nodes: ${Math.round(100 / median(hundredNodes))} made and destroyed per second`);
} finally {
  await Promise.all([browser.close(), client.close()]);
}
