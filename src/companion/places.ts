import { stat } from '../battle/stat';
import type { Vec } from '../engine';
import type { Charactar } from '../hero/Charactar';
import type { Pet } from './Pet';

/** What is shown over the fighters. */
export const FRONT = 1000;

/** Where fighters without this bone are hit. */
const CHEST = { x: 0, y: 180 };

/** The middle of a fighter's body on the screen. */
export const heartOf = (fighter: Charactar): Vec =>
  fighter.node.toWorld(fighter.spine()?.bonePosition('hudun') ?? CHEST);

/** 1 for the player's side, 2 for the other. */
export function sideOf(pet: Pet) {
  const owner = pet.ownerBy();
  return owner ? stat(owner, 'fight_index') : 0;
}

/** The turn of something that points to the right, from one place to another. */
export const bearing = (from: Vec, to: Vec) => (-Math.atan2(to.y - from.y, to.x - from.x) * 180) / Math.PI;
