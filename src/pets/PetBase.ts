import { noPowers, type PowerId, type PowersVector, powers } from '../hero/PowersVector';
import type { PetRecord } from '../net/records';
import { LAST_PET_GRADE, PetGrade } from './PetGrade';
import { LAST_PET_SKILL_LEVEL } from './PetSkillLv';
import { LAST_STAR_STEP, PetStar, STEPS } from './PetStar';
import { type PetRow, Pets, properties } from './Pets';

/*
 * The rule book of pets: what one of them is worth, by its kind, level, star step and grade.
 */

/** The values of a pet by the properties' ids. */
export type PetProperties = Record<PowerId, number>;

/** What makes a pet stronger than others of its kind. */
export type PetRank = Pick<PetRecord, 'lv' | 'star' | 'gd'>;
type Pet = PetRank & Pick<PetRecord, 'id'>;

export const dataBy = (petId: number): PetRow | undefined => Pets[petId];

/** Its name's text. */
export const nameByPet = (petId: number) => `PET_NAME_${petId}`;

/** The row of a star step; beyond the last one the last. */
export const starRow = (step: number) => PetStar[Math.min(step, LAST_STAR_STEP)];

/** The quality, 1 to 5, in which a pet's name and frame are shown. */
export const qualityByPet = ({ gd }: Pick<PetRecord, 'gd'>) => PetGrade[gd]?.grade ?? 1;

const propertiesOf = (value: (property: (typeof properties)[number]) => number) =>
  Object.fromEntries(properties.map((property) => [property.id, value(property)])) as PetProperties;
const inDisplayOrder = (value: (id: PowerId) => number) => powers.map(({ id }) => value(id)) as PowersVector;

/** All zero for a pet that nobody knows. */
export function valuesByProperty(petId: number, lv: number, star: number, gd: number): PetProperties {
  const row = dataBy(petId);
  return propertiesOf(({ key, id }) => {
    if (!row) return 0;
    const grown = row.base[key] + (row.growth[key] + (PetGrade[gd]?.[key] ?? 0)) * lv;
    const value = grown + (starRow(star)?.[key] ?? 0);
    return id === powers[0].id ? Math.floor(value) : value;
  });
}
export const valuesByPet = ({ id, lv, star, gd }: Pet) => valuesByProperty(id, lv, star, gd);

/** What a pet adds to the hero beside whom it stands. */
export function companyOf(pet: Pet) {
  const values = valuesByPet(pet);
  return inDisplayOrder((id) => values[id] * (dataBy(pet.id)?.props_hero ?? 0));
}

/** The combat power of these properties. */
export const powerByProperties = (values: PetProperties) =>
  Math.floor(properties.reduce((sum, { id, weight }) => sum + values[id] * weight, 0));
export const powerByPet = (pet: Pet) => powerByProperties(valuesByPet(pet));

/** What a pet of that grade can do; nothing for a pet that nobody knows. */
export const skillsByUnlock = (petId: number, gd: number) => dataBy(petId)?.skills.filter(({ grade }) => grade <= gd);

/** Limits grade, star and skills to the highest that there are, whatever a record says. */
export const capped = <T extends Partial<PetRecord>>(pet: T): T => ({
  ...pet,
  gd: Math.min(pet.gd || 1, LAST_PET_GRADE),
  star: Math.min(pet.star || 1, LAST_STAR_STEP),
  ...(pet.sk && { sk: pet.sk.map(({ id, va }) => ({ id, va: Math.min(va, LAST_PET_SKILL_LEVEL) })) }),
});

// What the next steps bring, in the order in which screens show the properties

function gain(pet: Pet, from: number, to: number): PowersVector {
  const before = valuesByPet({ ...pet, star: from });
  const after = valuesByPet({ ...pet, star: to });
  return inDisplayOrder((id) => after[id] - before[id]);
}

/** What all steps of the pet's current star bring after the first one, each to a property of its own. */
export function startValuse(pet: Pet): PowersVector {
  const first = ((starRow(pet.star)?.star ?? 1) - 1) * STEPS + 1;
  return gain(pet, first, first + STEPS - 1);
}

/** What the next step brings. */
export const starUpgradeValues = (pet: Pet) => gain(pet, pet.star, pet.star + 1);

/** What each level adds to a pet of that grade. */
export function valuesByGradeProperty(petId: number, gd: number): PowersVector {
  const row = dataBy(petId);
  if (!row) return noPowers();
  return powers.map(({ key }) => row.growth[key] + (PetGrade[gd]?.[key] ?? 0)) as PowersVector;
}
