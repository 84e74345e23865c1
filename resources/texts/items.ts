import { Suits } from '../../src/equipment/Suits';
import { goods } from '../data/goods';
import { worn } from '../data/worn';

/** Names of items and sets. Worn things are described by their numbers alone. */
export default Object.fromEntries([
  ...goods.flatMap(({ id, name, description }) => [
    [`TID_ITEM_${id}`, name],
    [`TID_ITEM_DESC_${id}`, description],
  ]),
  ...worn.map(({ id, name }) => [`TID_ITEM_${id}`, name]),
  ...Object.values(Suits).map(({ id, name }) => [`TID_SUIT_NAME_${id}`, name]),
]);
