import { linkSync, mkdirSync, readFileSync, renameSync, rmSync, statSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { threadId } from 'node:worker_threads';
import { ROOT } from './root';

/** Several commands may run at once: one at a time gets past this, until it calls the result or ends. */
export async function lock(name: string) {
  const path = join(ROOT, `build/${name}.lock`);
  const own = `${path}.${process.pid}-${threadId}`;
  mkdirSync(join(ROOT, 'build'), { recursive: true });
  while (!take()) {
    const pid = holder(path);
    if (pid && isLeft(path, pid)) clear(pid);
    else await new Promise((resolve) => setTimeout(resolve, 100));
  }
  return () => rmSync(path, { force: true });

  /** All in one go: others of this thread may wait too. */
  function take() {
    writeFileSync(own, String(process.pid));
    try {
      linkSync(own, path);
      return true;
    } catch (error) {
      if ((error as NodeJS.ErrnoException).code === 'EEXIST') return false;
      throw error;
    } finally {
      rmSync(own);
    }
  }

  /** Takes away the lock of a process that is no more; another one may have done so and locked in the meantime. */
  function clear(pid: number) {
    const taken = `${own}.old`;
    try {
      renameSync(path, taken);
      if (holder(taken) !== pid) linkSync(taken, path);
      rmSync(taken);
    } catch {}
  }
}

/** The process that has the lock; 0 when nobody has it any more. */
function holder(path: string) {
  try {
    return Number(readFileSync(path, 'utf8'));
  } catch {
    return 0;
  }
}

/** Whoever had the lock has ended without giving it back. */
function isLeft(path: string, pid: number) {
  // In a container the next start often has the same number.
  if (pid === process.pid) return modified(path) < Date.now() - 1000 * process.uptime();
  try {
    process.kill(pid, 0);
    return false;
  } catch {
    return true;
  }
}

const modified = (path: string) => statSync(path, { throwIfNoEntry: false })?.mtimeMs ?? Number.POSITIVE_INFINITY;
