import type { Charactar } from '../hero/Charactar';
import type { Fight } from './Fight';

/** What happens in a fight, as pets hear of it. */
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

/** Asks a fighter's pets whether one of them keeps away what is about to happen: a stun or a death. */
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
    /** Whom the owner fights. */
    target?: Charactar;
    /** The damage that is coming, or that was done. */
    value?: number;
    crit?: boolean;
    attacker?: Charactar | null;
    fight?: Fight | null;
    poison?: boolean;
    /** A pet's answer: how much it takes off a blow, or true when it keeps a stun or a death away. */
    callback?: (answer: number | boolean) => void;
  }
}
