import '../src/host/test/setup';
import { parseArgs } from 'node:util';
import { prepareFights } from '../src/battle/test/simulate';
import { playThrough } from './balance/playThrough';

const { values } = parseArgs({ options: { seed: { type: 'string', default: '1' } } });

/** In seconds: as long as a fight is good to watch. */
const FIGHT = [12, 25] as const;

const print = console.log;
for (const method of ['log', 'warn', 'error'] as const) console[method] = () => {};
await prepareFights();

const line = (...cells: readonly (string | number)[]) => print(cells.map((cell) => String(cell).padStart(9)).join(''));
line('stage', 'day', 'level', 'power', 'lost', 'waited', 'fight', 'turns', 'tasks', 'stood', 'floor');
for (const milestone of playThrough(Number(values.seed))) {
  const { stage, day, level, power, lost, longestWait, seconds, turns, tasks, stood, floor } = milestone;
  const [shortest, longest] = FIGHT;
  const length = seconds < shortest ? 'too short' : seconds > longest ? 'too long' : '';
  line(
    ...[stage, day.toFixed(1), level, power, lost, `${longestWait.toFixed(0)} h`],
    ...[`${seconds.toFixed(0)} s`, turns.toFixed(1), tasks, `${stood.toFixed(1)} d`, floor, length],
  );
  if (length) process.exitCode = 1;
}
