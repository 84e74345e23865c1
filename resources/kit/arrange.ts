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

/** Puts nodes side by side, from left to right, around a middle. Spread the result into `children`. */
export function row(nodes: readonly NodeData[], { x = 0, y = 0, gap = 20 }: Line = {}): NodeData[] {
  let left = x - nodes.reduce((sum, node) => sum + widthOf(node) + gap, -gap) / 2;
  return nodes.map((node) => {
    const placed = { ...node, x: left + widthOf(node) * (node.anchor?.[0] ?? 0.5), y: y + (node.y ?? 0) };
    left += widthOf(node) + gap;
    return placed;
  });
}

/** Puts nodes one below the other, from the top down, around a middle. */
export function column(nodes: readonly NodeData[], { x = 0, y = 0, gap = 20 }: Line = {}): NodeData[] {
  let top = y + nodes.reduce((sum, node) => sum + heightOf(node) + gap, -gap) / 2;
  return nodes.map((node) => {
    const placed = { ...node, x: x + (node.x ?? 0), y: top - heightOf(node) * (1 - (node.anchor?.[1] ?? 0.5)) };
    top -= heightOf(node) + gap;
    return placed;
  });
}

/** Rows of equal nodes, the last row from the left. */
export function grid(
  nodes: readonly NodeData[],
  { columns, x = 0, y = 0, gap = 20 }: Line & { columns: number },
): NodeData[] {
  const width = widthOf(nodes[0] ?? {}) + gap;
  const height = heightOf(nodes[0] ?? {}) + gap;
  const rows = Math.ceil(nodes.length / columns);
  return nodes.map((node, index) => ({
    ...node,
    x: x + ((index % columns) - (columns - 1) / 2) * width,
    y: y + ((rows - 1) / 2 - Math.floor(index / columns)) * height,
  }));
}
