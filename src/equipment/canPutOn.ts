import { Charactar } from '../hero/Charactar';
import { Refining, type StatValue } from './Refining';
import { canWear } from './rules';

/** Whether the player's hero meets the limits of a piece; by default all of them. */
export function canPutOn(id: number, limits: readonly StatValue[] = Refining.rows[id]?.limit ?? []) {
  return canWear(limits, Charactar.main?.componentByName('PropertyPoints')?.attributes() ?? []);
}
