import { JsonTable } from './JsonTable';

/** One kind of item. Its name and description are the texts "TID_ITEM_" and "TID_ITEM_DESC_" with its id. */
export interface ItemRow {
  id: number;
  /** The item's group, 1 to 15: 12 is never marked as new, 13 are eggs, 15 is pet food. */
  bag: number;
  /** The equipment slot, 1 to 6; 0 for what is not worn. */
  equip: number;
  /** What one of it is worth to its own use, like the experience that a pet food gives. */
  val: number;
  max: number;
  gem: number;
  /** 1 to 5. */
  quality: number;
  /** The page of the bag (`PageType`); 0 for what is not kept there. */
  pageType: number;
  /** Where it can be got: each the text "TID_GET_WAY_" with the number. */
  way: readonly number[] | null;
  /** What it adds to its wearer. */
  equprops: readonly unknown[] | null;
  /** Its picture's name. */
  icon: string;
}

export const Item = new JsonTable<ItemRow>('Item');
