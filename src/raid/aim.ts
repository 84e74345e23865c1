import type { Size, Vec } from '../engine';
import { UniformMotion } from './UniformMotion';

/** How a stone is drawn back and flies. All places are counted from the lower left corner of the bow. */

export interface Aim {
  /** Where the stone is held, and how far that is from its place of rest. */
  position: Vec;
  pull: number;
  /** From the place of rest to the stone, in radians: between -π and 0, since it is drawn downwards. */
  angle: number;
}

/** In degrees. Beyond these angles the stone stays where it was. */
const WIDEST = { from: -150, to: -30 };
/** A stone that has hardly been drawn falls out of the pouch. */
const LEAST_PULL = 30;
/** The stone always stays so far below its place of rest. */
const BELOW = 22;
const LONGEST = 0.8;

/** Where the stone rests. */
export const restOf = ({ width, height }: Size): Vec => ({ x: 0.5 * width, y: 0.7 * height });

export const degrees = (radians: number) => (radians * 180) / Math.PI;

export const along = ({ x, y }: Vec, angle: number, distance: number): Vec => ({
  x: x + distance * Math.cos(angle),
  y: y + distance * Math.sin(angle),
});

/** The aim after the finger has moved the stone; null at an angle at which it cannot be drawn. */
export function draw(stone: Vec, move: Vec, bow: Size): Aim | null {
  const rest = restOf(bow);
  const position = { x: stone.x + move.x, y: Math.min(stone.y + move.y, rest.y - BELOW) };
  const [dx, dy] = [position.x - rest.x, position.y - rest.y];
  const pull = Math.hypot(dx, dy);
  const angle = -Math.acos(dx / pull);
  if (degrees(angle) < WIDEST.from || degrees(angle) > WIDEST.to) return null;
  const longest = LONGEST * bow.width;
  return pull > longest ? { position: along(rest, angle, longest), pull: longest, angle } : { position, pull, angle };
}

export const flies = ({ pull, angle }: Aim) => pull > LEAST_PULL && angle < 0;

/** The stone flies away from the pull, ever slower, and returns a little at the end. */
function launch(motion: UniformMotion, power: number, moved: (distance: number, done: boolean) => void) {
  motion.start(-37 * power, 4500, power / 85, (distance, _, done) => moved(distance, done));
}

export function shoot(motion: UniformMotion, { position, pull, angle }: Aim, moved: (at: Vec, done: boolean) => void) {
  launch(motion, 0.45 * pull + 20, (distance, done) => moved(along(position, angle, distance), done));
}

/** How many places of a flight are shown ahead. */
export const DOTS = 20;
const TICK = 0.016;

/** The way of a stone, as a sight shows it; at the last place it lands. */
export function foresee({ position, pull, angle }: Aim): Vec[] {
  const motion = new UniformMotion();
  const way: Vec[] = [];
  launch(motion, 0.45 * pull + 15, (distance, done) => done || way.push(along(position, angle, distance)));
  for (let step = 0; step < DOTS && motion.activeState; step++) motion.update(TICK * step);
  return way;
}
