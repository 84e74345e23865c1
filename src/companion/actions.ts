import type { Fight } from '../battle/Fight';
import { stat } from '../battle/stat';
import { PropertyID } from '../core/tables/Enum';
import type { SoundName } from '../core/tables/SoundTable';
import type { Node } from '../engine';
import { showLifeLine, showThorns } from './auras';
import type { Pet } from './Pet';
import type { PetCast, PetSkillInst } from './PetSkill';
import { blindShot, fireShot, isAlive, lightningShot } from './shots';
import { showGuard, showReflect } from './shows';

/** What pets can do in the middle of a fight. */
interface PetAction extends Pick<PetSkillInst, 'effects'> {
  cast: PetSkillInst['castTo'];
  /** Seen as long as the pet is there. */
  aura?: (pet: Pet, fight: Fight) => Node | null;
}

const shareOf = ({ inst, event }: PetCast) => Math.floor(((event.value ?? 0) * inst.mult) / 100 + inst.add);

/** An effect at the hero's feet, with its sound. */
function bless({ owner, fight }: PetCast, effect: string, sound: SoundName) {
  owner.addSpineEffect(effect, 'shadow', false, 0.38);
  fight.play(sound);
}

/** By the number that the table names them by. */
export const actions: readonly PetAction[] = [
  /** Takes a part of every blow for its hero, as long as it has the strength. */
  {
    aura: showLifeLine,
    cast(cast) {
      const { pet, event } = cast;
      const amount = Math.min(pet.health(), shareOf(cast));
      event.callback?.(amount);
      pet.takeHit(amount, !!event.crit);
      return true;
    },
  },
  /** Gives a part of every blow back to whoever deals it. */
  {
    aura: showThorns,
    effects: 'fanshang',
    cast(cast) {
      const { fight, event } = cast;
      const { attacker, poison } = event;
      if (!attacker || poison) return false;
      const amount = shareOf(cast);
      if (amount <= 0) return true;
      attacker.componentByName('Wrestle')?.hurtBy(null, amount);
      showReflect(fight, attacker);
      return true;
    },
  },
  /** Dies for its hero, by taking a blow that would kill him. */
  {
    effects: 'chongwugedang',
    cast({ pet, owner, fight, event }) {
      const { value = 0 } = event;
      if (stat(owner, 'cur_healt') > value) return false;
      pet.takeHit(pet.health() + fight.chance.randomInt(20, 100), !!event.crit, true);
      event.callback?.(value + SPARED);
      // The blow is over, so no other pet guards against it.
      event.value = 0;
      showGuard(fight, pet);
      return true;
    },
  },
  /** Protects its hero from a stun. */
  {
    cast(cast) {
      cast.event.callback?.(true);
      bless(cast, 'lingsheng', 'useItem1003');
      return true;
    },
  },
  { cast: lightningShot, effects: 'spell' },
  { cast: fireShot, effects: 'spell' },
  { cast: blindShot, effects: 'spell' },
  /** Heals its hero. */
  {
    cast(cast) {
      const { inst, pet, owner, fight } = cast;
      if (!isAlive(owner)) return false;
      const amount = Math.floor((pet.propertyByNature(PropertyID.ClosePower) * inst.mult) / 100 + inst.add);
      owner.setProperty('cur_healt', Math.min(stat(owner, 'healt'), stat(owner, 'cur_healt') + amount));
      fight.textByBenefit(amount, owner);
      fight.notifyHealtByFight(owner);
      bless(cast, 'heal', 'useItem1001');
      return true;
    },
  },
  /** Its hero can use all skills again. */
  {
    cast(cast) {
      const wrestle = cast.owner.componentByName('Wrestle');
      if (cast.owner.propertyByName('death') || !wrestle) return false;
      wrestle.clearSkillCoolTimes();
      bless(cast, 'time', 'useItem1003');
      return true;
    },
  },
  /** Makes its hero stronger for some rounds. */
  {
    cast(cast) {
      const { inst, owner } = cast;
      const taker = owner.componentByName('Wrestle')?.buffTaker();
      if (owner.propertyByName('death') || !taker) return false;
      if (taker.createStrong(owner, null, 1000 * (inst.value ?? 0))) bless(cast, 'power', 'useItem1002');
      return true;
    },
  },
];

/** Health that the saved hero gains besides. */
const SPARED = 10;
