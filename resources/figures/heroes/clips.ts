import type { Clip } from '../figure';
import { forFights } from '../motion';
import { blows } from './blows';
import { fates } from './fates';
import { moves } from './moves';
import { shots } from './shots';

/** Everything that heroes can do, by the name of the animation. */
export const clips: Record<string, Clip> = {
  ...moves,
  ...forFights({ ...blows, ...shots, ...fates }),
  stun: fates.stun!,
};
