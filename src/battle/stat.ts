import type { Charactar } from '../hero/Charactar';
import type { CharactarProperties } from '../hero/CharactarProperties';

type NumberKey = {
  [K in keyof CharactarProperties]: CharactarProperties[K] extends number ? K : never;
}[keyof CharactarProperties];

/** A fighter's number property; 0 when it was never set. */
export const stat = (fighter: Charactar, key: NumberKey): number => fighter.propertyByName(key) ?? 0;
