import { type ChildProcess, fork } from 'node:child_process';
import { existsSync, readdirSync } from 'node:fs';
import { availableParallelism } from 'node:os';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { lock } from '../lock';
import { ROOT } from '../root';
import type { Step } from '../step';
import { describe } from './describe';
import { assemble, draftOf, folderOf, forgetAllBut, hasResult, keepDraft, keyOf } from './store';
import type { Job } from './worker';

interface Stale extends Omit<Job, 'out'> {
  key: string;
}

type Fail = (name: string, message: string) => void;

const WORKER = fileURLToPath(new URL('./worker.ts', import.meta.url));

/**
 * Builds what has changed of the resources, in worker processes. Given some `kinds` (folders below `resources/`), it
 * leaves the others at their last result where they have one. Returns how many steps have failed; the last good result
 * of such a step stays.
 */
export async function buildResources(kinds?: readonly string[]) {
  const started = Date.now();
  let failed = 0;
  const fail = (name: string, message: string) => {
    failed++;
    console.error(`resources: ${name}: ${message}`);
  };
  const { names, stale } = await findSteps(fail, kinds);
  if (!failed) forgetAllBut(names);
  const workers = Array.from({ length: Math.min(stale.length, availableParallelism()) }, () => work(stale, fail));
  const built = (await Promise.all(workers)).reduce((sum, count) => sum + count, 0);
  const free = await lock('resources');
  assemble(fail);
  free();
  if (built) {
    const seconds = ((Date.now() - started) / 1000).toFixed(1);
    console.log(`resources: built ${built} of ${names.length} steps in ${seconds} s`);
  }
  return failed;
}

async function findSteps(fail: Fail, kinds?: readonly string[]) {
  const names: string[] = [];
  const stale: Stale[] = [];
  for (const kind of readdirSync(join(ROOT, 'resources'))) {
    const module = `resources/${kind}/steps.ts`;
    const file = join(ROOT, module);
    if (!existsSync(file)) continue;
    try {
      const { steps } = (await import(file)) as { steps: Step[] };
      for (const { name, inputs } of steps) {
        if (names.includes(name)) throw new Error(`there is another step "${name}"`);
        names.push(name);
        if (kinds && !kinds.includes(kind) && hasResult(name)) continue;
        const key = keyOf([module, ...inputs]);
        if (!existsSync(folderOf(name, key))) stale.push({ file, name, key });
      }
    } catch (error) {
      fail(module, describe(error));
    }
  }
  return { names, stale };
}

/** One worker process: takes a step after the other until none is left, and tells how many it has built. */
async function work(stale: Stale[], fail: Fail): Promise<number> {
  const worker = fork(WORKER, { execArgv: ['--import', 'tsx'] });
  let built = 0;
  while (stale.length && worker.exitCode === null) {
    const { file, name, key } = stale.shift() as Stale;
    const free = await lock(`step-${name}`);
    // Another command may have built it in the meantime.
    if (!existsSync(folderOf(name, key))) {
      const message = await run(worker, { file, name, out: draftOf(name) });
      if (message) fail(name, message);
      else {
        keepDraft(name, key);
        built++;
      }
    }
    free();
  }
  if (worker.exitCode === null) worker.disconnect();
  else if (stale.length) return built + (await work(stale, fail));
  return built;
}

/** What went wrong, or nothing. */
function run(worker: ChildProcess, job: Job) {
  return new Promise<string>((resolve) => {
    const end = (message: string) => {
      worker.removeAllListeners();
      resolve(message);
    };
    worker.once('message', end);
    worker.once('exit', () => end('it has crashed'));
    worker.send(job);
  });
}
