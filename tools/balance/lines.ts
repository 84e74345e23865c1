import { MINUTE } from '../../src/core/time';
import { mean } from './Adventurer';
import type { Evening } from './evening';
import type { Encounter, Story } from './playThrough';

/*
 * What fights should be like. A careful player uses all that he has, a careless one nothing before he loses.
 */

/** Up to here the road teaches. */
export const LESSONS = 14;
/** Where whoever has not listened loses for the first time. */
export const FIRST_LOSS = [6, 18] as const;
const DAY = 24;

/** The road in parts that are long enough to say something. */
const ENDS = [LESSONS, 35, 64, 104, 144, 192, 240, 296, 352];
/** From here on monsters are as strong as heroes by then. */
const MATCHED = 36;

function expected(encounters: readonly Encounter[]) {
  const won = encounters.filter((each) => each.won);
  return {
    won: mean(encounters.map((each) => each.won)),
    health: mean(won.map(({ health }) => health)),
    lowest: mean(won.map(({ lowest }) => lowest)),
  };
}

/** What was to be expected of the first fights. */
export const stretches = ({ encounters }: Story) =>
  ENDS.slice(1).flatMap((to, index) => {
    const from = ENDS[index]! + 1;
    const part = encounters.filter(({ stage }) => stage >= from && stage <= to);
    return part.length ? { from, to, ...expected(part) } : [];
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

/** Grades of their work, the least share of a hero's power that a piece of each adds, and the places that wear one. */
const SMITHS = { grades: 8, gain: 0.01, places: 4.5 };

interface Players {
  /** Whole first evenings. */
  evenings: readonly Evening[];
  careful: Story;
  careless: Story;
  /** Several of each. */
  newcomers: { careful: readonly Story[]; careless: readonly Story[] };
}

const lines: readonly (readonly [line: string, holds: (players: Players) => boolean])[] = [
  [
    'a careless player loses for the first time between stages 6 and 18',
    ({ newcomers }) =>
      newcomers.careless.every(({ encounters }) =>
        isWithin(encounters.find(({ lost }) => lost)?.stage ?? 0, FIRST_LOSS),
      ),
  ],
  [
    'a careful player wins there',
    ({ newcomers }) => newcomers.careful.every(({ encounters }) => expected(encounters).won > 0.9),
  ],
  [
    'from stage 36 on a careful player wins nine first fights in ten, and has about half of his health at the worst moment',
    ({ careful }) => {
      const parts = stretches(careful).filter(({ from }) => from >= MATCHED);
      return (
        parts.every(({ won }) => won > 0.75) &&
        isWithin(mean(parts.map(({ won }) => won)), [0.85, 0.99]) &&
        isWithin(mean(parts.map(({ lowest }) => lowest)), [0.4, 0.7])
      );
    },
  ],
  [
    'whoever has lost wins within a day',
    ({ careful, careless }) => [...careful.encounters, ...careless.encounters].every(({ hours }) => hours < DAY),
  ],
  [
    'fights last as long as they are good to watch',
    ({ careful }) => careful.milestones.every(({ stage, seconds }) => stage % 10 > 0 || isWithin(seconds, [10, 45])),
  ],
  [
    'a first evening of two hours ends at stage 40 to 45, and never with nothing to fight for a quarter of an hour',
    ({ evenings }) =>
      isWithin(mean(evenings.map(({ stage }) => stage)), [40, 45]) &&
      evenings.every(({ longestWait }) => longestWait < 15 * MINUTE),
  ],
  [
    'whatever a smith learns to make is clearly better than what one wears by then',
    ({ careful }) => {
      const work = smithsWork(careful);
      return work.length >= SMITHS.grades && work.every(({ gains }) => mean(gains) > SMITHS.gain);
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
    ({ careful: { days } }) => days.slice(...FORTNIGHT).every(({ gained }, day) => gained > days[day]!.gained / 2),
  ],
];

export const judge = (players: Players) => lines.map(([line, holds]) => ({ line, holds: holds(players) }));
