import { powersOf } from '../src/adventure/rules';
import { titlesOf } from '../src/adventure/server';
import { PetsIllustrated } from '../src/assist/PetsIllustrated';
import { helpOf, sumOf, wisdomOf } from '../src/assist/rules';
import { helpingPlaces } from '../src/assist/server';
import { type PowersVector, powers } from '../src/hero/PowersVector';
import { statsOf, weigh } from '../src/hero/power';
import { companyOf } from '../src/pets/PetBase';
import { CastleBuffType } from '../src/stage/CastlesNew';
import { castlesOf } from '../src/stage/income.server';
import { castleBonus } from '../src/stage/rules';
import { companionsOf, type Player } from './Player';
import { ownStats } from './strength';

/** What the player's progress in each room adds to his hero's stats, as the room's `strengthens` does on the client. */
export const strengthening: Readonly<Record<string, (player: Player) => PowersVector>> = {
  adventure: (player) => powersOf(titlesOf(player)),
  assist(player) {
    const book = PetsIllustrated.flatMap(({ id, prop }) => (player.pets[id] ? prop : []));
    const places = helpingPlaces(player).map((place) => helpOf(place, player.pets[place.pid]));
    return sumOf([wisdomOf(book), sumOf(places)]);
  },
  stage(player) {
    const castles = castlesOf({ player });
    return powers.map(({ id }) => castleBonus(castles, CastleBuffType.Property, id)) as PowersVector;
  },
};

/** The combat power of a player's hero, by the same rules as on the client; 0 before he has one. */
export function powerOf(player: Player) {
  const { hero, refined } = player;
  if (!hero) return 0;
  const company = companionsOf(hero, player).map(companyOf);
  const achieved = Object.values(strengthening).map((add) => add(player));
  return weigh(statsOf([...ownStats(hero, refined), ...achieved], company));
}
