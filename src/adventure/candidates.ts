import { type Id, isAmong } from '../core/tables/Id';
import { Item } from '../core/tables/Item';
import type { ItemAmount } from '../core/tables/ItemAmount';
import { FriendSystem } from '../friends/FriendSystem';
import { UserSystem } from '../net/UserSystem';
import { busyWith } from '../pets/busyWith';
import { powerByPet } from '../pets/PetBase';
import { PetMan } from '../pets/PetMan';
import { AdventureSystem } from './AdventureSystem';
import { Companion } from './AdventureTask';
import { canTakeAlong, petTypeOf } from './rules';

// Whom and what the player could send on an adventure.

const MARKERS: Readonly<Record<string, string>> = {
  TID_TRAVEL: 'TID_TRAVEL_ZT_1',
  TID_DIG: 'TID_DIG_1',
};

/** What a pet does already, as a text. */
export function markerOf(petId: number) {
  if (PetMan.share().isBeside(petId)) return 'PET_SET_1';
  const marker = busyWith(petId);
  return marker && (MARKERS[marker] ?? marker);
}

/** The player's pets for a place, the free ones first. A pet in an assist slot is free. */
export function petsFor(kind: Companion) {
  const isAway = (id: number) => ![undefined, 'PET_ASSIST'].includes(busyWith(id));
  const pets = PetMan.share().pets(petTypeOf(kind));
  return pets.sort((a, b) => Number(isAway(a.id)) - Number(isAway(b.id)));
}

export function friendsAtHome() {
  const away = AdventureSystem.share().getFris() ?? [];
  return FriendSystem.share()
    .friends()
    .filter(({ fuid }) => !isAmong(away, fuid));
}

/** Things that can be taken along, the one that the field asks for first. One that is taken already does not count. */
export const goodsFor = (wish: number, taken: number): ItemAmount[] =>
  Object.entries(UserSystem.share().hostUser()?.mItems ?? {})
    .map(([id, nm]) => ({ id: Number(id), nm: Number(id) === taken ? nm - 1 : nm }))
    .filter(({ id, nm }) => nm > 0 && canTakeAlong(Item.rows[id]?.bag))
    .sort((a, b) => Number(b.id === wish) - Number(a.id === wish));

/** The strength that the server is told; it calculates its own. */
export function toldStrength(tp: Companion, id: Id) {
  if (tp === Companion.Friend) return FriendSystem.share().infoByFriendId(id)?.ca ?? 0;
  const pet = tp === Companion.Item ? undefined : PetMan.share().dataByPetId(Number(id));
  return pet ? powerByPet(pet) : 0;
}
