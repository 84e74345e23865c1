import { Item } from '../core/tables/Item';
import { POINTS } from '../core/tables/ItemId';
import { Sundry } from '../core/tables/Sundry';

type Counts = Readonly<Record<number, number>>;

/** What lies in a player's bag: counts of items, and refined pieces, each a kind of its own. */
export interface Bag {
  items: Counts;
  refined: Counts;
}

/** Points go to the hero, and currencies are counted with the player. */
export const keptInBag = (id: number) => !POINTS.includes(id) && !!Item.rows[id]?.pageType;

/** Kinds of things, each of which takes a place. */
export const kindsIn = ({ items, refined }: Bag) =>
  Object.keys(items).filter((id) => items[Number(id)]! > 0 && keptInBag(Number(id))).length +
  Object.keys(refined).length;

/** Whether all of these fit in. Only a new kind needs a place. */
export function hasRoomFor(bag: Bag, ...ids: readonly number[]) {
  const added = new Set(ids.filter((id) => !((bag.items[id] ?? 0) > 0) && keptInBag(id))).size;
  return !added || kindsIn(bag) + added <= Sundry.knapsackMax.value;
}
