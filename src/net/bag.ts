import type { ItemRow } from '../core/tables/Item';
import { POINTS } from '../core/tables/ItemId';
import { Sundry } from '../core/tables/Sundry';

type Counts = Readonly<Record<number, number>>;

/** What lies in a player's bag: counts of items, and refined pieces, each a kind of its own. */
export interface Bag {
  items: Counts;
  refined: Counts;
}

export type ItemRows = Readonly<Record<number, Pick<ItemRow, 'pageType'>>>;

/** Whether an item takes a place in the bag. Points go to the hero, and currencies are fields of the player. */
export const keptInBag = (id: number, rows: ItemRows) => !POINTS.includes(id) && !!rows[id]?.pageType;

/** The number of taken places: each kind of item and each refined piece takes one. */
export const kindsIn = ({ items, refined }: Bag, rows: ItemRows) =>
  Object.keys(items).filter((id) => items[Number(id)]! > 0 && keptInBag(Number(id), rows)).length +
  Object.keys(refined).length;

/** Whether there is room for these items, of which at most `atOnce` come. Only a new kind needs a place. */
export function hasRoomFor(ids: readonly number[], bag: Bag, rows: ItemRows, atOnce = ids.length) {
  const kinds = new Set(ids.filter((id) => !((bag.items[id] ?? 0) > 0) && keptInBag(id, rows)));
  const added = Math.min(atOnce, kinds.size);
  return !added || kindsIn(bag, rows) + added <= Sundry.knapsackMax.value;
}
