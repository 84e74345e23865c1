import { accountService } from '../core/service';
import { Item } from '../core/tables/Item';
import { game } from '../core/views/game';
import { Badge } from '../guide/Badge';
import { Charactar } from '../hero/Charactar';
import { NetProtocol } from '../net/NetProtocol';
import { ok } from '../net/operation';
import type { HeroRecord, Level, PetRecord } from '../net/records';
import { soundPet } from '../net/soundHero';
import { UserSystem } from '../net/UserSystem';
import { badges } from './badges';
import { dataBy } from './PetBase';
import { LAST_PET_GRADE } from './PetGrade';
import { LAST_PET_SKILL_LEVEL } from './PetSkillLv';
import { LAST_STAR_STEP } from './PetStar';
import { PetType } from './Pets';
import { feedObstacles, gradeObstacles, type Means, skillLevel, skillObstacles, starObstacles } from './rules';

/** Items of this group are food for pets. */
const FOOD = 15;

/** Hears when the player has chosen other pets to go along. */
export interface SetListener {
  updatePet(): void;
  initProp(): void;
}

/** No client has to do with a pet beyond the last rows of the tables. */
const capped = (pet: PetRecord): PetRecord => ({
  ...pet,
  gd: Math.min(pet.gd, LAST_PET_GRADE),
  star: Math.min(pet.star, LAST_STAR_STEP),
  sk: pet.sk?.map(({ id, va }) => ({ id, va: Math.min(va, LAST_PET_SKILL_LEVEL) })),
});

/** The player's pets: who they are, where they are, and which of them can be raised. */
export class PetMan {
  static readonly share = accountService(() => new PetMan());

  private readonly mPets = new Map<number, PetRecord>();
  /** Beside the hero, by type; 0 for none. */
  private readonly beside = { [PetType.GROUND]: 0, [PetType.FLY]: 0 };
  private travelPetID: readonly number[] = [];
  private digPetID: readonly number[] = [];
  private mSetListener: SetListener | null = null;

  // The roster

  /** Asks the server for all of them. */
  query(done: (ok: boolean) => void) {
    this.mPets.clear();
    const ask = NetProtocol.share().infoByPet((_, reply) => {
      if (!ok(reply)) return;
      for (const pet of reply.is ?? []) {
        const sound = soundPet(pet) as PetRecord | undefined;
        if (sound && !this.mPets.has(sound.id)) this.mPets.set(sound.id, capped(sound));
      }
    });
    ask.ended(done);
  }

  /** Takes over what a reply has changed of them. A new pet makes the hero stronger at once. */
  syncPets(list: readonly Partial<PetRecord>[]) {
    let isNew = false;
    for (const entry of list) {
      const { id, sk, ...changed } = soundPet(entry) ?? {};
      if (!id) continue;
      const pet = this.mPets.get(id);
      if (pet) Object.assign(pet, changed);
      else this.mPets.set(id, { id, sk: [], ...changed } as unknown as PetRecord);
      isNew ||= !pet;
      for (const skill of sk ?? []) this.learn(id, skill);
    }
    if (isNew) Charactar.main?.resolveProperties();
    this.notifyBadges();
  }

  private learn(pet: number, { id, va }: Level) {
    const record = this.mPets.get(pet)!;
    record.sk = [...(record.sk ?? []).filter((skill) => skill.id !== id), { id, va }];
  }

  /** In the order of their ids, all or those of one type. */
  pets(type?: PetType) {
    const all = [...this.mPets.values()].sort((a, b) => a.id - b.id);
    return type ? all.filter(({ id }) => dataBy(id)?.tp === type) : all;
  }
  countPet() {
    return this.mPets.size;
  }
  dataByPetId(id: number) {
    return this.mPets.get(id);
  }
  levelBySkill(pet: number, skill: number) {
    return skillLevel(this.mPets.get(pet)?.sk, skill);
  }

  // Where they are

  /** Takes over what the hero's record says of them. */
  syncHero({ pids, tpid, ppid }: Partial<HeroRecord>) {
    if (pids) {
      this.groundPet(pids[0] ?? 0);
      this.flyPet(pids[1] ?? 0);
    }
    if (tpid) this.travelPetID = tpid;
    if (ppid) this.digPetID = ppid;
    this.notifyBadges();
  }

  /** The pet on the ground beside the hero, 0 for none; with an id it is that one from now on. */
  groundPet(id = this.beside[PetType.GROUND]) {
    this.beside[PetType.GROUND] = id;
    return id;
  }
  /** The same in the air. */
  flyPet(id = this.beside[PetType.FLY]) {
    this.beside[PetType.FLY] = id;
    return id;
  }
  getTravelPetID() {
    return this.travelPetID;
  }
  getDigPetID() {
    return this.digPetID;
  }
  deleteDigById(id: number) {
    const index = this.digPetID.indexOf(id);
    this.digPetID = this.digPetID.filter((_, i) => i !== index);
  }

  /** Whether the player has a pet of the type that is not travelling. */
  typeNum(type: PetType) {
    return this.pets(type).some(({ id }) => !this.travelPetID.includes(id)) ? 1 : 0;
  }

  /** What keeps a pet from other work, as a text. */
  busyWith(id: number) {
    if (this.travelPetID.includes(id)) return 'TID_TRAVEL';
    if (this.digPetID.includes(id)) return 'TID_DIG';
    return Object.values(this.beside).includes(id) ? 'PET_SET_L' : undefined;
  }

  addSetListener(listener: SetListener | null) {
    this.mSetListener = listener;
  }
  /** Other pets go along. */
  notifySet() {
    this.mSetListener?.updatePet();
    this.mSetListener?.initProp();
  }

  // What can be raised

  /** What the player has for it. */
  means(): Means {
    const user = UserSystem.share().hostUser();
    const { castle_level, gold } = game.User_base;
    return {
      level: user?.contentBy(castle_level) ?? 0,
      gold: user?.contentBy(gold) ?? 0,
      items: user?.mItems ?? {},
    };
  }

  /** Whether a star, a grade, a level and a skill can be had for the pet now. */
  checkPetAll(pet: PetRecord): [star: boolean, grade: boolean, level: boolean, skill: boolean] {
    const means = this.means();
    const foods = Object.keys(means.items).filter((id) => Item.rows[id]?.bag === FOOD);
    const free = (found: readonly unknown[]) => !found.length;
    return [
      free(starObstacles(pet, means)),
      free(gradeObstacles(pet, means)),
      foods.some((food) => free(feedObstacles(pet, means, Number(food)))),
      !!pet.sk && !!dataBy(pet.id)?.skills.some(({ id }) => free(skillObstacles(pet, means, id))),
    ];
  }
  checkPetOne(pet: PetRecord) {
    return this.checkPetAll(pet).includes(true);
  }
  checkPets() {
    return this.pets().some((pet) => this.checkPetOne(pet));
  }

  private notifyBadges() {
    for (const badge of badges) Badge.share().notifyBadgeChanged(badge);
  }
}
