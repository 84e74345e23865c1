/*
 * A copy of the cell's item joins the anvil's parent, shrinks on its way and destroys itself once
 * the flight has ended.
 */
import { call, copyOf, easeIn, moveTo, type Node, parallel, runAction, scaleTo, sequence } from '../engine';
import type { BackpackItemCell } from './BackpackItemCell';

const ON_ANVIL = 90;

/** Lets the item of a cell fly to the anvil. */
export function melt(cell: BackpackItemCell, anvil: Node) {
  const { node } = copyOf(cell);
  const { parent } = cell.node;
  // The copy exists by now, so it has to go when there is nowhere to show it.
  if (!parent || !anvil.parent) return node.destroy();
  anvil.parent.addChild(node);
  const { x, y } = parent === anvil.parent ? cell.node : parent;
  node.setPosition(x, y);
  const fly = parallel(moveTo(0.4, anvil.x, anvil.y + ON_ANVIL, easeIn()), scaleTo(0.4, 0.2));
  runAction(
    node,
    sequence(
      fly,
      call(() => node.destroy()),
    ),
  );
}
