import { linkSync, mkdirSync, readFileSync, renameSync, rmSync, writeFileSync } from 'node:fs';
import { type AddressInfo, connect, createServer } from 'node:net';
import { join } from 'node:path';
import { ROOT } from './root';

/** Whoever has a lock may be at work for so many milliseconds before it answers. */
const BUSY = 10_000;

/**
 * One command at a time has a lock, until it gives it back or ends: as long as it lives, it answers at the port that the
 * lock's file names. So one that was killed holds nobody up, whichever process has its number by now. Gives how to give
 * the lock back, or what the one who has it `says`.
 */
export async function take(name: string, says = () => ''): Promise<(() => void) | string> {
  const path = join(ROOT, `build/${name}.lock`);
  mkdirSync(join(ROOT, 'build'), { recursive: true });
  const line = createServer((caller) => caller.on('error', () => {}).end(`${path}\n${says()}`));
  await new Promise<void>((resolve, reject) => {
    line.once('error', reject).listen(0, '127.0.0.1', resolve);
  });
  line.unref();
  const own = (line.address() as AddressInfo).port;
  while (!enter(path, own)) {
    const holder = portIn(path);
    const said = holder === own ? null : await ask(holder, path);
    if (said === null) clear(path, own, holder);
    else {
      line.close();
      return said;
    }
  }
  return () => {
    rmSync(path, { force: true });
    line.close();
  };
}

/** Several commands may run at once: one at a time gets past this, until it calls the result or ends. */
export async function lock(name: string) {
  for (;;) {
    const free = await take(name);
    if (typeof free === 'function') return free;
    await new Promise((resolve) => setTimeout(resolve, 100));
  }
}

/** All in one go: others may try at the same time. */
function enter(path: string, own: number) {
  const draft = `${path}.${own}`;
  writeFileSync(draft, String(own));
  try {
    linkSync(draft, path);
    return true;
  } catch (error) {
    if ((error as NodeJS.ErrnoException).code === 'EEXIST') return false;
    throw error;
  } finally {
    rmSync(draft);
  }
}

/** 0 when nobody has the lock any more. */
function portIn(path: string) {
  try {
    return Number(readFileSync(path, 'utf8'));
  } catch {
    return 0;
  }
}

/** Null when nobody is there, or somebody who knows nothing of this lock. */
function ask(port: number, path: string) {
  return new Promise<string | null>((resolve) => {
    let said = '';
    const line = connect(port, '127.0.0.1', () => line.end()).setEncoding('utf8');
    line.setTimeout(BUSY, () => {
      resolve('');
      line.destroy();
    });
    line.on('data', (words) => {
      said += words;
    });
    line.on('error', () => resolve(null));
    line.on('close', () => resolve(said.startsWith(`${path}\n`) ? said.slice(path.length + 1) : null));
  });
}

/** Takes away a lock that somebody has left; another command may have done so, and locked in the meantime. */
function clear(path: string, own: number, left: number) {
  const taken = `${path}.${own}.old`;
  try {
    renameSync(path, taken);
    if (portIn(taken) !== left) linkSync(taken, path);
    rmSync(taken);
  } catch {}
}
