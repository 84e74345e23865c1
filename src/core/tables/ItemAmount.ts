/** So many of an item: in rewards, costs and the bag's changes. */
export interface ItemAmount {
  /** A row of `Item`, or what `ItemId` names. */
  id: number;
  nm: number;
}

export const amountOf = (items: readonly ItemAmount[], wanted: number) =>
  items.find(({ id }) => id === wanted)?.nm ?? 0;

/** All amounts in one list, each thing once. */
export function merged(lists: readonly (readonly ItemAmount[])[]): ItemAmount[] {
  const sums = new Map<number, number>();
  for (const { id, nm } of lists.flat()) sums.set(id, (sums.get(id) ?? 0) + nm);
  return [...sums].map(([id, nm]) => ({ id, nm }));
}

/** An amount as tables write it. */
export type Pair = readonly [id: number, nm: number];
export const amounts = (...pairs: readonly Pair[]): ItemAmount[] => pairs.map(([id, nm]) => ({ id, nm }));
