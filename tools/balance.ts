import '../src/host/test/setup';
import { parseArgs } from 'node:util';
import { prepareFights } from '../src/battle/simulate';
import { playThrough } from './balance/playThrough';

const { values } = parseArgs({ options: { seed: { type: 'string', default: '1' } } });

const print = console.log;
for (const method of ['log', 'warn', 'error'] as const) console[method] = () => {};
await prepareFights();

const line = (...cells: readonly (string | number)[]) => print(cells.map((cell) => String(cell).padStart(9)).join(''));
line('stage', 'day', 'level', 'power', 'lost', 'waited');
for (const { stage, day, level, power, lost, longestWait } of playThrough(Number(values.seed))) {
  line(stage, day.toFixed(1), level, power, lost, `${longestWait.toFixed(0)} h`);
}
