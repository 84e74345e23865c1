import { spawnSync } from 'node:child_process';
import { writeFileSync } from 'node:fs';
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

test('a command that has died holds nobody up', async () => {
  const { pid } = spawnSync(process.execPath, ['--version']);
  writeFileSync(join(ROOT, 'build/trial.lock'), String(pid));
  (await lock('trial'))();
});
