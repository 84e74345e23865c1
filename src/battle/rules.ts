import { SECOND } from '../core/time';

/** Milliseconds from the start of a fight to its first attack. */
export const FIRST_ATTACK = 2 * SECOND;
