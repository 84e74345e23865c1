import { linkSync, mkdirSync, readFileSync, renameSync, rmSync, writeFileSync } from 'node:fs';
import { type AddressInfo, connect, createServer } from 'node:net';
import { join } from 'node:path';
import { ROOT } from './root';

/** Milliseconds within which the owner of a lock has to answer. */
const BUSY = 10_000;

/**
 * Takes a lock, which only one command can have. As long as its owner runs, it answers at the port that the lock's file
 * names, so the lock of a killed command is free. Returns the function that gives the lock back, or what the owner
 * `says`.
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

/** Waits for a lock. It is free again when the result is called, or when the process ends. */
export async function lock(name: string) {
  for (;;) {
    const free = await take(name);
    if (typeof free === 'function') return free;
    await new Promise((resolve) => setTimeout(resolve, 100));
  }
}

/** Creates the lock's file in one atomic step, since others may try at the same time. */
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

/** The port in a lock's file; 0 when there is none. */
function portIn(path: string) {
  try {
    return Number(readFileSync(path, 'utf8'));
  } catch {
    return 0;
  }
}

/** What the owner of the lock says; null when nothing answers, or another program. */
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

/** Removes an abandoned lock, unless another command has replaced it in the meantime. */
function clear(path: string, own: number, left: number) {
  const taken = `${path}.${own}.old`;
  try {
    renameSync(path, taken);
    if (portIn(taken) !== left) linkSync(taken, path);
    rmSync(taken);
  } catch {}
}
