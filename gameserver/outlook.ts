import { arenaRules } from '../src/arena/rules';
import { amountOf } from '../src/core/tables/ItemAmount';
import { ItemId } from '../src/core/tables/ItemId';
import { levelRow } from '../src/core/tables/Level';
import { HOUR, MINUTE } from '../src/core/time';
import { drawingPrice, drawingsFor, lacking, levelsFor, recipesFor } from '../src/equipment/rules';
import { dayStart } from '../src/events/rules';
import { DAILY, LAST_PIT, PITS, SHIFT } from '../src/mine/rules';
import { SLOTS } from '../src/net/records';
import { starObstacles, withAllFood } from '../src/pets/rules';
import { attacksLeft, freeAttacks, Supply } from '../src/raid/rules';
import { bossAt, isStrongEnough, oreFor, QUICK_BATTLE, quickBattles } from '../src/stage/rules';
import { Stages } from '../src/stage/Stages';
import { type TaskKind, TaskType } from '../src/tasks/TaskType';
import type { Act } from './Act';
import { known } from './config';
import { returnsOf } from './features/adventures';
import { challengesLeft } from './features/arena';
import { castlesOf, incomeOf } from './features/income';
import { meansOf } from './features/pets';
import { attacksToday } from './features/raids';
import { hasRoom } from './friendships';
import { isDone, mineOf, mineToday } from './pits';
import { itemRows } from './tables';

/**
 * The milliseconds in which a player could do something so many more times, or reach a height. Undefined when that
 * takes what he does not have: then it depends on how fast he gets it.
 */
type Outlook = (act: Act, more: number, height: number) => number | undefined;

const never = Number.POSITIVE_INFINITY;
const now = (can: boolean) => (can ? 0 : undefined);

/** What brings something in `first` milliseconds, and then again after each `round`. */
export interface Turns {
  first: number;
  round: number;
}

/** The milliseconds until they have brought something so many times in all. */
function inTurns(all: readonly Turns[], times: number) {
  const next = all.map(({ first }) => first);
  let latest = 0;
  for (let done = 0; done < times; done++) {
    latest = Math.min(...next);
    const turn = next.indexOf(latest);
    next[turn]! += all[turn]?.round ?? 0;
  }
  return latest;
}

/** The wait for what is allowed only so often a day. */
const daily = ({ now }: Act, left: number, aDay: number, more: number) =>
  more <= left ? 0 : dayStart(now, Math.ceil((more - left) / aDay)) - now;

/** The wait for the next bosses, each beaten as soon as the hero stands before it. */
function bosses({ player: { user, idle }, now }: Act, more: number) {
  let at = now;
  for (const [index, row] of Stages.slice(user.lv, user.lv + more).entries()) {
    if (!isStrongEnough(row, user.ca)) return undefined;
    at = bossAt(row, index || !idle.gt ? Math.max(at, now) : idle.gt);
  }
  return user.lv + more > Stages.length ? never : Math.max(0, at - now);
}

/** The wait for levels, by the experience of the road and of the free quick battles. */
function level(act: Act, more: number) {
  const { user, idle } = act.player;
  const missing = Array.from({ length: more }, (_, next) => levelRow(user.ca + next).exp).reduce((a, b) => a + b, 0);
  const boss = bosses(act, 1) === 0 ? amountOf(Stages[user.lv]!.items, ItemId.Experience) : 0;
  const atOnce = boss + incomeOf(act, ItemId.Experience, quickBattles(idle.yn).free * QUICK_BATTLE);
  const rest = Math.max(0, missing - user.dm - atOnce);
  return rest && (rest / incomeOf(act, ItemId.Experience, HOUR)) * HOUR;
}

/** Whether all food together would raise the highest pet to this level. */
function petLevel(act: Act, _: number, height: number) {
  const [pet] = Object.values(act.player.pets).sort((a, b) => b.lv - a.lv);
  return now(!!pet && withAllFood(pet, meansOf(act), Object.values(itemRows)).lv >= height);
}

const petStar: Outlook = (act, more) =>
  now(Object.values(act.player.pets).filter((pet) => !starObstacles(pet, meansOf(act)).length).length >= more);

function slotLevel({ player: { hero, items } }: Act, more: number) {
  const levels = SLOTS.map(([level]) => hero?.[level] ?? 0);
  return now(levelsFor(items[ItemId.StrengtheningStone] ?? 0, levels) >= more);
}

/** Whether there are enough recipes to forge, with the drawings that he has or can buy. */
function forge(act: Act, more: number) {
  const { user, items } = act.player;
  const drawings = new Map(drawingsFor(user.ca).map((row) => [row.gid, row]));
  const possible = ([1, 2] as const).flatMap((kind) =>
    recipesFor(kind, user.ca).filter((recipe) => {
      const drawing = drawings.get(recipe.draw);
      const isMissing = lacking(recipe, items);
      return !isMissing || (isMissing === 'drawing' && drawing && drawingPrice(drawing, 0) <= user.gd);
    }),
  );
  return now(possible.length >= more);
}

function dig(act: Act, more: number) {
  const { hasLastPit, shifts } = mineOf(act);
  const pits = PITS.filter((pit) => pit !== LAST_PIT || hasLastPit);
  const turns = pits.map((pit) => {
    const shift = shifts[pit];
    return { first: shift && !isDone(shift, act) ? shift.end - act.now : 0, round: SHIFT };
  });
  return Math.max(daily(act, DAILY.shifts - mineToday(act).shifts, DAILY.shifts, more), inTurns(turns, more));
}

function castleOre(act: Act, more: number) {
  const ore = act.count(ItemId.Ore);
  return now(ore >= more && castlesOf(act).some((castle) => oreFor(castle) && oreFor(castle) <= ore));
}

/** For more adventures than this the player's pace tells more. */
const TRIPS = 6;

/** The kinds that a player can work on at once. For all others his pace tells. */
const outlooks: Partial<Record<TaskKind, Outlook>> = {
  [TaskType.Boss]: bosses,
  [TaskType.Level]: level,
  [TaskType.Adventure]: (act, more) => (more <= TRIPS ? inTurns(returnsOf(act), more) : undefined),
  [TaskType.PetLevel]: petLevel,
  [TaskType.PetStar]: petStar,
  // Players who are asked may take some time to answer.
  [TaskType.AddFriend]: ({ player }, more) => (hasRoom(player, more) ? 3 * MINUTE * more : never),
  [TaskType.Arena]: (act, more) => daily(act, challengesLeft(act), arenaRules(known).challenges, more),
  [TaskType.SlotLevel]: slotLevel,
  [TaskType.Raid]: (act, more) =>
    daily(act, attacksLeft(attacksToday(act), act.count(Supply.permit)), freeAttacks(0), more),
  [TaskType.Dig]: dig,
  [TaskType.Forge]: forge,
  [TaskType.CastleOre]: castleOre,
};

/** The milliseconds in which the player could reach `height` if he began now; undefined when only his pace tells. */
export const outlook = (act: Act, kind: TaskKind, has: number, height: number) =>
  outlooks[kind]?.(act, height - has, height);
