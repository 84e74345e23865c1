import { cloneNode, type Node } from '../../engine';

/** As many cells of a row as there are things to show; what is missing is a copy of the last one, the rest is hidden. */
export function cellsFor(row: Node, count: number, prefix = '') {
  for (let index = row.children.length; index < count; index++)
    row.addChild(cloneNode(row.children[index - 1] as Node));
  for (const [index, cell] of row.children.entries()) {
    cell.active = index < count;
    if (prefix) cell.name = `${prefix}${index + 1}`;
  }
  return row.children.slice(0, count);
}
