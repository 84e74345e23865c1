import { linkSync, mkdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { ROOT } from './root';

/** Several commands may run at once: one at a time gets past this, until it calls the result or ends. */
export async function lock(name: string) {
  const path = join(ROOT, `build/${name}.lock`);
  const own = `${path}.${process.pid}`;
  mkdirSync(join(ROOT, 'build'), { recursive: true });
  writeFileSync(own, String(process.pid));
  while (!take()) {
    const pid = holder();
    // Without a holder the lock is free: whoever has it by now must keep it.
    if (pid && !isRunning(pid)) rmSync(path, { force: true });
    else await new Promise((resolve) => setTimeout(resolve, 100));
  }
  rmSync(own);
  return () => rmSync(path, { force: true });

  function take() {
    try {
      linkSync(own, path);
      return true;
    } catch {
      return false;
    }
  }

  function holder() {
    try {
      return Number(readFileSync(path, 'utf8'));
    } catch {
      return 0;
    }
  }
}

function isRunning(pid: number) {
  try {
    return process.kill(pid, 0);
  } catch {
    return false;
  }
}
