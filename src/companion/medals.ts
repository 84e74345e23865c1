import type { Fight } from '../battle/Fight';
import { awaitPicture, loadSpriteFrameAtlas } from '../core/zorv';
import {
  backOut,
  call,
  delay,
  easeIn,
  easeOut,
  fadeTo,
  moveBy,
  moveTo,
  Node,
  parallel,
  runAction,
  Sprite,
  scaleTo,
  sequence,
} from '../engine';
import type { Pet } from './Pet';
import { PetSkills } from './PetSkills';
import { FRONT, heartOf } from './places';

const SIZE = 130;
const RISES = 90;
/** Seconds for which one can be seen, and from one to the next. */
const SEEN = 0.25;
const NEXT = 0.55;

/** Kinds of skills in the table: those that act at events, and those that raise the pet's own stats. */
const ACTION = 4;
const OWN = 1;

/** Shows a skill's medal over its pet. With `gift` it then flies to the hero, who gains by it. */
export function showMedal(fight: Fight, pet: Pet, skill: number, { gift = false, after = 0 } = {}) {
  const scene = fight.sceneBy();
  const owner = pet.ownerBy();
  if (!scene || !owner) return;
  const medal = new Node(`medal${skill}`);
  medal.addComponent(Sprite);
  medal.setSize(SIZE, SIZE);
  Object.assign(medal, { z: FRONT + 1, scale: 0 });
  loadSpriteFrameAtlas('texture/PetSkill', String(skill), awaitPicture(medal));
  const head = scene.toLocal(pet.worldPositionOf('zhimang'));
  medal.setPosition(head.x, head.y);
  scene.addChild(medal);
  const to = scene.toLocal(gift ? heartOf(owner) : pet.worldPositionOf('hudun'));
  const rise = parallel(scaleTo(0.25, 1, 1, backOut), moveBy(0.25, 0, RISES, easeOut()));
  const sink = parallel(scaleTo(0.3, 0.3), moveTo(0.3, to.x, to.y, easeIn()), fadeTo(0.3, 90));
  const end = call((node) => node.destroy());
  runAction(medal, sequence(delay(after), rise, delay(SEEN), sink, end));
}

/** At the beginning of a fight: shows the medals of all skills that last. */
export function showMedals(fight: Fight, pet: Pet, skills: readonly number[]) {
  const lasting = skills.filter((skill) => PetSkills.rows[skill]?.configs[0] !== ACTION);
  lasting.forEach((skill, i) => {
    showMedal(fight, pet, skill, { gift: PetSkills.rows[skill]?.configs[0] !== OWN, after: i * NEXT });
  });
}
