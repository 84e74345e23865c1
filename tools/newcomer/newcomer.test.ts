import { fork } from 'node:child_process';
import { expect, test } from 'vitest';
import { ROOT } from '../root';
import type { Led, Trouble } from './trouble';

/** The number of steps in all chapters. */
const STEPS = 86;

const ledThrough = (trouble: Trouble) =>
  new Promise<Led>((resolve, reject) => {
    const page = fork('tools/newcomer/page.ts', [trouble], {
      cwd: ROOT,
      execArgv: ['--import', 'tsx', '--enable-source-maps', '--no-warnings'],
    });
    page.once('message', (led) => resolve(led as Led));
    page.once('exit', (code) => reject(new Error(`the game ended by itself with ${code}`)));
  });

test.concurrent('a newcomer is shown every step, one after the other', async () => {
  expect(await ledThrough('none')).toMatchObject({ failures: [], sp: 9999, steps: STEPS });
}, 400_000);

test.concurrent.each<[Trouble, Partial<Led>]>([
  // Here the first fight of each chapter is lost too.
  ['refused', { steps: STEPS, defeats: 3 }],
  ['lost', {}],
  ['interrupted', {}],
])(
  'a newcomer who only follows the guide gets to its end, although something is %s at every step',
  async (trouble, more) => {
    const led = await ledThrough(trouble);
    expect(led).toMatchObject({ failures: [], ...more });
    expect(led.steps).toBeGreaterThan(70);
  },
  400_000,
);

test.concurrent('a player who accepts the later guides is led through all of them', async () => {
  const { steps, sp2, failures } = await ledThrough('offered');
  expect({ steps, offered: Object.keys(JSON.parse(sp2)), failures }).toEqual({
    steps: 25,
    offered: ['1', '2', '3', '4', '5'],
    failures: [],
  });
}, 400_000);
