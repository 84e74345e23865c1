import { busyPets } from '../../gameserver/features/petHelp';
import { itemRow } from '../../gameserver/tables';
import { Way } from '../../src/petcall/rules';
import { dataBy, powerByPet } from '../../src/pets/PetBase';
import { PetBorn } from '../../src/pets/PetBorn';
import { PetType } from '../../src/pets/Pets';
import type { Adventurer } from './Adventurer';

const HATCH = 1;
/** The group of items that pets eat. */
const FOOD = 15;

/** Takes the strongest pets along, and gives all that pets can use to these two. */
export function careForPets(adventurer: Adventurer) {
  hatch(adventurer);
  // Whatever is free, or has a ticket.
  for (const way of [Way.Ten, Way.One]) while (adventurer.ask('luck_draw_do', { way }));
  const [ground = [], fly = []] = [PetType.GROUND, PetType.FLY].map((type) => free(adventurer, type));
  // Somebody has to go on adventures.
  adventurer.ask('pet_st', { ids: [ground, fly].map((pets) => (pets.length > 1 ? pets[0] : 0)) });
  for (const [id] of [ground, fly]) {
    if (!id) continue;
    for (const food of things(adventurer, (item) => itemRow(item)?.bag === FOOD))
      adventurer.ask('pet_up_lv', { id, gid: food, nm: adventurer.player.items[food] });
    while (adventurer.ask('pet_up_grade', { id }));
    while (adventurer.ask('pet_up_star', { id }));
  }
  for (const { id, nm } of Object.values(adventurer.player.pets))
    if (id !== ground[0] && id !== fly[0] && nm) adventurer.ask('pet_decompose', { id, nm });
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

/** Who could go along with the hero, the strongest first. */
function free(adventurer: Adventurer, type: PetType) {
  const { hero, pets } = adventurer.player;
  const busy = busyPets(adventurer).filter((id) => !hero!.pids.includes(id));
  const found = Object.values(pets).filter(({ id }) => dataBy(id)?.tp === type && !busy.includes(id));
  return found.sort((a, b) => powerByPet(b) - powerByPet(a)).map(({ id }) => id);
}
