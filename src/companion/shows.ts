import type { Fight } from '../battle/Fight';
import type { SoundName } from '../core/tables/SoundTable';
import { call, moveTo, runAction, sequence } from '../engine';
import type { Charactar } from '../hero/Charactar';
import type { Pet } from './Pet';
import { PetActions } from './PetActions';
import { effectsOf } from './PetSkillEffect';
import { bearing, heartOf, sideOf } from './places';

/** How the acts of pets are shown. In a fight without a scene nothing is. */

/** Seconds until a spell flies, and for which it does. */
export const GATHERS = 0.5;
export const FLIGHT = 0.3;

/** How a shot is seen and heard: the animations of one skeleton. */
export interface ShotLook {
  effects: string;
  /** Before it flies. */
  launch?: string;
  bullet: string;
  impact: string;
  sound: SoundName;
}

export function showShot(fight: Fight, pet: Pet, target: Charactar, { effects, launch, bullet, impact }: ShotLook) {
  const scene = fight.sceneBy();
  if (!scene) return;
  const pool = effectsOf(effects);
  const from = scene.toLocal(pet.worldPositionOf('fire'));
  const fly = () => {
    const to = scene.toLocal(heartOf(target));
    const shot = pool.alloc(scene, bullet, { loop: true });
    shot.setPosition(from.x, from.y);
    shot.rotation = bearing(from, to);
    const strike = call(() => {
      pool.free(shot);
      pool.alloc(scene, impact).setPosition(to.x, to.y);
    });
    runAction(shot, sequence(moveTo(FLIGHT, to.x, to.y), strike));
  };
  if (launch) pool.alloc(scene, launch, { done: fly }).setPosition(from.x, from.y);
  else fly();
}

/** Thorns strike back at the attacker. */
export function showReflect(fight: Fight, attacker: Charactar) {
  const scene = fight.sceneBy();
  if (!scene) return;
  const { x, y } = scene.toLocal(heartOf(attacker));
  effectsOf('fanshang').alloc(scene, 'fankui').setPosition(x, y);
}

/** Before a fighter, and as high as a blow. */
const BEFORE = { x: 130, y: 160 };

/** The pet leaps before its hero, and takes the blow. */
export function showGuard(fight: Fight, pet: Pet) {
  const scene = fight.sceneBy();
  const slot = pet.nodeBy()?.parent;
  if (!scene || !slot) return;
  const side = sideOf(pet);
  const stand = fight.positionByCharactarIndex(side);
  const x = stand.x + (side === 1 ? BEFORE.x : -BEFORE.x);
  const place = slot.toLocal(scene.toWorld({ x, y: stand.y }));
  pet.setPosition(place.x, place.y);
  const done = () => void pet.doAnimate(PetActions.die);
  effectsOf('chongwugedang')
    .alloc(scene, 'gedang', { pace: 0.6, done })
    .setPosition(x, stand.y + BEFORE.y);
}

/** Strength goes over from a pet to its hero. */
export function showRaise(fight: Fight, pet: Pet) {
  pet.doAnimate(PetActions.enterSkill);
  pet.doAnimateBy(PetActions.idle, true);
  for (const [animation, scale, type] of [['niao', 1, pet.typeBy()] as const, ['renwu', 2.2] as const]) {
    const stand = fight.attachNodeByCharactarIndex(sideOf(pet), type);
    const node = stand && effectsOf('chongwuchuchang').alloc(stand, animation);
    node?.setPosition(0, 0);
    if (node) node.scale = scale;
  }
  fight.play('pet_enter_skill');
}
