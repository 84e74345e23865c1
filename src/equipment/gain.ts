import { Item } from '../core/tables/Item';
import { Charactar } from '../hero/Charactar';
import type { Piece } from './pages';
import { Refining, type StatValue } from './Refining';
import { canWear } from './rules';

/** The combat power that a hero would gain by a piece from the player's bag; 0 for other items. */
export function gainOf({ id, refined }: Piece, hero = Charactar.main) {
  const slot = (Item.rows[id]?.equip ?? 0) - 1;
  const resolver = hero?.componentByName('PropsResolver');
  if (slot < 0 || !resolver) return 0;
  return resolver.powerWearing(slot, id, refined) - (hero?.propertyByName('combat_power') ?? 0);
}

/** Whether the player's hero meets the limits of a piece; by default all of them. */
export function canPutOn(id: number, limits: readonly StatValue[] = Refining.rows[id]?.limit ?? []) {
  return canWear(limits, Charactar.main?.componentByName('PropertyPoints')?.attributes() ?? []);
}
