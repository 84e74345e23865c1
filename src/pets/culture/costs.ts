/*
 * Fills one cell per cost with the item, its name and the held and needed amounts.
 */
import type { ItemAmount } from '../../core/tables/ItemAmount';
import { get } from '../../core/texts/LocalizeService';
import { cellsFor } from '../../core/widgets/cells';
import { INK } from '../../core/widgets/inks';
import { type ItemSlot, showItem } from '../../core/widgets/showItem';
import type { Label, Node } from '../../engine';

/** The parts of `costCell`. */
export interface CostCell {
  node: Node;
  slot: ItemSlot;
  name: Label;
  need: Label;
}

/** Shows how much there is of what something takes. */
export function showCosts(cells: CostCell[], costs: readonly ItemAmount[], items: Readonly<Record<number, number>>) {
  for (const [index, { slot, name, need }] of cellsFor(cells, costs.length).entries()) {
    const { id, nm } = costs[index]!;
    // An item missing from the record counts as none held.
    const held = items[id] ?? 0;
    // Lets a tap handler such as StarPage.explain learn which item was tapped.
    slot.node.tag = id;
    showItem(slot, { id });
    name.text = get(`TID_ITEM_${id}`);
    need.text = `${held}/${nm}`;
    // Holding 3 of 3 is plain, 2 of 3 is bad.
    need.node.color = held >= nm ? INK.plain : INK.bad;
  }
}
