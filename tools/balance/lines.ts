import { isLords } from '../../src/stage/lineup';
import { mean } from './Adventurer';
import type { Encounter, Story } from './playThrough';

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

const isWithin = (value: number, [least, most]: readonly [number, number]) => value >= least && value <= most;

interface Players {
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
];

export const judge = (players: Players) => lines.map(([line, holds]) => ({ line, holds: holds(players) }));
