import { service } from '../core/service';
import type { Node } from '../engine';
import type { Charactar } from '../hero/Charactar';
import type { Level, PetRecord } from '../net/records';
import { capped, dataBy, skillsByUnlock } from '../pets/PetBase';
import { PetMan } from '../pets/PetMan';
import { PetType } from '../pets/Pets';
import { Pet } from './Pet';

type Told = Partial<PetRecord>;

/** Gives heroes their pets: at home, where others look at them, and in fights. */
export class PetLoader {
  static readonly share = service(() => new PetLoader());

  private readonly freed: Pet[] = [];

  alloc() {
    return this.freed.pop() ?? new Pet();
  }
  free(pet: Pet | null | undefined) {
    if (!pet || this.freed.includes(pet)) return;
    pet.destroy();
    this.freed.push(pet);
  }

  /** A pet that is replaced must be taken off before (`detachPet`). Skills are loaded only for fights. */
  load(record: Told, owner: Charactar, parent: Node | null, fights = false, skills?: readonly Level[]) {
    const pet = this.alloc();
    if (!pet.load(record, owner, parent, fights)) {
      this.free(pet);
      return null;
    }
    if (fights) pet.loadSkills(skills ?? this.skillsByHost(record));
    owner.attachPet(pet.typeBy(), pet);
    return pet;
  }

  /** The pets that the player takes along. */
  loadHost(owner: Charactar, fights: boolean, ground: Node | null, fly: Node | null) {
    const pets = PetMan.share();
    const taken = [pets.groundPet(), pets.flyPet()].map((id) => pets.dataByPetId(id));
    const beside = taken.map((record, i) => record && this.load(record, owner, i ? fly : ground, fights));
    if (beside.some(Boolean)) owner.resolveProperties();
  }

  /** Another player's pets, with the skills that their records name. */
  loadFromData(owner: Charactar, records: readonly Told[], fights: boolean, ground: Node | null, fly: Node | null) {
    const beside = records.map((told) => {
      const record = capped(told);
      const parent = dataBy(record.id ?? 0)?.tp === PetType.FLY ? fly : ground;
      return this.load(record, owner, parent, fights, record.sk ?? []);
    });
    if (beside.some(Boolean)) owner.resolveProperties();
  }

  /** Pets of which nothing but their kind is known, to be looked at. */
  loadFromDataAsDisplay(owner: Charactar, ids: readonly number[], ground: Node | null, fly: Node | null) {
    for (const id of ids) {
      const parent = dataBy(id)?.tp === PetType.FLY ? fly : ground;
      this.load({ id }, owner, parent)?.setPosition(0, 0);
    }
  }

  /** What one of the player's own pets can do. */
  skillsByHost({ id: pet = 0, gd }: Told): Level[] {
    return (skillsByUnlock(pet, gd || 1) ?? []).map(({ id }) => ({ id, va: PetMan.share().levelBySkill(pet, id) }));
  }
}
