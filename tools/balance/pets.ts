import { itemRow } from '../../gameserver/tables';
import { busyPets } from '../../src/assist/server';
import type { AssistSlot } from '../../src/net/operations/assist';
import type { PetRecord } from '../../src/net/records';
import { Way } from '../../src/petcall/rules';
import { dataBy, powerByPet } from '../../src/pets/PetBase';
import { PetBorn } from '../../src/pets/PetBorn';
import { growRank, PetType } from '../../src/pets/Pets';
import { FOOD, skillCost } from '../../src/pets/rules';
import type { Adventurer } from './Adventurer';

const HATCH = 1;
/** Pieces of food that are given at once. */
const PLATE = 5;
/** Buys so many tickets at this price in gems, as long as `SAVED` gems are left. */
const TICKETS = 10;
const PRICE = 20;
const SAVED = 200;

/** Calls and hatches pets, takes the two most gifted ones along, and raises these. */
export function careForPets(adventurer: Adventurer) {
  hatch(adventurer);
  callPets(adventurer);
  const pets = chosen(adventurer);
  adventurer.ask('pet_st', { ids: pets.map((id) => id ?? 0) });
  const ids = pets.filter((id) => id !== undefined);
  if (!ids.length) return;
  feed(adventurer, ids);
  for (const id of ids) while (adventurer.ask('pet_up_grade', { id }));
  evenly(
    adventurer,
    ids,
    ({ star }) => star,
    (id) => adventurer.ask('pet_up_star', { id }),
  );
  sendToPlaces(adventurer);
  for (const { id, nm } of Object.values(adventurer.player.pets))
    if (nm && !ids.includes(id)) adventurer.ask('pet_decompose', { id, nm });
}

const things = ({ player: { items } }: Adventurer, wanted: (item: number) => boolean) =>
  Object.keys(items)
    .map(Number)
    .filter((item) => items[item] && wanted(item));

function hatch(adventurer: Adventurer) {
  adventurer.ask('finish_task', { tp: HATCH });
  const [egg] = things(adventurer, (item) => item in PetBorn);
  if (egg) adventurer.ask('begin_task', { tp: HATCH, gid: egg });
}

function callPets(adventurer: Adventurer) {
  const buys = () => adventurer.player.user.gm >= SAVED + TICKETS * PRICE;
  while (buys() && adventurer.ask('buy_pet_item', { nm: TICKETS }));
  for (const way of [Way.Ten, Way.One]) while (adventurer.ask('luck_draw_do', { way }));
}

/** Free pets of a type, and those beside the hero: the most gifted first, and of equals the strongest. */
function free(adventurer: Adventurer, type: number) {
  const { hero, pets } = adventurer.player;
  const busy = busyPets(adventurer).filter((id) => !hero!.pids.includes(id));
  const found = Object.values(pets).filter(({ id }) => dataBy(id)?.tp === type && !busy.includes(id));
  return found.sort((a, b) => growRank(b.id) - growRank(a.id) || powerByPet(b) - powerByPet(a)).map(({ id }) => id);
}

/** The best pet of each type, if another one is left for adventures. */
const chosen = (adventurer: Adventurer) =>
  [PetType.GROUND, PetType.FLY].map((type) => {
    const pets = free(adventurer, type);
    return pets.length > 1 ? pets[0] : undefined;
  });

/** Raises the pets evenly, always the one that is furthest behind, until none can be raised any more. */
function evenly(
  adventurer: Adventurer,
  ids: readonly number[],
  far: (pet: PetRecord) => number,
  raise: (id: number) => unknown,
) {
  const left = new Set(ids);
  while (left.size) {
    const { pets } = adventurer.player;
    const [id = 0] = [...left].sort((a, b) => far(pets[a]!) - far(pets[b]!));
    if (!raise(id)) left.delete(id);
  }
}

function feed(adventurer: Adventurer, ids: readonly number[]) {
  for (const gid of things(adventurer, (item) => itemRow(item)?.bag === FOOD))
    evenly(
      adventurer,
      ids,
      ({ lv }) => lv,
      (id) => adventurer.ask('pet_up_lv', { id, gid, nm: PLATE }),
    );
}

/** Buys skill levels for the pets beside him, always the cheapest one, up to a price. */
export function train(adventurer: Adventurer, most = Infinity) {
  const { player } = adventurer;
  const open = player.hero!.pids.flatMap((id) => (dataBy(id)?.skills ?? []).map((skill) => ({ id, sid: skill.id })));
  const costOf = ({ id, sid }: (typeof open)[0]) => skillCost(adventurer.player.pets[id]!, sid);
  while (open.length) {
    open.sort((a, b) => costOf(a) - costOf(b));
    if (costOf(open[0]!) > most) return;
    if (!adventurer.ask('pet_skill_up_lv', open[0])) open.shift();
  }
}

/** Polishes while that is free, and fills the places of helping pets, but keeps some of each type free. */
function sendToPlaces(adventurer: Adventurer) {
  const { is = [] } = adventurer.ask<{ is: AssistSlot[] }>('pet_help_info') ?? {};
  for (const { id, tp, pid } of is) {
    const [, , pet] = free(adventurer, tp);
    if (!pid && pet) adventurer.ask('pet_help_replace', { id, pid: pet });
  }
}
