/** So many of an item: in rewards, costs and the bag's changes. */
export interface ItemAmount {
  /** A row of `Item`, or what `ItemId` names. */
  id: number;
  nm: number;
}
