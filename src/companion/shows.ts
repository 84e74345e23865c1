import type { Fight } from '../battle/Fight';
import { stat } from '../battle/stat';
import { loadSpriteFrameAnimation } from '../core/zorv';
import { Component, call, moveTo, Node, runAction, Skeleton, sequence, type Vec } from '../engine';
import type { Charactar } from '../hero/Charactar';
import { SpineCreator } from '../hero/SpineCreator';
import type { Pet } from './Pet';
import { PetActions } from './PetActions';
import { effectsOf } from './PetSkillEffect';

/*
 * What there is to see of pets' skills. A fight without a scene does without.
 */

/** Seconds for which a spell gathers, and then flies. */
export const GATHERS = 0.5;
export const FLIGHT = 0.3;

/** How a shot is seen and heard: the animations of one skeleton. */
export interface ShotLook {
  effects: string;
  /** Before it flies. */
  launch?: string;
  bullet: string;
  impact: string;
  sound: string;
}

const bearing = (from: Vec, to: Vec) => (-Math.atan2(to.y - from.y, to.x - from.x) * 180) / Math.PI;

/** The middle of a fighter's body on the screen. */
const heartOf = (fighter: Charactar) =>
  fighter.node.toWorld(fighter.spine()?.bonePosition('hudun') ?? { x: 0, y: 180 });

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

/** The length of the picture. */
const LINE = 230;

/** Reaches from a pet to its hero. */
class LifeLine extends Component {
  pet!: Pet;

  override update() {
    const owner = this.pet.ownerBy();
    const { node } = this;
    if (!owner || !node.parent) return;
    const [from, to] = [this.pet.worldPositionOf('hudun'), heartOf(owner)].map((point) => node.parent!.toLocal(point));
    node.setPosition(from!.x, from!.y);
    node.rotation = bearing(from!, to!);
    node.scaleX = Math.hypot(to!.x - from!.x, to!.y - from!.y) / LINE;
  }
}

export function showLifeLine(pet: Pet, fight: Fight) {
  const line = new Node('life');
  line.z = 2;
  line.addComponent(LifeLine, { pet });
  fight.sceneBy()?.addChild(line);
  loadSpriteFrameAnimation('texture/PetSkillEffect14', line, 0, (picture) => picture?.setAnchor(0, 0.5));
  return line;
}

export function showThorns(pet: Pet, fight: Fight) {
  const thorns = new Node('thorns');
  thorns.z = 2;
  const { x, y } = fight.positionByCharactarIndex(sideOf(pet), pet.typeBy());
  thorns.setPosition(x, y);
  fight.sceneBy()?.addChild(thorns);
  SpineCreator.share().allocAsync('fanshang', thorns, null, 1, (node) =>
    node.getComponent(Skeleton)?.setAnimation(0, 'fanshang', true),
  );
  return thorns;
}

/** Thorns strike whoever has struck. */
export function showReflect(fight: Fight, attacker: Charactar) {
  const scene = fight.sceneBy();
  if (!scene) return;
  const { x, y } = scene.toLocal(heartOf(attacker));
  effectsOf('fanshang').alloc(scene, 'fankui').setPosition(x, y);
}

/** The pet leaps before its hero, and takes the blow. */
export function showGuard(fight: Fight, pet: Pet) {
  const scene = fight.sceneBy();
  const owner = pet.ownerBy();
  const slot = pet.nodeBy()?.parent;
  if (!scene || !owner || !slot) return;
  const inwards = sideOf(pet) === 1 ? 130 : -130;
  const stand = fight.positionByCharactarIndex(sideOf(pet));
  const before = { x: stand.x + inwards, y: stand.y };
  const { x, y } = slot.toLocal(scene.toWorld(before));
  pet.setPosition(x, y);
  const done = () => void pet.doAnimate(PetActions.die);
  effectsOf('chongwugedang')
    .alloc(scene, 'gedang', { pace: 0.6, done })
    .setPosition(before.x, before.y + 160);
}

/** Strength goes over from a pet to its hero. */
export function showRaise(fight: Fight, pet: Pet) {
  pet.doAnimate(PetActions.enterSkill);
  pet.doAnimateBy(PetActions.idle, true);
  const side = sideOf(pet);
  for (const [animation, type] of [
    ['niao', pet.typeBy()],
    ['renwu', undefined],
  ] as const) {
    const stand = fight.attachNodeByCharactarIndex(side, type);
    if (stand) effectsOf('chongwuchuchang').alloc(stand, animation).setPosition(0, 0);
  }
  fight.play('pet_enter_skill');
}

const sideOf = (pet: Pet) => (pet.ownerBy() ? stat(pet.ownerBy()!, 'fight_index') : 0);
