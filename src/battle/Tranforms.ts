import { type Action, delay, fadeOut, jumpBy, moveBy, parallel, scaleTo, sequence, type Vec } from '../engine';

/** The caller's settings for a motion: the seconds of its first part, and the way that this covers. */
export interface TransformInput {
  time?: number;
  p?: Vec;
  /** Called after the end of the effect. */
  callback?: () => void;
}
type Transform = (input: TransformInput) => Action;

/** The motion of a number that leaps out of a fighter, rises and fades. */
const leap =
  (size: number): Transform =>
  ({ time = 0, p = { x: 0, y: 0 } }) =>
    sequence(
      parallel(moveBy(time, p.x, p.y), scaleTo(0.2, size)),
      moveBy(0.6, 0, 200),
      fadeOut(0.6),
      scaleTo(0.6, 0.3),
    );

const float: Transform = () =>
  sequence(
    parallel(moveBy(0.15, 0, 30), scaleTo(0.15, 2)),
    parallel(moveBy(1.5, 0, 100), fadeOut(1.5), scaleTo(0.2, 1)),
  );

const hop: Transform = () =>
  sequence(parallel(jumpBy(0.5, 80, 0, 80, 1), scaleTo(0.2, 0.7)), jumpBy(0.2, 16, 0, 16, 1), delay(0.5));

/** The motions of effects, by id. The effect ends with its motion. */
export const Tranforms: Readonly<Record<number, Transform>> = {
  /** Numbers to the right and to the left. The caller gives the way itself. */
  8: leap(0.5),
  9: leap(0.5),
  /** The same for critical blows. */
  10: leap(0.8),
  11: leap(0.8),
  12: float,
  13: hop,
};
