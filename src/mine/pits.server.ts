import type { Act } from '../../gameserver/Act';
import { Code, refuse } from '../../gameserver/codes';
import { did } from '../../gameserver/deeds';
import { daily, perPlayer } from '../../gameserver/perPlayer';
import type { ItemAmount } from '../core/tables/ItemAmount';
import { ItemId } from '../core/tables/ItemId';
import { TICKET } from '../fruit/rules';
import { Supply } from '../raid/rules';
import { DAILY, type Digger, LAST_PIT, MINE_LEVEL, oreOfShift, PITS, SHIFT } from './rules';

/** Who digs in the pits of a player's mine, and how much of the day is used. */

interface Shift {
  id: number;
  isPet: boolean;
  name: string;
  end: number;
  /** What it brings in the end. */
  goods: ItemAmount[];
}

export const mineOf = perPlayer('mine', () => ({ hasLastPit: false, shifts: {} as Record<number, Shift> }));
export const mineToday = daily('mineToday', () => ({
  ...{ shifts: 0, talks: 0, earlyEnds: 0, draws: 0, ore: 0 },
  /** The ids of those whom the player can win now. */
  opponents: [] as number[],
}));

type Now = Pick<Act, 'player' | 'now'>;

/** Milliseconds by which the clocks of phones may be fast. */
const FAST = 2000;
export const isDone = ({ end }: Shift, { now }: Now) => end <= now + FAST;

/** The ids of the guests who dig. */
export const guestsOf = (act: Act) => Object.values(mineOf(act).shifts).flatMap(({ id, isPet }) => (isPet ? [] : id));

/** The pets that dig now. They are free when their shift is over, even if the ore was not fetched. */
export const diggingPets = (act: Now) =>
  Object.values(mineOf(act).shifts).flatMap((shift) => (shift.isPet && !isDone(shift, act) ? shift.id : []));

/** Writes into the hero's record which pets are in the mine. */
export function tellPets(act: Act) {
  const { hero } = act.player;
  const pets = diggingPets(act);
  if (hero && hero.ppid.join() !== pets.join()) hero.ppid = pets;
}

/** Below its level the mine takes nobody in, and sells nothing. */
export function needMine(act: Act) {
  if (act.player.user.ca < MINE_LEVEL) refuse(Code.levelTooLow);
}

/** The pit, if somebody can begin to dig there now. */
export function freePit(act: Act, pit: number) {
  const { hasLastPit, shifts } = mineOf(act);
  needMine(act);
  if (mineToday(act).shifts >= DAILY.shifts) refuse(Code.failed);
  const isOpen = PITS.some((open) => open === pit) && (pit !== LAST_PIT || hasLastPit);
  return isOpen && !shifts[pit] ? pit : refuse(Code.failed);
}

/** The chance that a shift also brings one of these. */
const LUCK = 0.3;
const FINDS = [
  { id: Supply.sight, nm: 3 },
  { id: Supply.shell, nm: 2 },
  { id: TICKET, nm: 1 },
];

export function beginShift(act: Act, pit: number, digger: Digger & Pick<Shift, 'id' | 'name'>) {
  const { id, isPet, name } = digger;
  const goods: ItemAmount[] = [{ id: ItemId.Ore, nm: oreOfShift(digger) }];
  if (act.random() < LUCK) goods.push(act.pick(FINDS));
  mineOf(act).shifts[freePit(act, pit)] = { id, isPet, name, end: act.now + SHIFT, goods };
  mineToday(act).shifts++;
  did(act, 'dig');
  tellPets(act);
}
