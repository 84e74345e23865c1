import type { Label, Node } from '../../engine';
import {
  iconByExp,
  iconByGem,
  iconByGold,
  iconByItem,
  iconByQuality,
  iconByVit,
  qualityOf,
} from '../tables/DataCenter';
import { Item } from '../tables/Item';
import { get } from '../texts/LocalizeService';
import { sourcesOf } from '../texts/sources';
import { placeBeside } from '../views/beside';
import { Screen } from '../views/Screen';
import type { Views } from '../views/ViewMan';
import { awaitPicture, loadSpriteFrameAtlas } from '../zorv';
import { Utils } from '../zorv/Utils';

interface Tip {
  name: string;
  text: string;
  /** Where it can be got: each the text "TID_GET_WAY_" with the number. */
  way: readonly number[];
  icon: string;
}

const virtual = (id: number, icon: string, ...way: number[]): Tip => ({
  name: `TID_ITEM_${id}`,
  text: `TID_ITEM_DESC_${id}`,
  way,
  icon,
});

/** What can be won or bought without being an item of the bag. */
const TIPS: Readonly<Record<string, Tip>> = {
  0: virtual(0, iconByExp(), 1),
  1: virtual(1, iconByGold(), 10, 1),
  2: virtual(2, iconByGem(), 9, 8),
  5: virtual(5, iconByVit(), 10),
  9: virtual(9, iconByExp(), 10, 1),
  castle: { name: 'TID_ITEM_CASTLE', text: 'TID_FRUIT_TIP_0', way: [7], icon: '203' },
  lucky: { name: 'TID_ITEM_LUCKY', text: 'TID_FRUIT_TIP_1', way: [7], icon: '208' },
  star: { name: 'TID_ITEM_STAR', text: 'TID_FRUIT_TIP_3', way: [7], icon: '212' },
  store_gem_month: {
    name: 'TID_RECHARGE_WEIXIN_MONTH',
    text: 'TID_MONTH_DESC',
    way: [6, 9],
    icon: 'store_gem_month',
  },
  store_gem_month_2: {
    name: 'TID_RECHARGE_WEIXIN_MONTH_2',
    text: 'TID_MONTH2_DESC',
    way: [6, 9],
    icon: 'store_gem_month_2',
  },
  store_gem_week: { name: 'TID_RECHARGE_WEIXIN_WEEK', text: 'TID_WEEK_DESC', way: [6, 9], icon: 'store_gem_week' },
};

/** Equipment has no descriptions of its own. */
const tipOf = (item: number | string): Tip =>
  TIPS[item] ?? {
    name: `TID_ITEM_${item}`,
    text: `TID_ITEM_DESC_${item}`,
    way: Item.rows[item]?.way ?? [],
    icon: iconByItem(item),
  };

/** Says what an item is and where to get it, beside the icon that was pressed. */
export class ItemInfoView extends Screen<Views['ItemInfoView']> {
  root!: Node;
  itemName!: Label;
  supply!: Label;
  line1!: Node;
  origin!: Label;
  /** The picture, on the ground of its quality. */
  item!: Node;
  bottom!: Node;

  override onLoad() {
    const { name, text, way, icon } = tipOf(this.data.item);
    const sources = sourcesOf(way);
    this.itemName.text = get(name);
    writeOrHide(this.supply, get(text));
    writeOrHide(this.origin, sources);
    this.line1.active = !!sources;
    this.picture(icon);
  }

  override start() {
    const { pos } = this.data;
    if (pos?.valid) placeBeside(this.root, pos);
  }

  /** The texts have grown with their font, and the tip must stay within the window. */
  override onLetters() {
    this.start();
  }

  private picture(icon: string) {
    Utils.share().changeTextureByImage(this.item, icon);
    const quality = qualityOf(this.data.item);
    if (quality) loadSpriteFrameAtlas('texture/texture2', iconByQuality(quality), awaitPicture(this.bottom));
  }
}

/** An empty text takes no room. */
function writeOrHide(label: Label, text: string) {
  label.text = text;
  label.node.active = !!text;
}
