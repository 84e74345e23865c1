import type { Player } from '../../gameserver/Player';
import { itemRow } from '../../gameserver/tables';
import { PetLoader } from '../../src/companion/PetLoader';
import { Node } from '../../src/engine';
import { Origin, pieceOf } from '../../src/equipment/ids';
import { Refining } from '../../src/equipment/Refining';
import { canWear } from '../../src/equipment/rules';
import type { Charactar } from '../../src/hero/Charactar';
import { SpineCreator } from '../../src/hero/SpineCreator';
import { type HeroRecord, SLOTS } from '../../src/net/records';

/** How many pieces are tried on for each slot. */
const CHOICE = 5;

function look<T>(hero: HeroRecord, level: number, at: (figure: Charactar) => T) {
  const creator = SpineCreator.share();
  const figure = creator.createHeroByData(hero, new Node(), { ca: level, ps: [] });
  PetLoader.share().loadFromData(figure, hero.pets ?? [], false, null, null);
  const seen = at(figure);
  creator.freeHero(figure);
  return seen;
}

export const statOf = (stat: 'combat_power' | 'healt', hero: HeroRecord, level: number) =>
  look(hero, level, (figure) => figure.propertyByName(stat) ?? 0);
const powerOf = (hero: HeroRecord, level: number) => statOf('combat_power', hero, level);

const worth = (item: number) => Refining.rows[item]?.prop1[0]?.nm ?? 0;

/** The share of his power that a hero gains by a piece. */
export function gainOf({ hero, user }: Player, id: number) {
  const [, worn] = SLOTS[itemRow(id)!.equip - 1]!;
  return powerOf({ ...hero!, [worn]: id }, user.ca) / powerOf(hero!, user.ca) - 1;
}

/** The number of slots with a forged piece. */
export const smithsWorkOn = ({ hero }: Player) =>
  SLOTS.filter(([, worn]) => pieceOf(hero![worn])?.origin === Origin.Smith).length;

/** Wears the pieces that make the hero strongest, of those that he can wear. Worse ones go to the smith. */
export function dress({ hero, items, user }: Player) {
  if (!hero) return;
  const attributes = look(hero, user.ca, (figure) => figure.componentByName('PropertyPoints')?.attributes() ?? []);
  const fits = (id: number) => canWear(Refining.rows[id]?.limit ?? [], attributes);
  const bag = Object.keys(items).map(Number);
  for (const [index, [, worn]] of SLOTS.entries()) {
    const own = bag.filter((id) => itemRow(id)?.equip === index + 1);
    const best = own.filter((id) => items[id] && fits(id)).sort((a, b) => worth(b) - worth(a));
    for (const id of best.slice(0, CHOICE)) {
      if (powerOf({ ...hero, [worn]: id }, user.ca) > powerOf(hero, user.ca)) hero[worn] = id;
    }
    for (const id of own) if (worth(id) <= worth(hero[worn])) delete items[id];
  }
}
