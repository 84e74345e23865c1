import { Companion } from '../../src/adventure/AdventureTask';
import { petTypeOf, placesOf, taskBy } from '../../src/adventure/rules';
import { busyPets } from '../../src/assist/server';
import type { AdventureRecord } from '../../src/net/operations/adventure';
import { dataBy, powerByPet } from '../../src/pets/PetBase';
import type { Adventurer } from './Adventurer';

/** Claims finished adventures, and begins new ones as long as there are free pets. */
export function goOnAdventures(adventurer: Adventurer) {
  const fields = adventurer.ask<{ is: AdventureRecord[] }>('adv_field')?.is ?? [];
  for (const { fid, st } of fields) if (st === 2) adventurer.ask('adv_claim', { id: fid, tp: 1 });
  const { is = [] } = adventurer.ask<{ is: AdventureRecord[] }>('adv_field') ?? {};
  for (const { fid, aid, st } of is) {
    const gs = st === 0 && party(adventurer, placesOf(taskBy(aid)!));
    if (gs) adventurer.ask('adv_begin', { id: fid, gs });
  }
}

/** The weakest free companions for these places; undefined when one is missing. */
function party(adventurer: Adventurer, places: readonly Companion[]) {
  const busy = busyPets(adventurer);
  const pets = Object.values(adventurer.player.pets).filter(({ id }) => !busy.includes(id));
  pets.sort((a, b) => powerByPet(a) - powerByPet(b));
  const friends = places.includes(Companion.Friend) ? friendsAtHome(adventurer) : [];
  const gs = places.flatMap((tp) => {
    const place = pets.findIndex(({ id }) => dataBy(id)?.tp === petTypeOf(tp));
    const pet = place < 0 ? [] : pets.splice(place, 1).map(({ id }) => id);
    return (tp === Companion.Friend ? friends.splice(0, 1) : pet).map((id) => ({ tp, id, ft: 0 }));
  });
  return gs.length === places.length ? gs : undefined;
}

function friendsAtHome(adventurer: Adventurer) {
  const away = adventurer.ask<{ is: number[] }>('adv_friend')?.is ?? [];
  const friends = adventurer.ask<{ is: { fuid: number }[] }>('friend_info')?.is ?? [];
  return friends.map(({ fuid }) => fuid).filter((id) => !away.includes(id));
}
