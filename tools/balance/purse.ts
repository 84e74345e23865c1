import { companionsOf } from '../../gameserver/Player';
import { ItemId } from '../../src/core/tables/ItemId';
import { HOUR } from '../../src/core/time';
import { drawingsFor } from '../../src/equipment/rules';
import { dataBy } from '../../src/pets/PetBase';
import { skillCost } from '../../src/pets/rules';
import { incomeOf } from '../../src/stage/income.server';
import type { Adventurer } from './Adventurer';

const NIGHT = 10 * HOUR;

/** The gold that a night on the road brings, and the prices of what the player wants to buy. */
export function purseOf(adventurer: Adventurer) {
  const { level, player } = adventurer;
  const skills = companionsOf(player.hero!, player).flatMap((pet) =>
    dataBy(pet.id)!.skills.flatMap(({ id, grade }) => (pet.gd >= grade ? skillCost(pet, id) : [])),
  );
  return {
    night: incomeOf(adventurer, ItemId.Gold, NIGHT),
    /** The next level of a skill of the pets beside him. */
    skill: Math.min(...skills),
    /** The price of the merchant's best drawing. */
    drawing: Math.max(0, ...drawingsFor(level).map(({ gold }) => gold)),
  };
}
