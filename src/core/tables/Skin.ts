import { JsonTable } from './JsonTable';

/** How a piece of equipment looks on a figure. */
export interface SkinRow {
  /** The item's id. */
  id: number;
  itemId: number;
  /** 1 to 6, as the item's slot. */
  part: number;
  rangedType: number;
  /** The figure's slots that it dresses. */
  solt: readonly string[];
  /** What it shows in each of them, "empty" for nothing; null when it shows nothing at all. */
  picture: readonly string[] | null;
}

export const Skin = new JsonTable<SkinRow>('Skin');
