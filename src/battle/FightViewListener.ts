import type { SoundName } from '../core/tables/SoundTable';
import type { ViewName, Views } from '../core/views/ViewMan';
import type { Charactar } from '../hero/Charactar';
import type { FigurePet } from '../hero/FigurePet';
import type { Buff } from './Buff';
import type { Fight } from './Fight';

/** A pet, as the battle screen shows it. */
export interface FightPet extends FigurePet {
  ownerBy(): Charactar | null;
  health(): number;
  maxHealth(): number;
  setListener(listener: FightViewListener | null): void;
}

export interface FightResultData {
  /** The player's fighter and the opponent. */
  char: Charactar;
  enemy?: Charactar;
  /** The server's rewards for a win over monsters. */
  rewards?: object;
  /** The headline of a duel, as a text key, and its reward. */
  result?: { text: string; reward?: { id: number; nm: number } };
}

export type ResultScreen = { [V in ViewName]: Views[V] extends FightResultData ? V : never }[ViewName];

/** The methods by which a fight updates the battle screen. The player's side is 1, the other one 2. */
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
  /** Called when the next opponent enters. `index` counts from 0. */
  notifyNewRound(fight: Fight, total: number, index: number): void;
  notifyPrepareUseSkill(skill: number): void;
  /** `rounds`: the hero's own turns until the skill can be used again. */
  notifyUseSkill(skill: number, rounds: number): void;
  /** Without `rounds` the skill is ready. */
  notifySkillCoolTime(skill: number, rounds?: number, total?: number): void;
  notifyClearSkillCoolTimes(): void;
  notifyBuffStart(buff: Buff): void;
  /** Without a buff, all buffs of that side have ended. */
  notifyBuffStop(buff: Buff | null, side?: number): void;
  notifyBuffTime(buff: Buff): void;
  notifyBuffCount(buff: Buff): void;
  /** Adds lasting skills of pets. `id` is the skill, and `uid` its number on this pet. */
  insertPetBuffs(skills: readonly { id: number; uid: number }[], side: number): void;
  removePetBuffs(uids: readonly number[], side: number): void;
  loadAttackerDisplay(fight: Fight): void;
}
