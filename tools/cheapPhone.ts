import type { CDPSession } from 'playwright-core';

/** How much slower a cheap phone's processor is than this machine's. */
const SLOWER = 4;
const LINES = {
  '4G': { megabits: 9, latency: 60 },
  'poor line': { megabits: 1.6, latency: 150 },
} as const;
export type LineName = keyof typeof LINES;

/** Makes a page as slow as on a cheap phone with such a connection. */
export async function makeCheap(session: CDPSession, line: LineName) {
  const { megabits, latency } = LINES[line];
  const throughput = (megabits * 1e6) / 8;
  const speed = { offline: false, latency, downloadThroughput: throughput, uploadThroughput: throughput };
  await session.send('Network.emulateNetworkConditions', speed);
  await session.send('Emulation.setCPUThrottlingRate', { rate: SLOWER });
}
