import { fork } from 'node:child_process';
import { expect, test } from 'vitest';
import { ROOT } from '../root';
import type { Led, Trouble } from './trouble';

const ledThrough = (trouble: Trouble) =>
  new Promise<Led>((resolve, reject) => {
    const page = fork('tools/newcomer/page.ts', [trouble], {
      cwd: ROOT,
      execArgv: ['--import', 'tsx', '--enable-source-maps', '--no-warnings'],
    });
    page.once('message', (led) => resolve(led as Led));
    page.once('exit', (code) => reject(new Error(`the game ended by itself with ${code}`)));
  });

test.concurrent('whoever reads all that the bee says is led for two minutes, and has as many for himself meanwhile', async () => {
  const { minutes, steps, ...led } = await ledThrough('none');
  expect(led).toMatchObject({ failures: [], sp: 9999 });
  expect(steps).toBe(54);
  expect(minutes.led).toBeLessThan(2.2);
  expect(minutes.led).toBeLessThan(minutes.own);
}, 400_000);

test.concurrent.each<[Trouble, Partial<Led>]>([
  // Each first fight is lost as well.
  ['refused', { steps: 54, defeats: 3 }],
  ['lost', {}],
  ['interrupted', {}],
])(
  'whoever only follows the guide comes to its end, although at every step something is %s',
  async (trouble, more) => {
    const led = await ledThrough(trouble);
    expect(led).toMatchObject({ failures: [], ...more });
    expect(led.steps).toBeGreaterThan(48);
  },
  400_000,
);

test.concurrent('whoever accepts what is offered later is led through all of it', async () => {
  const { steps, sp2, failures } = await ledThrough('offered');
  expect({ steps, offered: Object.keys(JSON.parse(sp2)), failures }).toEqual({
    steps: 18,
    offered: ['1', '2', '3', '4', '5'],
    failures: [],
  });
}, 400_000);
