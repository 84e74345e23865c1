import type { SkinRow } from '../../src/core/tables/Skin';
import { bows, dressOf, type Slot } from '../figures/wear';
import { worn } from './worn';

const RANGED = 2;
const thrown = 1;
const shot = 2;

/** The table "data/Skin": how each worn thing dresses a figure. */
export const skins: readonly SkinRow[] = worn.map(({ id, slot, style: { style } }) => {
  const rangedType = slot !== RANGED ? 0 : bows.includes(style) ? shot : thrown;
  return { id, itemId: id, part: slot, rangedType, ...dressOf(slot as Slot, style) };
});
