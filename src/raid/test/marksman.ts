import type { Size, Vec } from '../../engine';
import { draw, restOf, shoot } from '../aim';
import layout from '../SlingshotFightView.layout';
import { UniformMotion } from '../UniformMotion';

const shot = layout.children!.find(({ name }) => name === 'shot')!;
const bow: Size = { width: shot.width!, height: shot.height! };
const scale = shot.scale as number;

/** How far from its place of rest a stone lands after that pull, with so many steps a second. */
export function reach(pull: number, steps = 60) {
  const rest = restOf(bow);
  const motion = new UniformMotion();
  let at = rest.y;
  shoot(motion, draw(rest, { x: 0, y: -pull }, bow)!, ({ y }) => {
    at = y;
  });
  while (motion.activeState) motion.update(1 / steps);
  return at - rest.y;
}

/** The movement of the finger after which the stone lands that far from its place of rest. */
export function moveFor(way: Vec): Vec {
  const distance = Math.hypot(way.x, way.y);
  let pull = 40;
  while (reach(pull) * scale < distance) pull++;
  const share = (-pull * scale) / distance;
  return { x: way.x * share, y: way.y * share };
}
