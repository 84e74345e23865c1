import type { Node } from '../engine';
import type { PetRecord } from '../net/records';
import type { Charactar } from './Charactar';
import type { PowerId, PowersVector } from './PowersVector';

/** What a pet gives its hero beside the derived stats, in percent. */
export type PetGift =
  'vampire_odds' | 'relive_odds' | 'skill_cool_time_reduce' | 'skill_hit_effect_up' | 'skill_cure_effect_up';

/** Calls back for each lasting skill of a pet, with the skill's id and its own number. */
export type StatusSkillVisitor = (id: number, uid: number) => void;

/** A pet beside its figure. */
export interface FigurePet {
  id(): number;
  /** 1 on the ground, 2 in the air. */
  typeBy(): number;
  update(dt: number): void;
  show(visible: boolean): void;
  /** Its share in a derived stat of its hero, with `toOwner`. */
  property(id: PowerId, toOwner?: boolean): number;
  propertyToHero(gift: PetGift): number;
  visitStatusSkill(visitor: StatusSkillVisitor): void;
  responseWrestleEvent(event: WrestleEventRecord): void;
  notifyHeroDead(): void;
  /** Walks or rests with its hero; `facing` is 1 to the right, -1 to the left. */
  updateFollow(idle: boolean, facing?: number): void;
  /** Turns around the wheel, at once or at its own pace. */
  updateRotation(angle: number): void;
  walkTo(angle: number): void;
}

/** Something that happens in a fight, as pets hear of it. The battle's room adds the fields that it sends. */
export interface WrestleEventRecord {
  type: number;
}

type PetParents = [ground: Node | null, fly: Node | null];

/** Hears that another pet goes with the player's hero. */
export interface PetSetListener {
  /** The slots, and then the stats. */
  updatePet(): void;
  initProp(): void;
}

/** What heroes take from other features. They do without what is not there. */
export interface Neighbours {
  PetLoader: {
    /** The player's own pets. */
    loadHost(owner: Charactar, inFight: boolean, ...parents: PetParents): void;
    loadFromData(owner: Charactar, pets: readonly Partial<PetRecord>[], inFight: boolean, ...parents: PetParents): void;
    free(pet: FigurePet): void;
  };
  /** The player's pets. A kind is 1 on the ground, 2 in the air. */
  PetMan: {
    /** Who goes with the hero, by id. */
    groundPet(): number | null | undefined;
    flyPet(): number | null | undefined;
    dataByPetId(id: number): PetRecord | null | undefined;
    /** 0 when no pet of that kind could go. */
    typeNum(kind: number): number;
    addSetListener(listener: PetSetListener | null): void;
  };
  PetBase: {
    dataBy(id: number): { grow: string } | undefined;
    /** The row of a pet's grade, with the quality that it shows. */
    dataByUpGrade(grade: number): { grade: number } | undefined;
    /** Puts the pet's figure below a node, if `isAlive` still says so when it has loaded. */
    loadDisplay(id: number, parent: Node, scale: number, isAlive: () => boolean): void;
  };
  /** Titles, the collection book and the helpers: they add to every figure's stats. */
  AdventureSystem: { powerBy(): PowersVector };
  IllustratedSystem: { powerBy(): PowersVector };
  AssistSystem: { powerBy(): PowersVector };
  CastleSystem: { getAllCastleBuffByType(type: 1, id: PowerId): number };
}

/** Features enter their services when they join: `neighbours.PetLoader = () => PetLoader.share()`. */
export const neighbours: { [Name in keyof Neighbours]?: () => Neighbours[Name] } = {};
