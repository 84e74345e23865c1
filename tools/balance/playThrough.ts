import { DAY, HOUR, MINUTE, SECOND } from '../../src/core/time';
import { Stages } from '../../src/stage/Stages';
import { type Adventurer, type Chances, mean } from './Adventurer';
import type { Day } from './Diary';
import { visitDungeons } from './dungeons';
import { purseOf } from './purse';
import { differences, standingOf } from './standing';
import { smithsWorkOn } from './wardrobe';

/** When the player opens the game, in hours after the first time of the day. */
const LOOKS = [0, 2.5, 6, 10, 13.5];
/** After so many days he opens it at every other of these times only. */
const OLD = 21;
/** How long he then plays, the very first time and later. */
const FIRST_LOOK = 45 * MINUTE;
const LOOK = 8 * MINUTE;
/** The pause between two fights; it is longer at first, when all screens are new. */
const FIRST_PAUSE = 100 * SECOND;
const PAUSE = 20 * SECOND;
/** After so many lost fights he stops for a while. */
const PATIENCE = 3;
/** After so many days without a win he gives up. */
const HOPELESS = 30;

/** The player's state after some stages. */
interface Milestone {
  stage: number;
  /** Days since the first look. */
  day: number;
  level: number;
  power: number;
  /** Hours without a new stage, since the last milestone. */
  longestWait: number;
  /** The means of the won fights: their seconds, and the hero's turns. */
  seconds: number;
  turns: number;
  /** The hero's health, and his damage in a turn, by which the monsters are made. */
  health: number;
  damage: number;
  /** Main tasks claimed so far. */
  tasks: number;
  /** Floors of the tower climbed so far. */
  floor: number;
}

/** A boss, with the player's chances before the first fight. */
export interface Encounter extends Chances {
  stage: number;
  /** Fights lost until the win, the hours that it took from the first, and what the player had changed meanwhile. */
  lost: number;
  hours: number;
  changed: readonly string[];
  /** The share of the health that was left in the end. */
  left: number;
}

/** The player's state at the end of a day, and the day's gold. */
export interface Evenfall extends Day, ReturnType<typeof purseOf> {
  level: number;
  stage: number;
  power: number;
  /** Slots with a forged piece. */
  forged: number;
}

export interface Story {
  forged: Adventurer['forged'];
  days: Evenfall[];
  milestones: Milestone[];
  encounters: Encounter[];
}

type Fought = ReturnType<Adventurer['fight']>;

/** Plays stage after stage, and notes every tenth of them and the last. */
export function playThrough(player: Adventurer, until = Stages.length): Story {
  const born = player.now;
  const story: Story = { forged: player.forged, days: [], milestones: [], encounters: [] };
  let [longestWait, lastWin] = [0, born];
  const stage = () => player.player.user.lv;

  let fights: Fought[] = [];
  let first: { at: number; before: ReturnType<typeof standingOf>; chances: Chances } | undefined;
  let lost = 0;

  function meet() {
    first ??= { at: player.now, before: standingOf(player), chances: player.chances() };
    const now = standingOf(player);
    const fight = player.fight();
    if (!fight.won) {
      lost++;
      return false;
    }
    const { at, before, chances } = first;
    const changed = lost ? differences(before, now) : [];
    const hours = (player.now - at) / HOUR;
    story.encounters.push({ stage: stage(), ...chances, lost, hours, changed, left: fight.health[0] });
    [first, lost] = [undefined, 0];
    won(fight);
    return true;
  }

  function won(fight: Fought) {
    fights.push(fight);
    longestWait = Math.max(longestWait, (player.now - lastWin) / HOUR);
    lastWin = player.now;
    if (stage() % 10 && stage() !== until) return;
    story.milestones.push({
      stage: stage(),
      day: (player.now - born) / DAY,
      level: player.level,
      power: player.powerOf(),
      longestWait,
      seconds: mean(fights.map((each) => each.seconds)),
      turns: mean(fights.map((each) => each.turns)),
      health: player.healthOf(),
      damage: Math.round(mean(fights.map((each) => each.damage / each.turns))),
      tasks: player.tasks,
      floor: player.player.user.dt,
    });
    [longestWait, fights] = [0, []];
  }

  /** Plays until the time is up, or until only waiting helps. */
  function look(end: number, pause: number) {
    player.collect();
    for (let losses = 0; stage() < until && losses < PATIENCE; ) {
      player.now = Math.max(player.now, Math.min(end, player.readyAt()));
      if (player.now >= end) return;
      if (!meet() && !player.recover()) losses++;
      player.now += pause;
    }
  }

  for (let day = 0; stage() < until; day++) {
    for (const hour of LOOKS.filter((_, look) => day < OLD || look % 2 === 0)) {
      player.now = Math.max(player.now, born + day * DAY + hour * HOUR);
      if (day + hour) look(player.now + LOOK, PAUSE);
      else look(player.now + FIRST_LOOK, FIRST_PAUSE);
    }
    visitDungeons(player);
    story.days.push({
      ...player.diary.days[day]!,
      ...purseOf(player),
      ...{ level: player.level, stage: stage(), power: player.powerOf(), forged: smithsWorkOn(player.player) },
    });
    if (player.now - lastWin > HOPELESS * DAY) throw new Error(`nobody gets beyond stage ${stage()}`);
  }
  return story;
}
