import type { ItemAmount } from '../core/tables/ItemAmount';
import type { Bag } from '../net/bag';
import { type HeroRecord, SLOTS } from '../net/records';
import { strengthening } from './Equs';
import { Fashion } from './Fashion';
import { type DrawingRow, Make, type Recipe, TravelStoreItem } from './Make';
import { isWorn, type Piece } from './pages';
import { attributesOf, LAST_LEVEL, type PieceRows, rankOf, refiningOf, statOf, wearingOf } from './stats';

/*
 * The rules of what heroes wear, and of the slots that it is worn in. Slots count from 0, as in a hero's record.
 */

// Wearing

/** Whether a hero with these attributes can carry a piece that asks for so much of some stats. */
export const canWear = (asked: readonly { id: number; nm: number }[], attributes: readonly number[]) =>
  asked.every(({ id, nm }) => statOf(attributes, id) >= nm);

export const wornBy = (hero: HeroRecord): Piece[] =>
  SLOTS.map(([, item], slot) => ({ id: hero[item], refined: !!hero.ds[slot] }));

/**
 * Puts a piece on: what changes of the hero, or nothing when he does not have it or is too weak for it. What he wears
 * already he can also carry refined, even if he has become too weak to put it on anew.
 */
export function wear(hero: HeroRecord, bag: Bag, slot: number, { id, refined }: Piece, rows: PieceRows) {
  const [, item] = SLOTS[slot]!;
  const has = refined ? id in bag.refined : (bag.items[id] ?? 0) > 0;
  const attributes = attributesOf(hero, wearingOf(hero, bag.refined), rows);
  if (!has || (hero[item] !== id && !canWear(rows[id]?.limit ?? [], attributes))) return undefined;
  return { [item]: id, ds: hero.ds.map((flag, index) => (index === slot ? (refined ? 1 : 0) : flag)) };
}

// Event outfits

/** All pieces of one become that one: the player's items as they are then, and what was made of them. */
export function joinPieces(items: Bag['items']) {
  const whole = Fashion.filter(({ id, patch }) => !items[id] && patch.every((piece) => items[piece]));
  const left = whole.flatMap(({ patch }) => patch).map((piece) => [piece, items[piece]! - 1]);
  const made = whole.map(({ id }) => id);
  return { made, items: { ...items, ...Object.fromEntries([...left, ...made.map((id) => [id, 1])]) } as Bag['items'] };
}

/** The one that a hero wears over everything: the best that his player has, 0 without any. */
export const outfitOver = (items: Bag['items']) => Fashion.findLast(({ id }) => items[id])?.id ?? 0;

// Strengthening

/** What the next level of a slot costs; nothing at the last one. */
export function strengtheningCost(slot: number, level: number): ItemAmount | undefined {
  const [, grade, star] = rankOf(level);
  return level < LAST_LEVEL ? strengthening[slot]?.[grade - 1]?.upgradeitems[star] : undefined;
}

// Refining

/** So many pieces at most go into another one at once. */
export const MATERIALS = 6;

/** What is melted down: plain pieces with their number, and refined ones. */
export interface Materials {
  gs: readonly ItemAmount[];
  ss: readonly number[];
}

/** A plain piece is worth what its kind is, a refined one all that has gone into it. */
export const worthOf = ({ id, refined }: Piece, bag: Bag, rows: PieceRows) =>
  (refined ? bag.refined[id] : rows[id]?.exp) ?? 0;

/** Whether a refined piece can still get better. */
export const canRefine = (id: number, experience: number, rows: PieceRows) =>
  refiningOf(rows[id], experience)[0] < (rows[id]?.upExp.length ?? 0);

/**
 * Melts pieces down for another one: the bag as it is then, or nothing when that cannot be done. Who has no refined piece
 * of the kind gives a plain one for it, the worn one first. What the hero wears is no material.
 */
export function refine(bag: Bag, worn: readonly Piece[], target: number, { gs, ss }: Materials, rows: PieceRows) {
  const items = { ...bag.items };
  const refined = { ...bag.refined };
  const isNew = !(target in refined);
  const count = gs.reduce((sum, { nm }) => sum + nm, ss.length);
  if (!count || count > MATERIALS || !canRefine(target, refined[target] ?? 0, rows)) return undefined;
  if (isNew) items[target] = (items[target] ?? 0) - 1;
  let experience = refined[target] ?? 0;
  for (const { id, nm } of gs) {
    items[id] = (items[id] ?? 0) - nm;
    experience += nm * worthOf({ id, refined: false }, bag, rows);
  }
  for (const id of ss) {
    if (id === target || !(id in refined) || isWorn({ id, refined: true }, worn)) return undefined;
    experience += worthOf({ id, refined: true }, bag, rows);
    delete refined[id];
  }
  const kept = (id: number) => Number(isWorn({ id, refined: false }, worn) && !(isNew && id === target));
  const given = gs.map(({ id }) => id);
  if (isNew) given.push(target);
  if (given.some((id) => !rows[id] || (items[id] ?? 0) < kept(id))) return undefined;
  refined[target] = experience;
  return { items, refined };
}

// Forging

/** What a player of this level can have made. */
export const recipesFor = (kind: Recipe['itemType'], level: number) =>
  [...Make.values()].filter(({ itemType, castlelv }) => itemType === kind && castlelv <= level);

/** What keeps the smith from making it. */
export function lacking({ draw, items }: Recipe, owned: Bag['items']): 'drawing' | 'material' | undefined {
  const short = items.filter(({ id, nm }) => (owned[id] ?? 0) < nm);
  if (short.some(({ id }) => id === draw)) return 'drawing';
  return short.length ? 'material' : undefined;
}

/** What the merchant sells to a player of this level. */
export const drawingsFor = (level: number) => TravelStoreItem.filter(({ castle }) => castle <= level);

/** Castles lower the price by a share. */
export const drawingPrice = ({ gold }: DrawingRow, discount: number) => Math.ceil(gold * (1 - discount));
