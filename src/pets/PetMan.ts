import { changed } from '../core/changes';
import { accountService } from '../core/service';
import { Item } from '../core/tables/Item';
import { game } from '../core/views/game';
import { NetProtocol } from '../net/NetProtocol';
import { Network } from '../net/Network';
import { ok } from '../net/operation';
import type { CallResult } from '../net/operations/petcall';
import type { HeroRecord, Level, PetRecord } from '../net/records';
import { UserSystem } from '../net/UserSystem';
import { capped, dataBy, powerByPet } from './PetBase';
import { PetType } from './Pets';
import { FOOD, feedObstacles, gradeObstacles, type Means, skillLevel, skillObstacles, starObstacles } from './rules';

/** The fields of a new pet that an answer leaves out. */
const NEWCOMER: Omit<PetRecord, 'id'> = { lv: 1, star: 1, gd: 1, nm: 0, exp: 0, sk: [] };

/** The player's pets: who they are, where they are, and which of them can be raised. Those without a row are left out. */
export class PetMan {
  static readonly share = accountService(() => new PetMan());

  private readonly mPets = new Map<number, PetRecord>();
  /** Beside the hero, by type; 0 for none. */
  private readonly beside: Record<PetType, number> = { [PetType.GROUND]: 0, [PetType.FLY]: 0 };
  /** Types whose pet beside the hero was changed or raised since `takeChanges`. */
  private readonly changed = new Set<PetType>();
  private travelPetID: readonly number[] = [];
  private digPetID: readonly number[] = [];

  // The roster

  /** Asks the server for all of them. */
  query(done: (ok: boolean) => void) {
    this.mPets.clear();
    const ask = NetProtocol.share().infoByPet((_, reply) => {
      if (!ok(reply)) return;
      for (const pet of reply.is) if (dataBy(pet.id) && !this.mPets.has(pet.id)) this.mPets.set(pet.id, capped(pet));
    });
    ask.ended(done);
  }
  /** The same during the game, where newer data can be known already. */
  askAnew() {
    NetProtocol.share().infoByPet((status, reply) => {
      if (ok(reply)) Network.sysner()(status, { rv: reply.rv, spet: reply.is });
    });
  }

  /** Takes over what a reply has changed, and brings the hero's strength up to date. */
  syncPets(list: readonly Partial<PetRecord>[]) {
    for (const { id, sk, ...told } of list) {
      const row = id && dataBy(id);
      if (!row) continue;
      const pet = this.mPets.get(id) ?? { ...NEWCOMER, id };
      const power = powerByPet(pet);
      this.mPets.set(id, Object.assign(pet, told));
      for (const skill of sk ?? []) this.learn(pet, skill);
      if (this.beside[row.tp] === id && powerByPet(pet) !== power) this.changed.add(row.tp);
    }
    changed(PetMan);
  }

  private learn(pet: PetRecord, { id, va }: Level) {
    pet.sk = [...pet.sk.filter((skill) => skill.id !== id), { id, va }];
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
  /** Returns a function that tells which pets have come since, for when the answer with them is lost. */
  watchForNewcomers(): () => CallResult[] {
    const before = new Map(this.pets().map(({ id, nm }) => [id, nm + 1]));
    return () =>
      this.pets().flatMap(({ id, nm }) =>
        new Array(Math.max(0, nm + 1 - (before.get(id) ?? 0))).fill({ id, nm: 1, rtp: 1 }),
      );
  }
  levelBySkill(pet: number, skill: number) {
    return skillLevel(this.mPets.get(pet)?.sk, skill);
  }

  // Where they are

  /** Takes over what the hero's record says of them. */
  syncHero({ pids, tpid, ppid }: Partial<HeroRecord>) {
    if (pids) {
      for (const [index, type] of [PetType.GROUND, PetType.FLY].entries()) {
        const id = pids[index] ?? 0;
        if (id !== this.beside[type]) this.changed.add(type);
        this.beside[type] = id;
      }
    }
    if (tpid) this.travelPetID = tpid;
    if (ppid) this.digPetID = ppid;
    changed(PetMan);
  }

  /** The pet on the ground beside the hero; 0 for none. */
  groundPet() {
    return this.beside[PetType.GROUND];
  }
  /** The same in the air. */
  flyPet() {
    return this.beside[PetType.FLY];
  }

  /** Types whose pet beside the hero was changed or raised since the last call. */
  takeChanges() {
    const types = [...this.changed];
    this.changed.clear();
    return types;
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

  /** Whether it goes along with the hero. */
  isBeside(id: number) {
    return Object.values(this.beside).includes(id);
  }

  // What can be raised

  /** What the player has for raising pets. */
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
  checkPetAll(
    pet: PetRecord,
    means = this.means(),
    food = anyFood(means),
  ): [star: boolean, grade: boolean, level: boolean, skill: boolean] {
    const free = (found: readonly unknown[]) => !found.length;
    return [
      free(starObstacles(pet, means)),
      free(gradeObstacles(pet, means)),
      free(feedObstacles(pet, means, food)),
      !!pet.sk && !!dataBy(pet.id)?.skills.some(({ id }) => free(skillObstacles(pet, means, id))),
    ];
  }
  checkPetOne(pet: PetRecord) {
    return this.checkPetAll(pet).includes(true);
  }
  /** Whether any of them can be raised. It is asked after every change. */
  checkPets() {
    const means = this.means();
    const food = anyFood(means);
    return this.pets().some((pet) => this.checkPetAll(pet, means, food).includes(true));
  }
}

/** Food that the player has, or 0. */
const anyFood = ({ items }: Means) =>
  Number(Object.keys(items).find((id) => Item.rows[id]?.bag === FOOD && items[Number(id)]) ?? 0);
