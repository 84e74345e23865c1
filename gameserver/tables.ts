import { items } from '../resources/data/items';
import { refining } from '../resources/data/refining';
import type { ItemRow } from '../src/core/tables/Item';
import type { PieceRows } from '../src/equipment/stats';

/** The table that the client loads as "data/Item". */
export const itemRows: Readonly<Record<number, ItemRow>> = Object.fromEntries(items.map((row) => [row.id, row]));

export const itemRow = (id: number) => itemRows[id];

/** The table that the client loads as "data/Refining". */
export const pieceRows: PieceRows = Object.fromEntries(refining.map((row) => [row.itemId, row]));
