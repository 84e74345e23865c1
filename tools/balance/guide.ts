/*
 * Sends a fixed set of requests after the wins of stages 1, 2 and 3, looked up by the player's
 * current `lv`; at any other stage nothing happens. No entry remembers that it has run, so a
 * second call at the same stage sends its requests again.
 */
import { EQUIPMENT_CHAPTER } from '../../src/account/server';
import { SkillType } from '../../src/core/tables/Enum';
import { FIRST_FIND } from '../../src/equipment/ids';
import { Way } from '../../src/petcall/rules';
import { dataBy } from '../../src/pets/PetBase';
import { PetType } from '../../src/pets/Pets';
import type { Adventurer } from './Adventurer';

/** What the guide makes every newcomer do, by the stage that he has just won. */
const chapters: Readonly<Record<number, (adventurer: Adventurer) => void>> = {
  1(adventurer) {
    adventurer.ask('hero_assign_prop', { op: 0, pr: { sth: 1 } });
    adventurer.ask('hero_assign_skill_talent', { tp: 1, id: SkillType.Double, va: 1 });
  },
  2(adventurer) {
    adventurer.ask('luck_draw_do', { way: Way.Ten });
    const pets = Object.values(adventurer.player.pets);
    // Looked up after the draw, so that new pets count. The order is ground, then fly, with 0 for
    // a type without a pet.
    const ids = [PetType.GROUND, PetType.FLY].map((type) => pets.find(({ id }) => dataBy(id)?.tp === type)?.id ?? 0);
    adventurer.ask('pet_st', { ids });
    adventurer.ask('pet_up_star', { id: ids[0] });
  },
  3(adventurer) {
    adventurer.ask('user_base_up', { spd: EQUIPMENT_CHAPTER });
    adventurer.ask('use_item', { id: FIRST_FIND });
  },
};

export const beLed = (adventurer: Adventurer) => chapters[adventurer.player.user.lv]?.(adventurer);
