import { atLevel } from '../core/tables/atLevel';
import { Sundry } from '../core/tables/Sundry';
import { noPowers, type PowersVector, powers } from '../hero/PowersVector';
import type { AssistSlot } from '../net/operations/assist';
import type { PetRecord } from '../net/records';
import { valuesByPet } from '../pets/PetBase';
import { PetHelp, type PetHelpRow } from './PetHelp';
import type { CollectionBonus } from './PetsIllustrated';

/*
 * How pets help that stay at home: as pages of the book of wisdom, and from the places that the player polishes.
 */

// Polishing

const [FREE, ...PRICES] = Sundry.petHelpNumGem.value;

/** A place of this grade cannot be polished further. */
export const TOP_GRADE = PetHelp[0]!.gdProps.length;

/** Whether one more is free after `used` of them today. */
export const isPolishFree = (used: number) => used < FREE;
/** The gems for one that is not. */
export const polishPrice = (grade: number) => atLevel(PRICES, grade) ?? 0;

/** What one polishing does to a place. */
export const POLISH = [20, 60] as const;

/**
 * The state of a place after so much polishing. It rises evenly from the best values of one grade to those of the next;
 * at the top grade all is at its best.
 */
export function polished(row: PetHelpRow, done: number): Pick<AssistSlot, 'gd' | 'per' | 'props'> {
  const { id: gd, min, max } = row.gdHt.findLast((range) => done >= range.min)!;
  const part = gd === TOP_GRADE ? 1 : (done - min) / (max + 1 - min);
  const before = row.gdProps[gd - 2];
  const props = row.gdProps[gd - 1]!.map((range, i) => {
    const from = before?.[i]?.max ?? range.min;
    return { id: range.id, nm: Math.floor(from + (range.max - from) * part) };
  });
  return { gd, per: row.gdPetPropsPercent[gd - 1]!.nm, props: props.filter(({ nm }) => nm) };
}

// What reaches the hero

/** What a place gives, by property: its own bonuses, and a share of the values of the pet that sits there. */
export function helpOf({ per, props }: AssistSlot, pet?: PetRecord): PowersVector {
  const values = pet && valuesByPet(pet);
  return powers.map(({ id }) => {
    const own = props.reduce((sum, bonus) => (bonus.id === id ? sum + bonus.nm : sum), 0);
    return own + ((values?.[id] ?? 0) * per) / 100;
  }) as PowersVector;
}

/** The sum of the book's bonuses. */
export const wisdomOf = (bonuses: readonly CollectionBonus[]) =>
  powers.map(({ id }) => bonuses.reduce((sum, bonus) => (bonus.id === id ? sum + bonus.add : sum), 0)) as PowersVector;

export const sumOf = (vectors: readonly PowersVector[]) =>
  vectors.reduce((sum, vector) => sum.map((value, i) => value + vector[i]!) as PowersVector, noPowers());
