import { powersOf } from '../src/adventure/rules';
import { PetsIllustrated } from '../src/assist/PetsIllustrated';
import { helpOf, sumOf, wisdomOf } from '../src/assist/rules';
import { type PowersVector, powers } from '../src/hero/PowersVector';
import { statsOf, weigh } from '../src/hero/power';
import { companyOf } from '../src/pets/PetBase';
import { CastleBuffType } from '../src/stage/CastlesNew';
import { castleBonus } from '../src/stage/rules';
import { titlesOf } from './features/adventures';
import { castlesOf } from './features/income';
import { helpingPlaces } from './features/petHelp';
import { companionsOf, type Player } from './Player';
import { ownStats } from './strength';

/** The stats that a hero has from the player's achievements, whatever he wears. */
function achieved(player: Player): PowersVector[] {
  const { pets } = player;
  const book = PetsIllustrated.flatMap(({ id, prop }) => (pets[id] ? prop : []));
  const places = helpingPlaces(player).map((place) => helpOf(place, pets[place.pid]));
  const castles = castlesOf({ player });
  return [
    powersOf(titlesOf(player)),
    sumOf([wisdomOf(book), sumOf(places)]),
    powers.map(({ id }) => castleBonus(castles, CastleBuffType.Property, id)) as PowersVector,
  ];
}

/** The combat power of a player's hero, by the same rules as on the client; 0 before he has one. */
export function powerOf(player: Player) {
  const { hero, refined } = player;
  if (!hero) return 0;
  const company = companionsOf(hero, player).map(companyOf);
  return weigh(statsOf([...ownStats(hero, refined), ...achieved(player)], company));
}
