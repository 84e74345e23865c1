import { copyOf, type Node } from '../../engine';

/** As many cells as there are things to show; what is missing is a copy of the last one, the rest is hidden. */
export function cellsFor<Cell extends { node: Node }>(cells: Cell[], count: number, prefix = '') {
  while (cells.length < count) {
    const last = cells.at(-1) as Cell;
    const cell = copyOf(last);
    last.node.parent?.addChild(cell.node);
    cells.push(cell);
  }
  for (const [index, { node }] of cells.entries()) {
    node.active = index < count;
    if (prefix) node.name = `${prefix}${index + 1}`;
  }
  return cells.slice(0, count);
}
