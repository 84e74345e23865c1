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

/** The fighter's value behind each property id of the skill table. */
export const propertyIdToKey = Object.fromEntries(powers.map(({ id, key }) => [id, `cur_${key}` as const]));

/** The animation of each skill where fights are only shown. */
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
  /** The attacker's. */
  wrestle: Wrestle;
  target: Charactar;
  /** What the attacker plays: at its end the attack is over. */
  animation?: string;
}

interface SkillFunction {
  /** Begins the attack; what it gives back tells the raw damage at each hit. */
  init(attack: Attack): () => number;
  /** When the attacker's animation says "start". */
  start?(attack: Attack): void;
}

/** The level of a fighter's skill; whoever has learnt none has it in the first. */
const levelOf = (fighter: Charactar, skill: number) =>
  Math.max(1, fighter.componentByName('SkillComponent')?.pointById(skill) ?? 1);

/** What a fighter has of one of the skill's lists. */
export const skillEntry = (fighter: Charactar, row: SkillRow, list: 'cooltime' | 'times') =>
  atLevel(row[list], levelOf(fighter, row.id)) ?? 0;

/** What a skill makes of its owner's power: at once, or each round with the buff that it leaves. */
export function skillValue(fighter: Charactar, row: SkillRow, part: 'normal' | 'buff' = 'normal') {
  const level = levelOf(fighter, row.id);
  const power = stat(fighter, propertyIdToKey[row[`${part}Id`]]!);
  return power * (atLevel(row[`${part}Mult`], level) ?? 0) + (atLevel(row[`${part}Add`], level) ?? 0);
}

/** The same, raised by the owner's pets. */
function raisedValue(fighter: Charactar, row: SkillRow, gift: PetGift) {
  const value = skillValue(fighter, row);
  return Math.floor(value + (value * fighter.valueByPetsToHero(gift)) / 100);
}

const damageOf = ({ attacker, row }: Attack) => raisedValue(attacker, row, 'skill_hit_effect_up');

/** Shows an attack and is heard. */
function perform(attack: Attack, animation: string, sound?: SoundName) {
  const { attacker, fight } = attack;
  attack.animation = animation;
  attacker.doAnimate(animation);
  attacker.doAnimateBy(Actions.idle, true);
  if (sound) fight.play(sound);
}

/** One number decides over the dodge and, without one, over the critical hit, which it tells. */
function roll({ wrestle, attacker, target }: Attack) {
  return !target.componentByName('Wrestle')?.randomDodge(attacker) && wrestle.randomCrit(target);
}

/** A blow that leaves something on its target, also when it misses. */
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

/** What each skill does, by its id. */
export const FunctionByItem: Readonly<Record<number, SkillFunction>> = {
  /** Many strikes, each with a chance of its own. */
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
  /** Heals at once, and tells of it at the end. */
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
  /** The plain blow. */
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
  /** The plain shot: the kind of weapon tells how it is seen and heard. What is thrown by hand makes no sound. */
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
