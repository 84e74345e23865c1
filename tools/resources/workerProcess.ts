import type { Step } from '../step';
import { describe } from './describe';

export interface Job {
  /** The module that lists the step. */
  file: string;
  name: string;
  out: string;
}

process.on('message', async ({ file, name, out }: Job) => {
  try {
    const { steps } = (await import(file)) as { steps: Step[] };
    await steps.find((step) => step.name === name)?.build(out);
    process.send?.('');
  } catch (error) {
    process.send?.(describe(error));
  }
});
