import type { SoundName } from '../core/tables/SoundTable';
import type { ViewName, Views } from '../core/views/ViewMan';
import type { Charactar } from '../hero/Charactar';
import type { FigurePet } from '../hero/FigurePet';
import type { Buff } from './Buff';
import type { Fight } from './Fight';

/** A pet as a fight shows it. */
export interface FightPet extends FigurePet {
  ownerBy(): Charactar | null;
  health(): number;
  maxHealth(): number;
  setListener(listener: FightViewListener | null): void;
}

/** What screens say about a fight's end. */
export interface FightResultData {
  /** The player's fighter, and the opponent. */
  char: Charactar;
  enemy?: Charactar;
  /** What the server gives for a win over monsters. */
  rewards?: object;
  /** How a duel has ended: a text key, and what it has brought. */
  result?: { text: string; reward?: { id: number; nm: number } };
}

/** The screens that say it. */
export type ResultScreen = { [V in ViewName]: Views[V] extends FightResultData ? V : never }[ViewName];

/** Hears all that can be seen of a fight: the battle screen. Sides are 1, the player's, and 2. */
export interface FightViewListener {
  notifyPet(pet: FightPet | null, side: number): void;
  notifyPetHealth(pet: FightPet): void;
  notifyHealtByFight(fight: Fight, fighter: Charactar): void;
  /** Milliseconds left. */
  notifyFightTime(fight: Fight, left: number): void;
  notifyFightWin(fight: Fight, data: FightResultData, view?: ResultScreen, sound?: SoundName): void;
  notifyFightFail(
    fight: Fight,
    sound: SoundName | undefined,
    view: ResultScreen | undefined,
    data: FightResultData,
  ): void;
  notifyFightTimeout(fight: Fight, view: ResultScreen | undefined, data: FightResultData): void;
  /** The next opponent enters, counted from 0. */
  notifyNewRound(fight: Fight, total: number, index: number): void;
  notifyPrepareUseSkill(skill: number): void;
  /** `rounds`: own turns until it can be used again. */
  notifyUseSkill(skill: number, rounds: number): void;
  /** Without `rounds` the skill is ready. */
  notifySkillCoolTime(skill: number, rounds?: number, total?: number): void;
  notifyClearSkillCoolTimes(): void;
  notifyBuffStart(buff: Buff): void;
  /** Without a buff all of that side are over. */
  notifyBuffStop(buff: Buff | null, side?: number): void;
  notifyBuffTime(buff: Buff): void;
  notifyBuffCount(buff: Buff): void;
  /** Lasting skills of the pets: the skill, and its number on this pet. */
  insertPetBuffs(skills: readonly { id: number; uid: number }[], side: number): void;
  removePetBuffs(uids: readonly number[], side: number): void;
  loadAttackerDisplay(fight: Fight): void;
}
