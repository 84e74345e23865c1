import type { Node, Size, Vec } from '../../engine';

/** In the scene. */
export interface Box {
  left: number;
  right: number;
  bottom: number;
  top: number;
}

/** The box that a node fills in the scene, or a part of it with this middle and size. */
export function boxOf(node: Node, { x, y }: Vec = middleOf(node), { width, height }: Size = node): Box {
  const corners = [-0.5, 0.5].map((side) => node.toWorld({ x: x + side * width, y: y + side * height }));
  const [xs, ys] = [corners.map((corner) => corner.x), corners.map((corner) => corner.y)];
  return { left: Math.min(...xs), right: Math.max(...xs), bottom: Math.min(...ys), top: Math.max(...ys) };
}

const middleOf = ({ width, height, anchorX, anchorY }: Node): Vec => ({
  x: (0.5 - anchorX) * width,
  y: (0.5 - anchorY) * height,
});
