import type { NodeData } from '../../src/engine/prefab';

interface Line {
  /** The middle of the line. */
  x?: number;
  y?: number;
  gap?: number;
}

const scaleOf = ({ scale = 1 }: NodeData) => (typeof scale === 'number' ? [scale, scale] : scale) as [number, number];
const widthOf = (node: NodeData) => (node.width ?? 0) * scaleOf(node)[0];
const heightOf = (node: NodeData) => (node.height ?? 0) * scaleOf(node)[1];

/** Gives a node the place at which its box has that middle, wherever its anchor is. */
const centred = (node: NodeData, x: number, y: number): NodeData => ({
  ...node,
  x: x + widthOf(node) * ((node.anchor?.[0] ?? 0.5) - 0.5),
  y: y + heightOf(node) * ((node.anchor?.[1] ?? 0.5) - 0.5),
});

/** Puts nodes side by side, from left to right, around a middle. Spread the result into `children`. */
export function row(nodes: readonly NodeData[], { x = 0, y = 0, gap = 20 }: Line = {}): NodeData[] {
  let left = x - nodes.reduce((sum, node) => sum + widthOf(node) + gap, -gap) / 2;
  return nodes.map((node) => {
    left += widthOf(node) + gap;
    return centred(node, left - gap - widthOf(node) / 2, y);
  });
}

/** Puts nodes one below the other, from the top down, around a middle. */
export function column(nodes: readonly NodeData[], { x = 0, y = 0, gap = 20 }: Line = {}): NodeData[] {
  let top = y + nodes.reduce((sum, node) => sum + heightOf(node) + gap, -gap) / 2;
  return nodes.map((node) => {
    top -= heightOf(node) + gap;
    return centred(node, x, top + gap + heightOf(node) / 2);
  });
}

/** Puts equal nodes into rows; the last row begins at the left. */
export function grid(
  nodes: readonly NodeData[],
  { columns, x = 0, y = 0, gap = 20 }: Line & { columns: number },
): NodeData[] {
  const width = widthOf(nodes[0] ?? {}) + gap;
  const height = heightOf(nodes[0] ?? {}) + gap;
  const rows = Math.ceil(nodes.length / columns);
  return nodes.map((node, index) => {
    const [left, down] = [(index % columns) - (columns - 1) / 2, Math.floor(index / columns) - (rows - 1) / 2];
    return centred(node, x + left * width, y - down * height);
  });
}
