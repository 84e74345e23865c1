/*
 * Fills the card for one item from the item table, the player's refined pieces and the worn
 * pieces, and then places it beside the node it was opened from. The texts are set in onLoad and
 * the placing follows in start, which is run once more when the letters change.
 */
import { Item } from '../core/tables/Item';
import { get } from '../core/texts/LocalizeService';
import { sourcesOf } from '../core/texts/sources';
import { placeBeside } from '../core/views/beside';
import { Screen } from '../core/views/Screen';
import type { Views } from '../core/views/ViewMan';
import type { Label, Node, RichText } from '../engine';
import { Charactar } from '../hero/Charactar';
import { UserSystem } from '../net/UserSystem';
import type { BackpackItemCell } from './BackpackItemCell';
import { propertyLines, suitLines } from './words';

/** Explains a piece of equipment beside the tapped icon, for the player's own hero. */
export class EquInfoView extends Screen<Views['EquInfoView']> {
  root!: Node;
  icon!: BackpackItemCell;
  itemName!: Label;
  /** The slot that it is worn in. */
  description!: Label;
  supply!: RichText;
  line1!: Node;
  props!: RichText;
  line2!: Node;
  origin!: Label;

  override onLoad() {
    const item = Number(this.data.item);
    // An item without a row has neither slot nor way: the hint stays empty and sourcesOf gets
    // null.
    const { equip, way = null } = Item.rows[item] ?? {};
    const refined = UserSystem.share().hostUser()?.refinedItems[item];
    const worn = Charactar.main?.componentByName('EquComponent')?.pieces() ?? [];
    this.icon.setItem(item, 0, { refined });
    this.itemName.text = get(`TID_ITEM_${item}`);
    this.description.text = equip ? get(`TID_EQU_PART_${equip}`) : '';
    this.supply.text = propertyLines(item, refined);
    this.props.text = suitLines(
      item,
      worn.map(({ id }) => id),
    );
    this.origin.text = sourcesOf(way);
    // Each line shares the state of the text under it, so an empty text leaves no stray line in
    // the card.
    this.props.node.active = this.line1.active = !!this.props.text;
    this.origin.node.active = this.line2.active = !!this.origin.text;
  }

  override start() {
    const { pos } = this.data;
    // Without a valid node the card stays where the layout has put it.
    if (pos?.valid) placeBeside(this.root, pos);
  }

  /** With other letters the texts can be higher, so it is placed anew. */
  override onLetters() {
    this.start();
  }
}
