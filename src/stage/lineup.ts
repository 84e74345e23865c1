import { CastlesNew } from './CastlesNew';

const castles = new Set(Object.values(CastlesNew).map(({ sid }) => sid));

/** At a castle its lord awaits the hero: a fight to prepare for. */
export const isLords = (stage: number) => castles.has(stage);

/** Up to here all of a stage's monsters stand together. */
const FIRST_STAGES = 14;

/** Which of a stage's monsters the hero has to beat, counted from 1: the boss with two guards, with one, or alone. */
export function lineup(stage: number): readonly number[] {
  if (stage <= 5) return [1];
  if (stage <= 10) return [1, 2];
  if (stage <= FIRST_STAGES || isLords(stage)) return [1, 2, 3];
  return stage % 2 ? [1, 3] : [3];
}
