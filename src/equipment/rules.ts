import type { ItemAmount } from '../core/tables/ItemAmount';
import type { Bag } from '../net/bag';
import { type HeroRecord, SLOTS } from '../net/records';
import { strengthening } from './Equs';
import { Fashion } from './Fashion';
import { type DrawingRow, Make, type Recipe, TravelStoreItem } from './Make';
import { isWorn, type Piece } from './pages';
import { attributesOf, LAST_SLOT_LEVEL, type PieceRows, rankOf, refiningOf, statOf, wearingOf } from './stats';

/*
 * The rules of equipment and of the slots in which it is worn. Slots count from 0, as in a hero's record.
 */

// Wearing

/** Whether a hero with these attributes has the stats that a piece asks for. */
export const canWear = (asked: readonly { id: number; nm: number }[], attributes: readonly number[]) =>
  asked.every(({ id, nm }) => statOf(attributes, id) >= nm);

export const wornBy = (hero: HeroRecord): Piece[] =>
  SLOTS.map(([, item], slot) => ({ id: hero[item], refined: !!hero.ds[slot] }));

/**
 * Puts a piece on. Returns the changed fields of the hero, or undefined when he does not own it or is too weak for it.
 * The refined copy of a worn piece can always be put on.
 */
export function wear(hero: HeroRecord, bag: Bag, slot: number, { id, refined }: Piece, rows: PieceRows) {
  const [, item] = SLOTS[slot]!;
  const has = refined ? id in bag.refined : (bag.items[id] ?? 0) > 0;
  const attributes = attributesOf(hero, wearingOf(hero, bag.refined), rows);
  if (!has || (hero[item] !== id && !canWear(rows[id]?.limit ?? [], attributes))) return undefined;
  return { [item]: id, ds: hero.ds.map((flag, index) => (index === slot ? (refined ? 1 : 0) : flag)) };
}

// Event outfits

/** Joins complete sets of fragments. Returns the new counts of the items, and the outfits that were made. */
export function joinPieces(items: Bag['items']) {
  const whole = Fashion.filter(({ id, patch }) => !items[id] && patch.every((piece) => items[piece]));
  const left = whole.flatMap(({ patch }) => patch).map((piece) => [piece, items[piece]! - 1]);
  const made = whole.map(({ id }) => id);
  return { made, items: { ...items, ...Object.fromEntries([...left, ...made.map((id) => [id, 1])]) } as Bag['items'] };
}

/** The outfit that the hero wears over everything: the player's best one, 0 without any. */
export const outfitOver = (items: Bag['items']) => Fashion.findLast(({ id }) => items[id])?.id ?? 0;

// Strengthening

/** The price of a slot's next level; undefined at the last one. */
export function strengtheningCost(slot: number, level: number): ItemAmount | undefined {
  const [, grade, star] = rankOf(level);
  return level < LAST_SLOT_LEVEL ? strengthening[slot]?.[grade - 1]?.upgradeitems[star] : undefined;
}

// Refining

/** The most pieces that can be melted at once. */
export const MATERIALS = 6;

/** The pieces to be melted: plain ones with their counts, and refined ones. */
export interface Materials {
  gs: readonly ItemAmount[];
  ss: readonly number[];
}

/** The experience that a piece gives: that of its kind, or all that a refined one has received. */
export const worthOf = ({ id, refined }: Piece, bag: Bag, rows: PieceRows) =>
  (refined ? bag.refined[id] : rows[id]?.exp) ?? 0;

/** Whether a refined piece can still get better. */
export const canRefine = (id: number, experience: number, rows: PieceRows) =>
  refiningOf(rows[id], experience)[0] < (rows[id]?.upExp.length ?? 0);

/**
 * Melts pieces down for another one. Returns the new bag, or undefined when that is not possible. The first refining
 * turns a plain piece of the kind into a refined one, if possible the worn one. Other worn pieces cannot be melted.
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

/** The recipes for a player of this level. */
export const recipesFor = (kind: Recipe['itemType'], level: number) =>
  [...Make.values()].filter(({ itemType, castlelv }) => itemType === kind && castlelv <= level);

/** What is missing for a recipe; undefined when nothing is. */
export function lacking({ draw, items }: Recipe, owned: Bag['items']): 'drawing' | 'material' | undefined {
  const short = items.filter(({ id, nm }) => (owned[id] ?? 0) < nm);
  if (short.some(({ id }) => id === draw)) return 'drawing';
  return short.length ? 'material' : undefined;
}

/** The drawings that the merchant sells to a player of this level. */
export const drawingsFor = (level: number) => TravelStoreItem.filter(({ castle }) => castle <= level);

/** `discount`: the share by which castles lower the price. */
export const drawingPrice = ({ gold }: DrawingRow, discount: number) => Math.ceil(gold * (1 - discount));
