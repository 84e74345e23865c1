import type { ItemAmount } from '../core/tables/ItemAmount';
import { strengthening } from './Equs';

/*
 * The rules of what heroes wear, and of the slots that it is worn in. Slots count from 0, as in a hero's record.
 */

const STARS = 6;
const LAST_LEVEL = 89;

/** Whether a hero with these attributes can carry a piece that asks for some of them, by the attributes' numbers from 1. */
export const canWear = (asked: readonly { id: number; nm: number }[], attributes: readonly number[]) =>
  asked.every(({ id, nm }) => (attributes[id - 1] ?? 0) >= nm);

/** A slot's level as its grade, from 1, and its star, from 0. */
export function rankOf(level: number): [level: number, grade: number, star: number] {
  const known = Math.min(level, LAST_LEVEL);
  return [known, Math.floor(known / STARS) + 1, known % STARS];
}

/** What the next level of a slot costs; nothing at the last one. */
export function strengtheningCost(slot: number, level: number): ItemAmount | undefined {
  const [, grade, star] = rankOf(level);
  return level < LAST_LEVEL ? strengthening[slot]?.[grade - 1]?.upgradeitems[star] : undefined;
}
