import { fork } from 'node:child_process';
import { ROOT } from '../root';

/** A look whose buttons are to be tapped, but for those that are known from others. */
export interface Asked {
  look: string;
  known: readonly string[];
}
/** The buttons that were tapped, and each tap that has pressed what the player can't have seen. */
export interface Tapped {
  looks?: readonly string[];
  buttons: readonly string[];
  wrong: readonly string[];
}

/** Taps each button of these looks several times in a row, or of all looks. */
export async function tapAll(only: readonly string[] = [], processes = 1) {
  const known = new Set<string>();
  const wrong: string[] = [];
  let waiting: string[] | undefined;
  const play = () =>
    new Promise<void>((done, fail) => {
      const page = fork('tools/taps/page.ts', {
        cwd: ROOT,
        execArgv: ['--import', 'tsx', '--enable-source-maps', '--no-warnings'],
        // The game tells of each request.
        stdio: ['ignore', 'ignore', 'inherit', 'ipc'],
      });
      page.on('message', (tapped: Tapped) => {
        waiting ??= tapped.looks!.filter((look) => !only.length || only.includes(look));
        for (const button of tapped.buttons) known.add(button);
        wrong.push(...tapped.wrong);
        const look = waiting.shift();
        if (look) page.send({ look, known: [...known] } satisfies Asked);
        else page.disconnect();
      });
      page.on('exit', (code) => (code ? fail(new Error(`the game has ended with ${code}`)) : done()));
    });
  await Promise.all(Array.from({ length: processes }, play));
  return { buttons: known.size, wrong };
}
