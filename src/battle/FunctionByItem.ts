import { atLevel } from '../core/tables/atLevel';
import { CharacterType } from '../core/tables/Enum';
import type { SoundName } from '../core/tables/SoundTable';
import type { Charactar } from '../hero/Charactar';
import type { PetGift } from '../hero/FigurePet';
import { powers } from '../hero/PowersVector';
import { Actions } from './Actions';
import type { Fight } from './Fight';
import type { SkillRow } from './Skill';
import { stat } from './stat';
import type { Wrestle } from './Wrestle';

/** The key of the fighter's present value for each property id of the skill table. */
export const propertyIdToKey = Object.fromEntries(powers.map(({ id, key }) => [id, `cur_${key}` as const]));

/** The animation of each skill outside of real fights. */
export const skillIdToActions: Readonly<Record<number, string>> = {
  1: 'skillDouble',
  2: 'skillPoison',
  3: 'skillStun',
  4: 'skillHeal',
  5: 'skillShield',
  6: 'attack2',
  7: 'ranged',
};

/** One use of a skill. */
export interface Attack {
  fight: Fight;
  row: SkillRow;
  attacker: Charactar;
  /** The attacker's component. */
  wrestle: Wrestle;
  target: Charactar;
  /** The attacker's animation. The attack is over when it ends. */
  animation?: string;
}

interface SkillFunction {
  /** Begins the attack. Returns a function that gives the raw damage of each hit. */
  init(attack: Attack): () => number;
  /** Called at the event "start" of the attacker's animation. */
  start?(attack: Attack): void;
}

/** The level of a fighter's skill; at least 1, even for a skill that it has not learnt. */
const levelOf = (fighter: Charactar, skill: number) =>
  Math.max(1, fighter.componentByName('SkillComponent')?.pointById(skill) ?? 1);

/** The value in one of a skill's lists at the fighter's level. */
export const skillEntry = (fighter: Charactar, row: SkillRow, list: 'cooltime' | 'times') =>
  atLevel(row[list], levelOf(fighter, row.id)) ?? 0;

/** The strength of a skill, from its owner's power: of the blow itself, or of its buff in each round. */
export function skillValue(fighter: Charactar, row: SkillRow, part: 'normal' | 'buff' = 'normal') {
  const level = levelOf(fighter, row.id);
  const power = stat(fighter, propertyIdToKey[row[`${part}Id`]]!);
  return power * (atLevel(row[`${part}Mult`], level) ?? 0) + (atLevel(row[`${part}Add`], level) ?? 0);
}

/** The strength of the blow, raised by the owner's pets. */
function raisedValue(fighter: Charactar, row: SkillRow, gift: PetGift) {
  const value = skillValue(fighter, row);
  return Math.floor(value + (value * fighter.valueByPetsToHero(gift)) / 100);
}

const damageOf = ({ attacker, row }: Attack) => raisedValue(attacker, row, 'skill_hit_effect_up');

function perform(attack: Attack, animation: string, sound?: SoundName) {
  const { attacker, fight } = attack;
  attack.animation = animation;
  attacker.doAnimate(animation);
  attacker.doAnimateBy(Actions.idle, true);
  if (sound) fight.play(sound);
}

/** Decides by one number whether the blow is dodged, and if not, whether it is critical. Returns the latter. */
function roll({ wrestle, attacker, target }: Attack) {
  return !target.componentByName('Wrestle')?.randomDodge(attacker) && wrestle.randomCrit(target);
}

/** A blow that puts a buff on its target, even when it misses. */
const leaving = (animation: string, sound: SoundName, leave: (attack: Attack) => void): SkillFunction => ({
  init(attack) {
    perform(attack, animation, sound);
    roll(attack);
    return () => {
      leave(attack);
      return damageOf(attack);
    };
  },
});

/** The effect of each skill, by its id. */
export const FunctionByItem: Readonly<Record<number, SkillFunction>> = {
  /** Several strikes. For each, a dodge and a critical hit are decided anew. */
  1: {
    init(attack) {
      perform(attack, Actions.skillDouble, 'useSkill1');
      return () => {
        roll(attack);
        return damageOf(attack);
      };
    },
  },
  2: leaving(Actions.skillPoison, 'useSkill2', ({ attacker, target }) => {
    const poison = target.componentByName('Wrestle')?.buffTaker()?.createPoison(attacker, target);
    if (poison) target.addBuffEffect('status_poison', 'shadow', 31);
  }),
  3: leaving(Actions.skillStun, 'useSkill3', ({ attacker, target }) => {
    const stun = target.componentByName('Wrestle')?.buffTaker()?.createStun(attacker, target);
    if (stun) target.addSpineEffect('status_stunned', 'stun', true, 0.3);
  }),
  /** Heals at once, and shows the amount at the end. */
  4: {
    init(attack) {
      const { fight, attacker, row, wrestle } = attack;
      const healed = raisedValue(attacker, row, 'skill_cure_effect_up');
      attacker.setProperty('cur_healt', Math.min(stat(attacker, 'healt'), stat(attacker, 'cur_healt') + healed));
      perform(attack, Actions.skillHeal, 'useSkill4');
      wrestle.drinkComplete = () => {
        fight.textByBenefit(healed, attacker);
        fight.notifyHealtByFight(attacker);
      };
      return () => 0;
    },
    start({ attacker }) {
      attacker.addSpineEffect('heal', 'shadow', false, 0.38);
    },
  },
  5: {
    init(attack) {
      const { attacker, row, wrestle } = attack;
      const shield = wrestle.buffTaker()?.createShield(attacker);
      if (shield) attacker.addSpineEffect('status_shielded', 'hudun', true, 1.5);
      attacker.setProperty('shield_value', skillValue(attacker, row));
      perform(attack, Actions.skillShield, 'useSkill5');
      return () => 0;
    },
  },
  /** The plain blow, without a skill. */
  6: {
    init(attack) {
      const { fight, attacker, row } = attack;
      const crit = roll(attack);
      const isHero = attacker.propertyByName('character_type') === CharacterType.Hero;
      const plain = Actions.attack[fight.chance.randomInt(0, Actions.attack.length)]!;
      perform(attack, crit && isHero ? Actions.crit : plain);
      return () => skillValue(attacker, row);
    },
  },
  /** The plain shot. The kind of weapon decides its animation and sound; a weapon thrown by hand has no sound. */
  7: {
    init(attack) {
      const { attacker, row } = attack;
      roll(attack);
      const kind = attacker.componentByName('EquComponent')?.rangedWeaponType() ?? 1;
      const shots = [Actions.ranged, Actions.ranged_bow, Actions.ranged_bom, Actions.ranged_jav] as const;
      const shot = shots[kind - 1] ?? Actions.ranged;
      perform(attack, shot, shot === Actions.ranged ? undefined : shot);
      return () => skillValue(attacker, row);
    },
  },
};
