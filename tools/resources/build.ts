import { type ChildProcess, fork } from 'node:child_process';
import { existsSync, readdirSync } from 'node:fs';
import { availableParallelism } from 'node:os';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { lock } from '../lock';
import { ROOT } from '../root';
import type { Step } from '../step';
import { describe } from './describe';
import { assemble, draftOf, folderOf, forgetAllBut, keepDraft, keyOf } from './store';
import type { Job } from './worker';

interface Stale extends Job {
  key: string;
}

const WORKER = fileURLToPath(new URL('./worker.ts', import.meta.url));

/**
 * Builds what has changed of the resources, each step in a worker process. Returns how many steps have failed; the
 * last good result of such a step stays.
 */
export async function buildResources() {
  const free = await lock('resources');
  try {
    const started = Date.now();
    let failed = 0;
    const fail = (name: string, message: string) => {
      failed++;
      console.error(`resources: ${name}: ${message}`);
    };
    const { names, stale } = await findSteps(fail);
    const count = stale.length;
    if (!failed) forgetAllBut(names);
    await Promise.all(Array.from({ length: Math.min(count, availableParallelism()) }, () => work(stale, fail)));
    assemble(fail);
    if (count) {
      const seconds = ((Date.now() - started) / 1000).toFixed(1);
      console.log(`resources: built ${count - failed} of ${names.length} steps in ${seconds} s`);
    }
    return failed;
  } finally {
    free();
  }
}

type Fail = (name: string, message: string) => void;

async function findSteps(fail: Fail) {
  const names: string[] = [];
  const stale: Stale[] = [];
  for (const kind of readdirSync(join(ROOT, 'resources'))) {
    const module = `resources/${kind}/steps.ts`;
    if (!existsSync(join(ROOT, module))) continue;
    const file = join(ROOT, module);
    try {
      const { steps } = (await import(file)) as { steps: Step[] };
      for (const { name, inputs } of steps) {
        if (names.includes(name)) throw new Error(`there is another step "${name}"`);
        names.push(name);
        const key = keyOf([module, ...inputs]);
        if (!existsSync(folderOf(name, key))) stale.push({ file, name, key, out: '' });
      }
    } catch (error) {
      fail(module, describe(error));
    }
  }
  return { names, stale };
}

/** One worker process: takes a step after the other until none is left. */
async function work(stale: Stale[], fail: Fail) {
  const worker = fork(WORKER);
  for (let step = stale.shift(); step; step = stale.shift()) {
    const message = await run(worker, { ...step, out: draftOf(step.name) });
    if (message) fail(step.name, message);
    else keepDraft(step.name, step.key);
    if (worker.exitCode !== null) return work(stale, fail);
  }
  worker.disconnect();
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
