import type { Charactar } from '../hero/Charactar';
import type { Fight } from './Fight';

/** The events of a fight that are sent to pets. */
export const WrestleEvent = {
  READY_START: 1,
  WRESTLE_END: 2,
  WRESTLE_PAUSE: 3,
  WRESTLE_RESUME: 4,
  TURN_SELF: 5,
  TURN_OPPONENT: 6,
  OWNER_DEAD: 101,
  OWNER_RELIVE: 102,
  OWNER_WILL_HIT: 111,
  OWNER_TOOK_HIT: 112,
  OWNER_WILL_STUN: 113,
  OWNER_TOOK_STUN: 114,
} as const;

/** Whether one of a fighter's pets prevents a stun or a death that is about to happen. */
export function keptAwayByPets(fighter: Charactar, type: number) {
  let kept = false;
  fighter.sendWrestleEventToPets({
    type,
    callback: (answer) => {
      kept ||= !!answer;
    },
  });
  return kept;
}

declare module '../hero/FigurePet' {
  interface WrestleEventRecord {
    /** The opponent of the pet's owner. */
    target?: Charactar;
    /** The damage that is about to be done, or was done. */
    value?: number;
    crit?: boolean;
    attacker?: Charactar | null;
    fight?: Fight | null;
    poison?: boolean;
    /** Called by a pet with the damage that it takes off a blow, or with true when it prevents a stun or a death. */
    callback?: (answer: number | boolean) => void;
  }
}
