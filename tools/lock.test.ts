import { spawnSync } from 'node:child_process';
import { utimesSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { expect, test } from 'vitest';
import { lock } from './lock';
import { ROOT } from './root';

test('all who wait get their turn, one at a time', async () => {
  const free = await lock('trial');
  let inside = 0;
  const turns = [1, 2, 3].map(async () => {
    const leave = await lock('trial');
    expect(++inside).toBe(1);
    await new Promise(setImmediate);
    inside--;
    leave();
  });
  free();
  await Promise.all(turns);
});

test.each([
  ['has died', spawnSync(process.execPath, ['--version']).pid],
  ['had our number before us', process.pid],
])('a command that %s holds nobody up', async (_, pid) => {
  const left = join(ROOT, 'build/trial.lock');
  writeFileSync(left, String(pid));
  utimesSync(left, 0, 0);
  (await lock('trial'))();
});
