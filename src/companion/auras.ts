import type { Fight } from '../battle/Fight';
import { loadSpriteFrameAnimation } from '../core/zorv';
import { Component, Node, Skeleton } from '../engine';
import { SpineCreator } from '../hero/SpineCreator';
import type { Pet } from './Pet';
import { bearing, heartOf, sideOf } from './places';

/** What is seen of some skills as long as their pet is alive. */

/** Behind the pets and before the fighters. */
const BETWEEN = 2;
/** The length of the line's picture. */
const LINE = 230;

/** How much larger thorns are than drawn, to be seen around a pet. */
const AROUND = 1.8;

/** Reaches from a pet to its hero. */
class LifeLine extends Component {
  pet!: Pet;

  override update() {
    const owner = this.pet.ownerBy();
    const { node } = this;
    if (!owner || !node.parent) return;
    const from = node.parent.toLocal(this.pet.worldPositionOf('hudun'));
    const to = node.parent.toLocal(heartOf(owner));
    node.setPosition(from.x, from.y);
    node.rotation = bearing(from, to);
    node.scaleX = Math.hypot(to.x - from.x, to.y - from.y) / LINE;
  }
}

function put(fight: Fight, name: string) {
  const node = new Node(name);
  node.z = BETWEEN;
  return fight.sceneBy()?.addChild(node) ?? node;
}

export function showLifeLine(pet: Pet, fight: Fight) {
  const line = put(fight, 'life');
  line.addComponent(LifeLine, { pet });
  loadSpriteFrameAnimation('texture/PetSkillEffect14', line, 0, (picture) => picture?.setAnchor(0, 0.5));
  return line;
}

export function showThorns(pet: Pet, fight: Fight) {
  const thorns = put(fight, 'thorns');
  const { x, y } = fight.positionByCharactarIndex(sideOf(pet), pet.typeBy());
  thorns.setPosition(x, y);
  SpineCreator.share().allocAsync('fanshang', thorns, null, AROUND, (node) =>
    node.getComponent(Skeleton)?.setAnimation(0, 'fanshang', true),
  );
  return thorns;
}
