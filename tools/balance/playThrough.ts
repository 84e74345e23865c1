import { DAY, HOUR, SECOND } from '../../src/core/time';
import { Stages } from '../../src/stage/Stages';
import { Adventurer } from './Adventurer';
import { visitDungeons } from './dungeons';

/** When the player looks in, in hours after the first look of the day; and how long for, the very first time and later. */
const LOOKS = [0, 2, 4.5, 7, 9.5, 11.5, 13, 14.5];
const FIRST_LOOK = 25 * 60 * SECOND;
const LOOK = 8 * 60 * SECOND;
/** From a result back to the next fight. */
const BETWEEN_FIGHTS = 15 * SECOND;
/** After so many lost fights it is time for something else. */
const PATIENCE = 3;
/** In days: nobody waits longer for a win. */
const HOPELESS = 30;

/** How far the player was after some stages. */
interface Milestone {
  stage: number;
  /** Days since the first look. */
  day: number;
  level: number;
  power: number;
  /** Since the last milestone: lost fights, and hours without a new stage. */
  lost: number;
  longestWait: number;
  /** How long the won fights took on average, and how often the hero had its turn. */
  seconds: number;
  turns: number;
  /** Main tasks claimed so far, and for how many days the longest of the latest and the present one has stood. */
  tasks: number;
  stood: number;
  /** Floors of the tower climbed so far. */
  floor: number;
}

const mean = (numbers: readonly number[]) => numbers.reduce((sum, each) => sum + each, 0) / numbers.length;

/** Plays stage after stage, and notes every tenth of them and the last. */
export function playThrough(seed: number, until = Stages.length): Milestone[] {
  const player = new Adventurer(seed);
  const born = player.now;
  const milestones: Milestone[] = [];
  let [lost, longestWait, lastWin] = [0, 0, born];
  const stage = () => player.player.user.lv;

  let fights: { seconds: number; turns: number }[] = [];

  function won(fight: (typeof fights)[0]) {
    fights.push(fight);
    longestWait = Math.max(longestWait, (player.now - lastWin) / HOUR);
    lastWin = player.now;
    if (stage() % 10 && stage() !== until) return;
    const lengths = {
      seconds: mean(fights.map((each) => each.seconds)),
      turns: mean(fights.map((each) => each.turns)),
    };
    const day = (player.now - born) / DAY;
    const { done, stands } = player.tasks;
    const latest = done.slice(milestones.at(-1)?.tasks ?? 0);
    milestones.push({
      stage: stage(),
      day,
      level: player.level,
      power: player.powerOf(),
      lost,
      longestWait,
      ...lengths,
      tasks: done.length,
      stood: Math.max(stands, ...latest.map(({ stood }) => stood)) / DAY,
      floor: player.player.user.dt,
    });
    [lost, longestWait, fights] = [0, 0, []];
  }

  /** Until the time is up, or only waiting helps. */
  function look(end: number) {
    player.collect();
    for (let losses = 0; stage() < until && losses < PATIENCE; ) {
      player.now = Math.max(player.now, Math.min(end, player.readyAt()));
      if (player.now >= end) return;
      const fight = player.fight();
      player.now += BETWEEN_FIGHTS;
      if (fight.won) won(fight);
      else {
        lost++;
        losses++;
        player.useQuickBattles();
      }
    }
  }

  for (let day = 0; stage() < until; day++) {
    for (const hour of LOOKS) {
      player.now = Math.max(player.now, born + day * DAY + hour * HOUR);
      look(player.now + (day + hour ? LOOK : FIRST_LOOK));
    }
    visitDungeons(player);
    if (player.now - lastWin > HOPELESS * DAY) throw new Error(`nobody gets beyond stage ${stage()}`);
  }
  return milestones;
}
