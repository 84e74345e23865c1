import { items } from '../resources/data/items';
import { Item } from '../src/core/tables/Item';

// The client loads this table at the login; the server has it from the start, so that both obey the same rules.
Item.replace(Object.fromEntries(items.map((row) => [row.id, row])));

export const itemRow = (id: number) => Item.rows[id];
