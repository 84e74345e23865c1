import { type ChildProcess, fork } from 'node:child_process';
import { fileURLToPath } from 'node:url';
import type { Job } from './workerProcess';

const PROCESS = fileURLToPath(new URL('./workerProcess.ts', import.meta.url));

/** Runs steps in a process of its own, one at a time. After a crash the next step gets a new process. */
export class Worker {
  private process: ChildProcess | null = null;

  /** Runs a step. Resolves with the problem, or with an empty text. */
  run(job: Job) {
    const process = this.process ?? fork(PROCESS, { execArgv: ['--import', 'tsx'] });
    this.process = process;
    return new Promise<string>((resolve) => {
      const end = (problem: string) => {
        process.removeAllListeners();
        resolve(problem);
      };
      process.once('message', end);
      process.once('exit', () => {
        this.process = null;
        end('it has crashed');
      });
      process.send(job);
    });
  }

  end() {
    this.process?.disconnect();
  }
}
