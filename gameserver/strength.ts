import { attributesOf, equipmentAdds, wearingOf } from '../src/equipment/stats';
import { Charactars } from '../src/hero/Charactars';
import { type PowersVector, powers } from '../src/hero/PowersVector';
import { attributesAdd, statsOf, weigh } from '../src/hero/power';
import type { HeroRecord, PetRecord } from '../src/net/records';
import { companyOf } from '../src/pets/PetBase';
import { pieceRows } from './tables';

/** The stats of a hero from his figure, his attributes and his equipment. */
export function ownStats(hero: HeroRecord, refined: Readonly<Record<number, number>> = {}): PowersVector[] {
  const born = powers.map(({ key }) => Charactars[hero.hid]![key]) as PowersVector;
  const wearing = wearingOf(hero, refined);
  const grown = attributesAdd(attributesOf(hero, wearing, pieceRows));
  return [born, grown, equipmentAdds(wearing, hero.fh, pieceRows)];
}

/**
 * The strength of a hero in duels, with the pets beside him. The player's achievements do not count: there they would
 * help both heroes alike.
 */
export const strengthOf = (hero: HeroRecord, refined?: Readonly<Record<number, number>>) =>
  weigh(statsOf(ownStats(hero, refined), ((hero.pets ?? []) as PetRecord[]).map(companyOf)));
