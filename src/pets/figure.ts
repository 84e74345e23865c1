import type { Room } from '../core/room';
import { get } from '../core/texts/LocalizeService';
import { loadResource } from '../core/zorv';
import { type Node, Skeleton } from '../engine';
import { SpineCreator } from '../hero/SpineCreator';
import { dataBy, nameByPet } from './PetBase';
import { PetType } from './Pets';
import { showGrowth } from './showPet';

const TRIES = 4;

/** The size of figures that were made as pets, and of those that are also monsters, so that all look equally large. */
const FAMILY = 0.22;
const MONSTER = 0.44;

export function petScale(spine: string) {
  const scale = SpineCreator.share().findSpineData(spine)?.scale;
  return scale === FAMILY ? scale : MONSTER;
}

/** Shows a pet's idling figure, unless `isAlive` says by then that it is no longer needed. */
export function loadDisplay(
  petId: number,
  parent: Node,
  scale = 1,
  isAlive: () => boolean = () => true,
  onLoaded?: (skeleton: Skeleton) => void,
) {
  const row = dataBy(petId);
  if (!row) return;
  loadResource(`spines/${row.spine}`, 'skeleton', TRIES, (source) => {
    if (!source || !parent.valid || !isAlive()) return;
    const skeleton = SpineCreator.share().alloc(row.spine, parent).getComponent(Skeleton)!;
    skeleton.node.scale = petScale(row.spine) * scale;
    skeleton.setAnimation(0, 'idle', true);
    onLoaded?.(skeleton);
  });
}

/** Shows a received pet by its figure, among the other rewards. */
export const showReward: Room['showPet'] = ({ quality, icon, gd, name }, { id, nm }, ready) => {
  const pet = Number(id);
  quality.active = false;
  name.text = `${get(nameByPet(pet))}X${nm}`;
  showGrowth(gd, pet);
  loadDisplay(pet, icon, dataBy(pet)?.tp === PetType.FLY ? 1.1 : 1.4, undefined, ({ node }) => {
    node.y = -icon.height / 2 - 30;
  });
  loadResource(`spines/${dataBy(pet)?.spine}`, 'skeleton', TRIES, ready);
};
