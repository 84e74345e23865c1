/*
 * Lets a pet throw spells and plain shots at its hero's opponent. Each exported shot hands `shoot`
 * a look and what to do on landing. `shoot` locks the hero's turn, starts the pet's attack, waits
 * for its `FIRE` event and then times the landing, where the lock is released.
 */
import { Calculator } from '../battle/Calculator';
import { stat } from '../battle/stat';
import { PropertyID } from '../core/tables/Enum';
import type { SoundName } from '../core/tables/SoundTable';
import type { Charactar } from '../hero/Charactar';
import { FIRE } from './PetFigure';
import type { PetCast } from './PetSkill';
import { FLIGHT, GATHERS, type ShotLook, showShot } from './shows';

export const isAlive = (fighter: Charactar) => stat(fighter, 'cur_healt') > 0;

/**
 * The pet throws something at its hero's opponent. The hero's turn lasts until it lands; `hit` follows if the opponent
 * is still alive then.
 */
function shoot({ skill, pet, owner, fight, event: { target } }: PetCast, look: ShotLook, hit: (at: Charactar) => void) {
  // Refuses before a lock is taken or an attack begun, so there is nothing to undo.
  if (!isAlive(owner) || !target || !isAlive(target)) return false;
  const locker = skill.id();
  const land = () => {
    // Either check can fail during the flight; the lock below must go even then, or the turn would
    // stay held.
    if (!fight.mOvered && isAlive(target)) hit(target);
    if (fight.attackerBy() === owner) fight.removeLocker(owner, locker);
  };
  // Set before `attack`, so that the throw is not missed however soon it comes.
  pet.setAnimationEventListener((event) => {
    if (event !== FIRE) return false;
    showShot(fight, pet, target, look);
    fight.play(look.sound);
    // A spell lands after 0.5 + 0.3 = 0.8 seconds, a plain shot after 0.3. The skill keeps this
    // time, because `showShot` does nothing in a fight without a scene.
    skill.addCallback({ time: (look.launch ? GATHERS : 0) + FLIGHT, func: land });
    return true;
  });
  fight.addLocker(owner, locker);
  pet.attack();
  return true;
}

/** Damage without an attacker, so that nothing strikes back. */
const strike = ({ fight }: PetCast, target: Charactar, damage: number, crit = false) => {
  fight.showHit(target, { crit, blocked: false });
  target.componentByName('Wrestle')?.hurtBy(null, damage);
};

/**
 * `dian` gives `spell_dian` to launch, `spell_dian2` to fly and `spell_dian3` to land.
 */
const spell = (name: string, sound: SoundName): ShotLook => ({
  effects: 'spell',
  ...{ launch: `spell_${name}`, bullet: `spell_${name}2`, impact: `spell_${name}3`, sound },
});
const LIGHTNING = spell('dian', 'useItem1006');
const FIRE_BALL = spell('huo', 'useItem1004');
const SOOT = spell('du', 'useItem1005');
const PLAIN: ShotLook = { effects: 'cw_gongji', bullet: 'feidan', impact: 'baodian', sound: 'pet_range_atk' };

/** Rounds of a stun by lightning: longer than any fight. */
const FOR_GOOD = 3000;
/** Rounds without sight, where the skill names none. */
const BLINDED = 5;

export const lightningShot = (cast: PetCast) =>
  shoot(cast, LIGHTNING, (target) => {
    const damage = 1.5 * stat(cast.owner, 'close_power');
    // Tried before the damage, and only on a target that outlives it: at a close power of 100 the
    // damage is 150, so one with 150 health left is not stunned.
    const stun =
      stat(target, 'cur_healt') > damage &&
      target.componentByName('Wrestle')?.buffTaker()?.createStun(cast.owner, target, FOR_GOOD);
    if (stun) target.addSpineEffect('status_stunned', 'stun', true, 0.3);
    strike(cast, target, damage);
  });

export const fireShot = (cast: PetCast) =>
  shoot(cast, FIRE_BALL, (target) => strike(cast, target, 3 * stat(cast.owner, 'close_power')));

export const blindShot = (cast: PetCast) =>
  shoot(cast, SOOT, (target) => {
    const taker = target.componentByName('Wrestle')?.buffTaker();
    // `||` lets a value of 0 fall back to `BLINDED` too.
    if (taker?.createBlind(cast.owner, target, cast.inst.value || BLINDED)) {
      target.addSpineEffect('status_blind', 'zhimang', true);
    }
  });

/** The plain shot, for when no other skill acts. */
export const commonShot = (cast: PetCast) =>
  shoot(cast, PLAIN, (target) => {
    const { pet, fight } = cast;
    const aim = pet.randomDodge(target);
    if (aim.dodged) return fight.notifyDodged(target);
    const crit = pet.randomCrit(target, aim);
    const power = Math.floor(pet.property(PropertyID.RangedPower));
    const damage = crit ? Calculator.share().hurtByCrit(power) : power;
    // Rounds down, also below zero: 30 with a draw of -5 gives 30 - 2 = 28.
    const varied = damage + Math.floor((damage * fight.chance.randomInt(-5, 6)) / 100);
    if (varied > 0) strike(cast, target, varied, crit);
  });
