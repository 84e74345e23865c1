import { existsSync, readdirSync } from 'node:fs';
import { availableParallelism } from 'node:os';
import { join } from 'node:path';
import { lock } from '../lock';
import { ROOT } from '../root';
import type { Step } from '../step';
import { describe } from './describe';
import { Store } from './Store';
import { Worker } from './Worker';

interface Options {
  /** Folders below `resources/`. The others keep their last result, if they have one. */
  kinds?: readonly string[] | undefined;
  root?: string;
  /** Imports a module that lists steps. */
  load?(file: string): Promise<unknown>;
}

interface Stale {
  /** The module that lists the step. */
  file: string;
  step: Step;
  key: string;
}

/**
 * Builds the resources that have changed. Returns the number of built steps, and the problems. A step that fails keeps
 * its last good result.
 */
export async function buildResources({ kinds, root = ROOT, load = (file) => import(file) }: Options = {}) {
  const started = Date.now();
  const store = new Store(root);
  const names: string[] = [];
  const stale: Stale[] = [];
  const problems: string[] = [];
  let built = 0;

  await findSteps();
  const quick = stale.filter(({ step }) => step.quick);
  const slow = stale.filter(({ step }) => !step.quick);
  await Promise.all([buildHere(), ...Array.from({ length: Math.min(slow.length, availableParallelism()) }, work)]);
  await alone('resources', () => {
    if (!problems.length) store.forgetAllBut(names);
    store.assemble(fail);
  });
  if (built) {
    const seconds = ((Date.now() - started) / 1000).toFixed(1);
    console.log(`resources: built ${built} of ${names.length} steps in ${seconds} s`);
  }
  return { built, problems };

  function fail(name: string, message: string) {
    problems.push(`${name}: ${message}`);
    console.error(`resources: ${name}: ${message}`);
  }

  async function findSteps() {
    for (const kind of readdirSync(join(root, 'resources'))) {
      const module = `resources/${kind}/steps.ts`;
      const file = join(root, module);
      if (!existsSync(file)) continue;
      try {
        const { steps } = (await load(file)) as { steps: Step[] };
        for (const step of steps) {
          const { name, inputs, state } = step;
          if (names.includes(name)) throw new Error(`there is another step "${name}"`);
          names.push(name);
          if (kinds && !kinds.includes(kind) && store.has(name)) continue;
          const key = store.keyOf([module, ...inputs], state?.());
          if (!store.has(name, key)) stale.push({ file, step, key });
        }
      } catch (error) {
        fail(module, describe(error));
      }
    }
  }

  async function buildHere() {
    for (const one of quick) {
      const { step } = one;
      await build(one, () => step.build(store.draft(step.name)).then(() => '', describe));
    }
  }

  /** Builds one step after the other until none is left. */
  async function work() {
    const worker = new Worker();
    for (let one = slow.shift(); one; one = slow.shift()) {
      const { file, step } = one;
      await build(one, () => worker.run({ file, name: step.name, out: store.draft(step.name) }));
    }
    worker.end();
  }

  /** `run` resolves with the problem, or with an empty text. */
  function build({ step: { name }, key }: Stale, run: () => Promise<string>) {
    return alone(`step-${name}`, async () => {
      // Another command may have built it in the meantime.
      if (store.has(name, key)) return;
      const problem = await run();
      if (problem) return fail(name, problem);
      await alone('resources', () => store.keepDraft(name, key));
      built++;
    });
  }
}

/** Only one command at a time does the work of this name. */
async function alone(name: string, work: () => unknown) {
  const free = await lock(name);
  try {
    await work();
  } finally {
    free();
  }
}
