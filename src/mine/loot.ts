import { BasicConfig } from '../core/tables/BasicConfig';
import type { ItemAmount } from '../core/tables/ItemAmount';

/** Goods of the mine in the amounts that the player receives: each count times the server's factor. */
export function inHand(items: readonly ItemAmount[]): ItemAmount[] {
  const config = BasicConfig.share();
  const [factor = 0] = config.contentBy(config.getData().friend_produce_hour) ?? [];
  return items.map(({ id, nm }) => ({ id, nm: Math.floor(nm * factor) }));
}
