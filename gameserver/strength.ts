import { attributesOf, equipmentAdds, wearingOf } from '../src/equipment/stats';
import { Charactars } from '../src/hero/Charactars';
import { type PowersVector, powers } from '../src/hero/PowersVector';
import { attributesAdd, statsOf, weigh } from '../src/hero/power';
import type { HeroRecord, PetRecord } from '../src/net/records';
import { companyOf } from '../src/pets/PetBase';
import { pieceRows } from './tables';

/** What a hero has by birth, by his attributes, and by what he wears. */
export function ownStats(hero: HeroRecord, refined: Readonly<Record<number, number>> = {}): PowersVector[] {
  const born = powers.map(({ key }) => Charactars[hero.hid]![key]) as PowersVector;
  const wearing = wearingOf(hero, refined);
  const grown = attributesAdd(attributesOf(hero, wearing, pieceRows));
  return [born, grown, equipmentAdds(wearing, hero.fh, pieceRows)];
}

/**
 * How strong a hero is by himself, with the pets that come along. That decides over a duel: what the player has achieved
 * besides helps every hero whom he sees, friend or foe.
 */
export const strengthOf = (hero: HeroRecord, refined?: Readonly<Record<number, number>>) =>
  weigh(statsOf(ownStats(hero, refined), ((hero.pets ?? []) as PetRecord[]).map(companyOf)));
