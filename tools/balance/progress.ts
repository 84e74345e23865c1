/*
 * Sums the powers from the pet book, the titles and the helping pets, and offers them through a
 * room that is joined to the others. The sum is shared by the whole module, so it belongs to the
 * adventurer passed in last, and it stays as it was until the next call.
 */
import { powersOf } from '../../src/adventure/rules';
import { PetsIllustrated } from '../../src/assist/PetsIllustrated';
import { helpOf, sumOf, wisdomOf } from '../../src/assist/rules';
import { joinedRooms, joinRooms } from '../../src/core/room';
import { noPowers } from '../../src/hero/PowersVector';
import type { AdventureTitle } from '../../src/net/operations/adventure';
import type { AssistSlot } from '../../src/net/operations/assist';
import type { Adventurer } from './Adventurer';

let strength = noPowers();
/**
 * Reads the variable at each call, so a new sum takes effect without joining again.
 */
const progress = { components: {}, strengthens: () => strength };

/** Lets the hero be as strong as the player's titles, book and helping pets make him. */
export function growStronger(adventurer: Adventurer) {
  const { pets } = adventurer.player;
  const book = PetsIllustrated.filter(({ id }) => pets[id]).map(({ prop }) => prop[0]);
  const places = adventurer.ask<{ is: AssistSlot[] }>('pet_help_info')?.is ?? [];
  const titles = adventurer.ask<{ is: AdventureTitle[] }>('adv_title')?.is ?? [];
  strength = sumOf([wisdomOf(book), powersOf(titles), ...places.map((slot) => helpOf(slot, pets[slot.pid]))]);
  if (!joinedRooms().includes(progress)) joinRooms([...joinedRooms(), progress]);
}
