import type { CDPSession } from 'playwright-core';
import { openBrowser } from '../chromium';
import type { Bench } from '../scene/page';
import { serveClient } from '../serve';

declare const bench: Bench;

/** They take turns, so that whatever else the machine does falls on all. */
const ROUNDS = 30;
const TIMES = 30;

/** Seconds that the page's script has spent in a function, and in all that this has called. */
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
  // Small, because only the script counts and the picture is drawn by the same processor.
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
      // Whoever comes second finds the processor warm.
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
