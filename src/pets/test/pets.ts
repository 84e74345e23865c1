import { accompany } from '../../companion/accompany';
import type { HeroRecord, PetRecord } from '../../net/records';
import { PetMan } from '../PetMan';

/** A young pet, or one that has come further. */
export const petRecord = (id: number, grown: Partial<PetRecord> = {}): PetRecord => ({
  ...{ id, lv: 1, star: 1, gd: 1, nm: 0, exp: 0, sk: [] },
  ...grown,
});

/** Every pet that can be had, as a player has them after some weeks: no two alike. */
export const ownPets = (): PetRecord[] =>
  [4, 113, 22, 97, 34, 118, 5, 102, 36, 124, 2, 101, 33, 81, 3, 29, 17, 1].map((id, i) =>
    petRecord(id, {
      ...{ lv: Math.max(1, 42 - 3 * i), star: Math.max(1, 40 - 4 * i), gd: Math.max(1, 18 - 2 * i) },
      ...{ nm: i % 3, exp: 2500 * (i % 4) },
    }),
  );

/** Lets the player have these pets, and the first two of these ids go along: one on the ground, one in the air. */
export function givePets(pets = ownPets(), { pids = [4, 113], ...where }: Partial<HeroRecord> = {}) {
  PetMan.share().syncPets(pets);
  PetMan.share().syncHero({ pids, ...where });
  accompany();
}
