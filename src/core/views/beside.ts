import { director, type Node } from '../../engine';
import { boxOf } from './boxOf';

const GAP = 16;

/**
 * Puts a tip beside the node that it speaks of: to the right where there is room, else to the left, else above or
 * below, and wholly in the window in any case, below what the player keeps free at the top.
 */
export function placeBeside(tip: Node, spoken: Node) {
  const { parent } = tip;
  if (!parent) return;
  const { width } = director;
  const height = director.height - director.top;
  const middle = parent.toLocal({ x: width / 2, y: height / 2 });
  const center = { x: (0.5 - spoken.anchorX) * spoken.width, y: (0.5 - spoken.anchorY) * spoken.height };
  const at = parent.toLocal(spoken.toWorld(center));
  // All places count from the middle of the window.
  const point = { x: at.x - middle.x, y: at.y - middle.y };
  const room = { x: (width - tip.width) / 2 - GAP, y: (height - tip.height) / 2 - GAP };
  const aside = (spoken.width + tip.width) / 2 + GAP;
  const above = (spoken.height + tip.height) / 2 + GAP;
  const clamp = (value: number, limit: number) => Math.max(-limit, Math.min(limit, value));
  const side = [point.x + aside, point.x - aside].find((x) => Math.abs(x) <= room.x);
  const y = side === undefined ? (point.y + above <= room.y ? point.y + above : point.y - above) : point.y;
  tip.setPosition(middle.x + (side ?? clamp(point.x, room.x)), middle.y + clamp(y, room.y));
}

/** Opens a menu below the head that was tapped, or above it where the window ends: whose it is stays in sight. */
export function placeBelow(menu: Node, head: Node) {
  const { left, bottom, top } = boxOf(head);
  const [across, up] = [menu.width / 2, menu.height / 2];
  const below = bottom - GAP - up;
  const place = {
    x: Math.min(director.width - GAP - across, Math.max(GAP, left) + across),
    y: below - up > GAP ? below : top + GAP + up,
  };
  const { x, y } = menu.parent?.toLocal(place) ?? place;
  menu.setPosition(x, y);
}
