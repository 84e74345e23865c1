import { director, type Node } from '../../engine';

const GAP = 16;

/**
 * Puts a tip beside the node that it speaks of: to the right where there is room, else to the left, else above or
 * below, and wholly in the window in any case.
 */
export function placeBeside(tip: Node, spoken: Node) {
  const center = { x: (0.5 - spoken.anchorX) * spoken.width, y: (0.5 - spoken.anchorY) * spoken.height };
  const point = tip.parent?.toLocal(spoken.toWorld(center)) ?? tip.position;
  const room = { x: (director.width - tip.width) / 2 - GAP, y: (director.height - tip.height) / 2 - GAP };
  const aside = (spoken.width + tip.width) / 2 + GAP;
  const above = (spoken.height + tip.height) / 2 + GAP;
  const clamp = (value: number, limit: number) => Math.max(-limit, Math.min(limit, value));
  const side = [point.x + aside, point.x - aside].find((x) => Math.abs(x) <= room.x);
  const y = side === undefined ? (point.y + above <= room.y ? point.y + above : point.y - above) : point.y;
  tip.setPosition(side ?? clamp(point.x, room.x), clamp(y, room.y));
}
