/** So many of an item: in rewards, costs and the bag's changes. */
export interface ItemAmount {
  /** A row of `Item`, or what `ItemId` names. */
  id: number;
  nm: number;
}

export const amountOf = (items: readonly ItemAmount[], wanted: number) =>
  items.find(({ id }) => id === wanted)?.nm ?? 0;
