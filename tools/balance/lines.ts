import { MINUTE } from '../../src/core/time';
import { mean } from './Adventurer';
import type { Evening } from './evening';
import type { Encounter, Story } from './playThrough';

/*
 * The rules for the difficulty of fights. A careful player uses all that he has, a careless one nothing until he loses.
 */

/** The last stage of the lessons. */
export const LESSONS = 14;
/** The stages between which a careless player has to lose for the first time. */
export const FIRST_LOSS = [6, 18] as const;
const DAY = 24;

/** The last stages of the parts for which means are taken. */
const ENDS = [LESSONS, 35, 64, 104, 144, 192, 240, 296, 352];
/** From this stage on monsters are as strong as a careful player's hero at that time. */
const MATCHED = 36;

function expected(encounters: readonly Encounter[]) {
  const won = encounters.filter((each) => each.won);
  return {
    won: mean(encounters.map((each) => each.won)),
    health: mean(won.map(({ health }) => health)),
    lowest: mean(won.map(({ lowest }) => lowest)),
  };
}

/** The expected results of the first fights, part by part. */
export const stretches = ({ encounters }: Story) =>
  ENDS.slice(1).flatMap((to, index) => {
    const from = ENDS[index]! + 1;
    const part = encounters.filter(({ stage }) => stage >= from && stage <= to);
    return part.length ? { from, to, ...expected(part) } : [];
  });

/** The gains by forged pieces, by the level from which on they can be made. */
export const smithsWork = ({ forged }: Story) =>
  [...new Set(forged.map(({ level }) => level))].map((level) => ({
    level,
    gains: forged.filter((piece) => piece.level === level).map(({ gain }) => gain),
  }));

const isWithin = (value: number, [least, most]: readonly [number, number]) => value >= least && value <= most;

/** The first two weeks without the very first day. */
const FORTNIGHT = [1, 14] as const;

/** The number of grades of forged pieces, the least gain by one of each, and the slots that have one on average. */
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
    'after a defeat the same boss is beaten within a day',
    ({ careful, careless }) => [...careful.encounters, ...careless.encounters].every(({ hours }) => hours < DAY),
  ],
  [
    'fights take 10 to 45 seconds',
    ({ careful }) => careful.milestones.every(({ stage, seconds }) => stage % 10 > 0 || isWithin(seconds, [10, 45])),
  ],
  [
    'a first evening of two hours ends at stage 40 to 45, and never with nothing to fight for a quarter of an hour',
    ({ evenings }) =>
      isWithin(mean(evenings.map(({ stage }) => stage)), [40, 45]) &&
      evenings.every(({ longestWait }) => longestWait < 15 * MINUTE),
  ],
  [
    'each new grade of forged pieces is clearly better than what is worn by then',
    ({ careful }) => {
      const work = smithsWork(careful);
      return work.length >= SMITHS.grades && work.every(({ gains }) => mean(gains) > SMITHS.gain);
    },
  ],
  [
    'forged pieces are worn until better ones can be made',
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
