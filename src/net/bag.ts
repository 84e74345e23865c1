import type { ItemRow } from '../core/tables/Item';
import { POINTS } from '../core/tables/ItemId';
import { Sundry } from '../core/tables/Sundry';

type Counts = Readonly<Record<number, number>>;

/** What lies in a player's bag: counts of items, and refined pieces, each a kind of its own. */
export interface Bag {
  items: Counts;
  refined: Counts;
}

/** What there is at all, by id. */
export type ItemRows = Readonly<Record<number, Pick<ItemRow, 'pageType'>>>;

/** Points go to the hero, and currencies are counted with the player. */
export const keptInBag = (id: number, rows: ItemRows) => !POINTS.includes(id) && !!rows[id]?.pageType;

/** Kinds of things, each of which takes a place. */
export const kindsIn = ({ items, refined }: Bag, rows: ItemRows) =>
  Object.keys(items).filter((id) => items[Number(id)]! > 0 && keptInBag(Number(id), rows)).length +
  Object.keys(refined).length;

/** Whether all of these fit in, or any so many of them. Only a new kind needs a place. */
export function hasRoomFor(ids: readonly number[], bag: Bag, rows: ItemRows, atOnce = ids.length) {
  const kinds = new Set(ids.filter((id) => !((bag.items[id] ?? 0) > 0) && keptInBag(id, rows)));
  const added = Math.min(atOnce, kinds.size);
  return !added || kindsIn(bag, rows) + added <= Sundry.knapsackMax.value;
}
