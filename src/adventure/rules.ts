import type { ItemAmount } from '../core/tables/ItemAmount';
import { Sundry } from '../core/tables/Sundry';
import { MINUTE } from '../core/time';
import { noPowers, type PowersVector, powers } from '../hero/PowersVector';
import type { AdventureTitle } from '../net/operations/adventure';
import type { PetRecord } from '../net/records';
import { dataBy, powerByPet } from '../pets/PetBase';
import { PetType } from '../pets/Pets';
import { AdventureField } from './AdventureField';
import { AdventureItem } from './AdventureItem';
import { AdventureTask, type AdventureTaskRow, Companion } from './AdventureTask';
import { AdventureTaskGrade } from './AdventureTaskGrade';
import { AdventureType } from './AdventureType';

/*
 * The rules of adventures: what they cost, how likely they succeed, and what they bring. The screens tell them before the
 * player decides, and the game server goes by them.
 */

const tasks = new Map(AdventureTask.map((row) => [row.id, row]));

export const taskBy = (aid: number) => tasks.get(aid);
export const fieldBy = (fid: number) => AdventureField.find(({ id }) => id === fid);
const gradeBy = (gd: number) => AdventureTaskGrade.find((row) => row.gd === gd);
export const titleBy = (tp: number, lv: number) => AdventureType.find((row) => row.tp === tp && row.lv === lv);

// Who goes along

/** The type of pet that a place is for; none for friends and things. */
export const petTypeOf = (companion: Companion) =>
  ({ [Companion.GroundPet]: PetType.GROUND, [Companion.FlyingPet]: PetType.FLY })[companion as 1 | 3] as
    | PetType
    | undefined;

/** The places that have to be filled, one after the other. */
export const placesOf = ({ conds }: AdventureTaskRow) =>
  conds.flatMap(({ id, nm }) => Array.from({ length: nm }, () => id));

/** Groups of items that can be taken along: food, gear and lucky charms. */
export const canTakeAlong = (bag: number | undefined) => bag === 7 || bag === 8 || bag === 9;

// How likely it succeeds

const sum = (numbers: readonly number[]) => numbers.reduce((all, each) => all + each, 0);

/** What pets add to the chance, by how gifted their kind is. */
export const successByPets = (gd: number, petIds: readonly number[]) =>
  sum(petIds.map((pet) => gradeBy(gd)?.growSuccess.find(({ id }) => id === dataBy(pet)?.grow)?.nm ?? 0));

/** What friends add to it, by their levels. */
export const successByFriends = (gd: number, levels: readonly number[]) =>
  sum(levels.map((lv) => gradeBy(gd)?.friendSuccess.find(({ min, max }) => min <= lv && lv <= max)?.nm ?? 0));

export const chanceOf = (pets: number, friends: number) => Math.min(1, pets + friends);

// What it brings

/** The share that strong pets add to the reward. */
export function extraByPets(pets: readonly PetRecord[]) {
  const power = sum(pets.map(powerByPet));
  return AdventureItem.findLast(({ tp, id }) => tp === 1 && id <= power)?.incr ?? 0;
}

/** The share that a thing taken along adds; what a field asks for adds a little more. */
export function extraByItem(item: number | undefined, wanted: number | undefined) {
  const row = AdventureItem.find(({ tp, id }) => tp === 0 && id === item);
  return row ? row.incr + (item === wanted ? Sundry.advRandomItemIncr.value : 0) : 0;
}

/** What a finished adventure came to: `extra` is the share that its company adds, `castles` that of the player's castles. */
export interface AdventureOutcome {
  task: AdventureTaskRow;
  gd: number;
  succ: boolean;
  extra: number;
  castles: number;
}

/** What the player is given, without what chance adds. */
export function rewardOf({ task, gd, succ, extra, castles }: AdventureOutcome): ItemAmount[] {
  const times = (1 + extra) * (gradeBy(gd)?.incr || 1) * (1 + castles);
  return succ ? task.items.map(({ id, nm }) => ({ id, nm: Math.ceil(fixed(nm * times)) })) : [];
}

/** Experience for the title of its kind. */
export const experienceOf = ({ task, succ }: Pick<AdventureOutcome, 'task' | 'succ'>) =>
  Math.ceil(fixed(task.ep * (succ ? 1 : Sundry.advFailedExpPercent.value)));

/** Rounds away the errors of floating point: 100 x 1.1 is 110, and not a little more. */
const fixed = (value: number) => Number(value.toFixed(6));

// What it costs

/** Milliseconds that the first field takes for a newcomer whom the guide leads. */
const FIRST_TIME = 2000;

/** In milliseconds. */
export const durationOf = (fid: number, { time }: AdventureTaskRow, isNewcomer: boolean) =>
  isNewcomer && fid === 1 ? FIRST_TIME : time * MINUTE;

/** Gems for what is left of the time. */
export const priceToFinish = (left: number) => Math.ceil((5 * Math.ceil(Math.max(0, left) / MINUTE)) / 3);

/** The price of another task in place of this one: some a day are free, the others take stamina. */
export function changeOf(used: number, task: AdventureTaskRow | undefined) {
  const free = Math.max(0, Sundry.advFlushNum.value - used);
  return { free, price: free ? 0 : (task?.flushVit ?? 0) };
}

// Titles

export const lastTitleLevel = (tp: number) => (Sundry.taskMaxLevel.value as Readonly<Record<number, number>>)[tp] ?? 20;

/** A title that has gained experience. */
export function advance({ tp, lv, ep }: AdventureTitle, gained: number): AdventureTitle {
  const needed = titleBy(tp, lv)?.exp ?? Infinity;
  const left = ep + gained;
  return lv < lastTitleLevel(tp) && left >= needed
    ? advance({ tp, lv: lv + 1, ep: 0 }, left - needed)
    : { tp, lv, ep: left };
}

/** A new player's titles. */
export const firstTitles = (): AdventureTitle[] =>
  [...new Set(AdventureType.map(({ tp }) => tp))].map((tp) => ({ tp, lv: 0, ep: 0 }));

/** What titles add to the hero. */
export function powersOf(titles: readonly AdventureTitle[]): PowersVector {
  const all = noPowers();
  for (const { tp, lv } of titles) {
    const { prop1 = [], prop2 } = titleBy(tp, lv) ?? {};
    for (const bonus of [prop1[0], prop2?.[0]]) {
      const place = powers.findIndex(({ id }) => id === bonus?.id);
      if (bonus && place >= 0) all[place]! += bonus.nm;
    }
  }
  return all;
}
