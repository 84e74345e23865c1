import type { ItemRow } from '../../src/core/tables/Item';
import { Group } from './good';
import { goods } from './goods';
import { pictureOfWorn } from './pictures';
import { waysTo } from './ways';
import { worn } from './worn';

const equipmentPage = 1;

/** Undefined for an item that cannot be got. */
function wayOf(id: number, others?: readonly number[]) {
  const ways = waysTo(id, others);
  return ways.length ? ways : null;
}

/** The table "data/Item". */
export const items: readonly ItemRow[] = [
  ...goods.map(({ id, group, value = 0, quality, page, ways, looksLike = id }): ItemRow => {
    const icon = `item${looksLike}`;
    return {
      id,
      bag: group,
      equip: 0,
      val: value,
      max: 99,
      gem: 0,
      quality,
      pageType: page,
      way: wayOf(id, ways),
      equprops: null,
      icon,
    };
  }),
  ...worn.map((thing): ItemRow => {
    const { id, slot, quality } = thing;
    const use = { bag: Group.Equipment, equip: slot, val: 0, max: 1, gem: 0, quality, pageType: equipmentPage };
    return { id, ...use, way: wayOf(id), equprops: null, icon: pictureOfWorn(thing) };
  }),
].sort((a, b) => a.id - b.id);
