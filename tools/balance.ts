import '../src/host/test/setup';
import { parseArgs } from 'node:util';
import { prepareFights } from '../src/battle/test/simulate';
import { mean } from './balance/Adventurer';
import { Careful } from './balance/Careful';
import { Careless } from './balance/Careless';
import { playEvening } from './balance/evening';
import { FIRST_LOSS, judge, LESSONS, smithsWork, stretches } from './balance/lines';
import { type Encounter, playThrough } from './balance/playThrough';

const { values } = parseArgs({ options: { seed: { type: 'string', default: '1' } } });
const seed = Number(values.seed);
/** The seeds of several players of each kind, since luck decides much on the first day. */
const NEWCOMERS = [0, 1, 2, 3, 4, 5];
/** The careless player plays only the first chapter. */
const FIRST_CHAPTER = 64;

const print = console.log;
for (const method of ['log', 'warn', 'error'] as const) console[method] = () => {};
await prepareFights();

type Cell = string | number;
const table = (head: readonly Cell[], rows: readonly (readonly Cell[])[]) => {
  for (const row of [head, ...rows]) print(row.map((cell) => String(cell).padStart(11)).join(''));
};
const percent = (share: number) => (Number.isNaN(share) ? '-' : `${Math.round(100 * share)} %`);
const hours = (time: number) => `${time.toFixed(1)} h`;

const careful = playThrough(new Careful(seed));
const careless = playThrough(new Careless(seed), FIRST_CHAPTER);
const evenings = NEWCOMERS.map((each) => playEvening(new Careful(seed + each)));
const newcomers = {
  careful: NEWCOMERS.map((each) => playThrough(new Careful(seed + each), LESSONS)),
  careless: NEWCOMERS.map((each) => playThrough(new Careless(seed + each), FIRST_LOSS[1])),
};

print('\nHow far a careful player comes:\n');
table(
  ['stage', 'day', 'level', 'power', 'waited', 'fight', 'turns', 'health', 'damage', 'tasks', 'floor'],
  careful.milestones.map(({ stage, day, level, power, longestWait, tasks, floor, ...hero }) => [
    ...[stage, day.toFixed(1), level, power, hours(longestWait), `${hero.seconds.toFixed(0)} s`, hero.turns.toFixed(1)],
    ...[hero.health, hero.damage, tasks, floor],
  ]),
);

const range = (values: readonly number[]) => `${Math.min(...values)} to ${Math.max(...values)}`;
const [levels, stages] = [evenings.map(({ level }) => level), evenings.map(({ stage }) => stage)];
print(`\nWhoever plays a whole first evening comes to level ${range(levels)}, and stage ${range(stages)}.`);

print('\nHis days, and what gold does for him:\n');
const short = (value: number) => (value < 1e5 ? String(Math.round(value)) : `${(value / 1e6).toFixed(1)} M`);
const FORTNIGHT = 15;
table(
  ['day', 'level', 'stage', 'power', 'gold', 'skills', 'drawings', 'exchanged', 'a night', 'next skill', 'drawing'],
  careful.days
    .slice(0, FORTNIGHT)
    .map(({ level, stage, power, gained, spent, night, skill, drawing }, day) => [
      ...[day + 1, level, stage, power, short(gained), short(spent.pet_skill_up_lv ?? 0)],
      ...[spent.buy_travel_item ?? 0, spent['activity/get'] ?? 0, night, skill, drawing].map(short),
    ]),
);

print(
  '\nWhat smiths make for him, the share of his power that he gains by a piece, and how often he does not wear it:\n',
);
table(
  ['from level', 'pieces', 'gain', 'worse'],
  smithsWork(careful).map(({ level, gains }) => [
    ...[level, gains.length, percent(mean(gains)), gains.filter((gain) => gain <= 0).length],
  ]),
);
print(`\nPlaces that wear it in the evening, day by day: ${careful.days.map(({ forged }) => forged).join(' ')}`);

print('\nHis first fights with each boss: how many of them he wins, and how much of his health he has then:\n');
table(
  ['stages', 'won', 'lowest', 'left'],
  stretches(careful).map(({ from, to, won, lowest, health }) => [
    `${from}-${to}`,
    ...[won, lowest, health].map(percent),
  ]),
);

/** Prints the lost fights, and what had changed when they were won. */
function tell(encounters: readonly Encounter[]) {
  table(['stage', 'lost', 'won after', 'health', 'meanwhile'], []);
  for (const { stage, lost, hours: time, left, changed } of encounters.filter((each) => each.lost)) {
    const cells = [stage, lost, hours(time), percent(left)];
    print(`${cells.map((cell) => String(cell).padStart(11)).join('')}  ${changed.join(', ') || 'nothing'}`);
  }
}
print('\nFights that he lost:\n');
tell(careful.encounters);
print(`\nFights that a careless player lost up to stage ${FIRST_CHAPTER}:\n`);
tell(careless.encounters);

print('\nWhat is wanted:\n');
for (const { line, holds } of judge({ careful, careless, newcomers, evenings })) {
  print(`${holds ? '  ok ' : 'FAILS'}  ${line}`);
  if (!holds) process.exitCode = 1;
}
