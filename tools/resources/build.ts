import { existsSync, readdirSync } from 'node:fs';
import { availableParallelism } from 'node:os';
import { join } from 'node:path';
import { lock } from '../lock';
import { ROOT } from '../root';
import type { Step } from '../step';
import { describe } from './describe';
import { Store } from './Store';
import { Worker } from './Worker';

interface Stale {
  /** The module that the step stands in. */
  file: string;
  name: string;
  key: string;
}

/**
 * Builds what has changed of the resources, in worker processes. Given some `kinds` (folders below `resources/`), it
 * leaves the others at their last result where they have one. Returns how many steps have failed; the last good result
 * of such a step stays.
 */
export async function buildResources(kinds?: readonly string[], root = ROOT) {
  const started = Date.now();
  const store = new Store(root);
  const names: string[] = [];
  const stale: Stale[] = [];
  let failed = 0;
  let built = 0;

  await findSteps();
  const steps = names.length;
  await Promise.all(Array.from({ length: Math.min(stale.length, availableParallelism()) }, work));
  await alone('resources', () => {
    if (!failed) store.forgetAllBut(names);
    store.assemble(fail);
  });
  if (built) {
    const seconds = ((Date.now() - started) / 1000).toFixed(1);
    console.log(`resources: built ${built} of ${steps} steps in ${seconds} s`);
  }
  return failed;

  function fail(name: string, message: string) {
    failed++;
    console.error(`resources: ${name}: ${message}`);
  }

  async function findSteps() {
    for (const kind of readdirSync(join(root, 'resources'))) {
      const module = `resources/${kind}/steps.ts`;
      const file = join(root, module);
      if (!existsSync(file)) continue;
      try {
        const { steps } = (await import(file)) as { steps: Step[] };
        for (const { name, inputs, state } of steps) {
          if (names.includes(name)) throw new Error(`there is another step "${name}"`);
          names.push(name);
          if (kinds && !kinds.includes(kind) && store.has(name)) continue;
          const key = store.keyOf([module, ...inputs], state?.());
          if (!store.has(name, key)) stale.push({ file, name, key });
        }
      } catch (error) {
        fail(module, describe(error));
      }
    }
  }

  /** Takes one step after the other until none is left. */
  async function work() {
    const worker = new Worker();
    for (let step = stale.shift(); step; step = stale.shift()) {
      const { file, name, key } = step;
      await alone(`step-${name}`, async () => {
        // Another command may have built it in the meantime.
        if (store.has(name, key)) return;
        const problem = await worker.run({ file, name, out: store.draft(name) });
        if (problem) return fail(name, problem);
        await alone('resources', () => store.keepDraft(name, key));
        built++;
      });
    }
    worker.end();
  }
}

/** One command at a time does work of this name. */
async function alone(name: string, work: () => unknown) {
  const free = await lock(name);
  try {
    await work();
  } finally {
    free();
  }
}
