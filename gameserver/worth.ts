import { amounts, type ItemAmount, type Pair } from '../src/core/tables/ItemAmount';
import { ItemId } from '../src/core/tables/ItemId';
import { Sundry } from '../src/core/tables/Sundry';
import { Fashion } from '../src/equipment/Fashion';
import { TICKET } from '../src/fruit/rules';
import { Supply } from '../src/raid/rules';

const [BADGE] = Sundry.stageGetIdActivity109.value;

/** What things are worth. Whatever sells or exchanges them takes its prices from here. */

/** In gems, for one of them. */
const GEMS: Readonly<Record<number, number>> = {
  [ItemId.Gem]: 1,
  [ItemId.Gold]: 1 / 25_000,
  [ItemId.Stamina]: 1 / 200,
  [ItemId.Ore]: 1 / 500,
  [ItemId.StrengtheningStone]: 1 / 50,
  [ItemId.StoneChip]: 1 / 10,
  [ItemId.LifeDust]: 1 / 4,
  [ItemId.EvolutionStone]: 1.7,

  // Materials for the smith
  8101: 1 / 8,
  8102: 0.2,
  8103: 0.28,
  8104: 0.45,

  [ItemId.AttributePoint]: 5,
  [ItemId.SkillPoint]: 30,
  [ItemId.TalentPoint]: 50,

  [ItemId.QuickBattleTicket]: 40,
  [ItemId.CallTicket]: 15,
  [TICKET]: 10,
  [BADGE]: 6,

  // Food for pets, and the eggs that they come from
  [ItemId.PetFood]: 1.5,
  3302: 2.5,
  3303: 5.5,
  3304: 10,
  3201: 50,
  3202: 80,
  3203: 100,
  3208: 150,
  3205: 250,
  3209: 300,
  3206: 800,

  // Pieces of festive outfits
  ...Object.fromEntries(Fashion.flatMap(({ patch }) => patch.map((piece) => [piece, 25]))),

  [Supply.shell]: 6,
  [Supply.permit]: 40,
  [Supply.sight]: 10,
  [Supply.poster]: 50,
  3003: 6,
  [ItemId.RenameCard]: 100,
  [ItemId.FigureCard]: 100,
};

function gemsOf(id: number) {
  const gems = GEMS[id];
  if (!gems) throw new Error(`nobody knows what ${id} is worth`);
  return gems;
}

export const worthOf = (...things: readonly ItemAmount[]) =>
  things.reduce((sum, { id, nm }) => sum + nm * gemsOf(id), 0);

/** How many of a thing are worth so many gems. */
export const amountFor = (id: number, gems: number) => Math.max(1, Number((gems / gemsOf(id)).toPrecision(2)));

/** Rounds a price to tens. */
const tens = (price: number) => Math.max(10, 10 * Math.round(price / 10));

/** The price in gems; `share` is the part of their worth that is asked. */
export const gemsFor = (things: readonly ItemAmount[], share = 1) => tens(worthOf(...things) * share);

/** How many arena points are asked for what is worth one gem. */
const POINTS_PER_GEM = 4;
export const pointsFor = (...things: readonly ItemAmount[]) => tens(worthOf(...things) * POINTS_PER_GEM);

/** An exchange asks for less than the things are worth. */
const CHEAPER = 0.8;

/** How much of another thing an exchange asks for these. */
export function askedFor(id: number, ...things: readonly Pair[]): ItemAmount {
  const count = (worthOf(...amounts(...things)) * CHEAPER) / gemsOf(id);
  return { id, nm: Math.ceil(Number(count.toPrecision(2))) };
}
