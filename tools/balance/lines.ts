import { MINUTE } from '../../src/core/time';
import { isLords } from '../../src/stage/lineup';
import { mean } from './Adventurer';
import type { Thing, Work } from './Diary';
import type { Evening } from './evening';
import type { Encounter, Evenfall, Story } from './playThrough';

/*
 * What fights should be like. A careful player uses what he has, a careless one spends no points before he is told to.
 */

/** Up to here the road teaches. */
export const LESSONS = 14;
/** Where whoever has not listened loses for the first time. */
const FIRST_LOSS = [8, 12] as const;
const DAY = 24;

/** The road in parts that are long enough to say something. */
const ENDS = [LESSONS, 32, 64, 104, 144, 192, 240, 296, 352];

function expected(encounters: readonly Encounter[]) {
  const won = encounters.filter((each) => each.won);
  return {
    won: mean(encounters.map((each) => each.won)),
    health: mean(won.map(({ health }) => health)),
    lowest: mean(won.map(({ lowest }) => lowest)),
  };
}

/** What was to be expected of the first fights, on the way and at castles. */
export const stretches = ({ encounters }: Story) =>
  ENDS.slice(1).flatMap((to, index) => {
    const from = ENDS[index]! + 1;
    const part = encounters.filter(({ stage }) => stage >= from && stage <= to);
    const [road, lords] = [false, true].map((lord) => expected(part.filter(({ stage }) => isLords(stage) === lord)));
    return part.length ? { from, to, road: road!, lords: lords! } : [];
  });

/** The gains by what smiths have made, by the level from which on they do. */
export const smithsWork = ({ forged }: Story) =>
  [...new Set(forged.map(({ level }) => level))].map((level) => ({
    level,
    gains: forged.filter((piece) => piece.level === level).map(({ gain }) => gain),
  }));

const isWithin = (value: number, [least, most]: readonly [number, number]) => value >= least && value <= most;

/** The first days, but for the very first. */
const FORTNIGHT = [1, 14] as const;
const fortnightOf = ({ days }: Story) => days.slice(...FORTNIGHT);

/** What a piece of such work brings on average of a thing that it is done for. */
function worthOf({ work }: Evenfall, kind: Work, thing: Thing) {
  const brought = work.filter((each) => each.kind === kind).map((each) => each.brought[thing]);
  // An adventure is for one thing alone.
  return mean(kind === 'adventure' ? brought.filter(Boolean) : brought) || 0;
}
/** What there is to do for a thing. */
const SOURCES: readonly (readonly [thing: Thing, ...Work[]])[] = [
  ['experience', 'boss', 'dungeon 1', 'adventure'],
  // A treasure hunt takes a minute, and pays like one.
  ['gold', 'boss', 'dungeon 2'],
  ['stones', 'boss', 'dungeon 3'],
  ['ore', 'boss', 'shift'],
];
const FAIR = 1 / 10;

/** Grades of their work, the least share of a hero's power that a piece of each adds, and the places that wear one. */
const SMITHS = { grades: 9, gain: 0.01, places: 4.5 };

interface Players {
  /** Whole first evenings. */
  evenings: readonly Evening[];
  careful: Story;
  careless: Story;
  /** Several of each, up to the end of the lessons. */
  newcomers: { careful: readonly Story[]; careless: readonly Story[] };
}

const lines: readonly (readonly [line: string, holds: (players: Players) => boolean])[] = [
  [
    'a careless player loses for the first time between stages 8 and 12',
    ({ newcomers }) =>
      newcomers.careless.every(({ encounters }) =>
        isWithin(encounters.find(({ lost }) => lost)?.stage ?? 0, FIRST_LOSS),
      ),
  ],
  [
    'a careful player wins there, with a bar that becomes short',
    ({ newcomers }) => {
      const last = newcomers.careful.flatMap(({ encounters }) =>
        encounters.filter(({ stage }) => stage === FIRST_LOSS[1]),
      );
      const { won, lowest } = expected(last);
      return won > 0.8 && isWithin(lowest, [1 / 3, 2 / 3]);
    },
  ],
  [
    'a careful player loses about one in five first fights at castles',
    ({ careful }) => isWithin(mean(stretches(careful).map(({ lords }) => lords.won)), [0.7, 0.9]),
  ],
  [
    'a careful player wins on the way to castles, and has a third to two thirds of his health at the worst moment',
    ({ careful }) => {
      const road = stretches(careful).map((part) => part.road);
      return road.every(({ won }) => won > 0.8) && isWithin(mean(road.map(({ lowest }) => lowest)), [1 / 3, 2 / 3]);
    },
  ],
  [
    'whoever has lost wins within a day',
    ({ careful, careless }) => [...careful.encounters, ...careless.encounters].every(({ hours }) => hours < DAY),
  ],
  [
    'fights last as long as they are good to watch',
    ({ careful }) => careful.milestones.every(({ stage, seconds }) => stage % 10 > 0 || isWithin(seconds, [10, 32])),
  ],
  [
    'a first evening of two hours ends at stage 40 to 45, and never with nothing to fight for a quarter of an hour',
    ({ evenings }) =>
      isWithin(mean(evenings.map(({ stage }) => stage)), [40, 45]) &&
      evenings.every(({ longestWait }) => longestWait < 15 * MINUTE),
  ],
  [
    'about one in five first fights at castles is lost already then',
    ({ evenings }) => isWithin(mean(evenings.map(({ castles }) => castles)), [0.72, 0.88]),
  ],
  [
    'whatever a smith learns to make is clearly better than what one wears by then',
    ({ careful }) => {
      const work = smithsWork(careful);
      return work.length === SMITHS.grades && work.every(({ gains }) => mean(gains) > SMITHS.gain);
    },
  ],
  [
    'it is worn until he can make better things',
    ({ careful }) => mean(careful.days.map(({ forged }) => forged)) > SMITHS.places,
  ],
  [
    "a night's gold buys a drawing and a level of a pet's skill",
    ({ careful }) => careful.days.slice(1).every(({ night, drawing, skill }) => night > drawing && night > skill),
  ],
  [
    'no day of the first two weeks brings less than half the gold of the day before',
    ({ careful }) => fortnightOf(careful).every(({ gained }, day) => gained.gold > careful.days[day]!.gained.gold / 2),
  ],
  [
    'a dungeon is worth about as much as a boss, or more',
    ({ careful }) =>
      fortnightOf(careful).every((day) =>
        SOURCES.slice(0, 3).every(([thing, , dungeon]) => {
          const visit = worthOf(day, dungeon!, thing);
          return !visit || visit > 0.9 * worthOf(day, 'boss', thing);
        }),
      ),
  ],
  [
    'whatever one does for a thing brings at least a tenth of what something else does',
    ({ careful }) =>
      SOURCES.every(([thing, ...works]) => {
        // Some days have only the smallest adventure for it.
        const days = fortnightOf(careful).map((day) => works.map((kind) => worthOf(day, kind, thing)));
        const shares = (work: number) => days.map((day) => day[work]! / Math.max(...day)).filter(Boolean);
        return works.every((_, work) => mean(shares(work)) >= FAIR);
      }),
  ],
];

export const judge = (players: Players) => lines.map(([line, holds]) => ({ line, holds: holds(players) }));
