import { items } from '../resources/data/items';

const itemRows = new Map(items.map((row) => [row.id, row]));

/** The item's row in the table that the client loads as "data/Item". */
export const itemRow = (id: number) => itemRows.get(id);
