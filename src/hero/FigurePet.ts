import type { PowerId } from './PowersVector';

/** What a pet adds to its hero beside the derived stats, in percent. */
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
  /** Removes it from its hero. */
  free(): void;
  /** Walks or rests with its hero; `facing` is 1 to the right, -1 to the left. */
  updateFollow(idle: boolean, facing?: number): void;
  /** Turns around the wheel, at once or at its own pace. */
  updateRotation(angle: number): void;
  walkTo(angle: number): void;
}

/** An event of a fight for pets. The battle's room adds the fields that it sends. */
export interface WrestleEventRecord {
  type: number;
}
