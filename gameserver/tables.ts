import { items } from '../resources/data/items';
import type { ItemRow } from '../src/core/tables/Item';

/** The table that the client loads as "data/Item". */
export const itemRows: Readonly<Record<number, ItemRow>> = Object.fromEntries(items.map((row) => [row.id, row]));

export const itemRow = (id: number) => itemRows[id];
