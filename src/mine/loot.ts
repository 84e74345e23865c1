import { BasicConfig } from '../core/tables/BasicConfig';
import type { ItemAmount } from '../core/tables/ItemAmount';

/** Goods of the mine as they reach the player: the server says how much the counts stand for. */
export function inHand(items: readonly ItemAmount[]): ItemAmount[] {
  const config = BasicConfig.share();
  const [factor = 0] = [config.contentBy(config.getData().friend_produce_hour) ?? 0].flat() as number[];
  return items.map(({ id, nm }) => ({ id, nm: Math.floor(nm * factor) }));
}
