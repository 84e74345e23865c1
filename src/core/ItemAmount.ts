/** So many of an item: in rewards, costs and the bag's changes. */
export interface ItemAmount {
  /** 1 gold, 2 gems, 3 experience, 5 stamina; the others have a row in `Item`. */
  id: number;
  nm: number;
}
