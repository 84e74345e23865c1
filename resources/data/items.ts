import type { ItemRow } from '../../src/core/tables/Item';
import { Group, Way } from './good';
import { goods } from './goods';
import { pictureOfWorn } from './pictures';
import { type Worn, worn } from './worn';

const equipmentPage = 1;

/** Smiths sell their best work under the counter; what was found lies along the roads. */
function waysOf({ line, made, quality }: Worn): number[] {
  if (line === 0) return [Way.Stages];
  if (!made) return [Way.Stages, Way.Adventure];
  return quality === 4 ? [Way.Adventure, Way.Forge] : [Way.Adventure];
}

/** The table "data/Item". */
export const items: readonly ItemRow[] = [
  ...goods.map(({ id, group, value = 0, quality, page, ways, looksLike = id }): ItemRow => {
    const way = ways.length ? ways : null;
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
      way,
      equprops: null,
      icon,
    };
  }),
  ...worn.map((thing): ItemRow => {
    const { id, slot, quality } = thing;
    const use = { bag: Group.Equipment, equip: slot, val: 0, max: 1, gem: 0, quality, pageType: equipmentPage };
    return { id, ...use, way: waysOf(thing), equprops: null, icon: pictureOfWorn(thing) };
  }),
].sort((a, b) => a.id - b.id);
