import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { writeFileSync } from 'node:fs';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { join } from 'node:path';
import { expect, test } from 'vitest';
import { lock, take } from './lock';
import { ROOT } from './root';

test('all waiting commands get the lock, one at a time', async () => {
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

test('a second command gets the words of the first, until that one is killed', async () => {
  const script = `import('./tools/lock.ts').then(({ take }) => take('trial', () => 'I have it')).then(() => {
    console.log('ready');
    setInterval(() => {}, 1000);
  })`;
  const first = spawn(process.execPath, ['--import', 'tsx', '-e', script], { cwd: ROOT });
  await once(first.stdout, 'data');
  expect(await take('trial')).toBe('I have it');
  first.kill('SIGKILL');
  await once(first, 'exit');
  (await lock('trial'))();
});

test('an abandoned lock is free although another program has its port', async () => {
  const stranger = createServer().listen(0, '127.0.0.1');
  await once(stranger, 'listening');
  writeFileSync(join(ROOT, 'build/trial.lock'), String((stranger.address() as AddressInfo).port));
  (await lock('trial'))();
  stranger.close();
});
