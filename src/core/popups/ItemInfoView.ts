import { Component, type Node } from '../../engine';
import { iconByExp, iconByGem, iconByGold, iconByItem, iconByQuality, iconByVit } from '../tables/DataCenter';
import { Item } from '../tables/Item';
import { get } from '../texts/LocalizeService';
import { placeBeside } from '../views/beside';
import { closeView } from '../views/closeView';
import type { ViewComponent, Views } from '../views/ViewMan';
import { awaitPicture, loadSpriteFrameAtlas, seekNode, setActive, setText } from '../zorv';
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

const tipOf = (item: number | string): Tip =>
  TIPS[item] ?? {
    name: `TID_ITEM_${item}`,
    text: `TID_ITEM_DESC_${item}`,
    way: Item.rows[item]?.way ?? [],
    icon: iconByItem(item),
  };

/** Says what an item is and where to get it, beside the icon that was pressed. */
export class ItemInfoView extends Component implements ViewComponent<Views['ItemInfoView']> {
  private data: Views['ItemInfoView'] = { item: '' };

  setViewPreData(data: Views['ItemInfoView']) {
    this.data = data;
  }

  override onLoad() {
    const { item } = this.data;
    const root = seekNode('back.root', this.node);
    if (!root) return;
    const { name, text, way, icon } = tipOf(item);
    const sources = way.map((source) => get(`TID_GET_WAY_${source}`)).join(',');
    setText(root, 'head.itemName', get(name));
    writeOrHide(root, 'supply', get(text));
    writeOrHide(root, 'origin', sources && get('TID_GET_WAY') + sources);
    setActive(root, 'line1', !!sources);
    this.picture(root, icon);
  }

  override start() {
    const root = seekNode('back.root', this.node);
    const { pos } = this.data;
    if (root && pos?.valid) placeBeside(root, pos);
  }

  private picture(root: Node, icon: string) {
    Utils.share().changeTextureByImage(seekNode('head.icon.mask.item', root), icon);
    const quality = Item.rows[this.data.item]?.quality;
    const ground = seekNode('head.icon.bottom', root);
    if (quality && ground) loadSpriteFrameAtlas('texture/texture2', iconByQuality(quality), awaitPicture(ground));
  }

  close() {
    closeView(this);
  }
}

/** An empty text takes no room. */
function writeOrHide(root: Node, path: string, text: string) {
  const label = setText(root, path, text);
  if (label) label.node.active = !!text;
}

declare module '../../engine/prefab' {
  interface ComponentTypes {
    ItemInfoView: ItemInfoView;
  }
}
