import type { Node } from '../../engine';
import { iconByQuality, itemName } from '../tables/DataCenter';
import { Item } from '../tables/Item';
import { awaitPicture, loadSpriteFrameAtlas, seekNode, setText } from '../zorv';
import { Utils } from '../zorv/Utils';

/** Fills a copy of an item slot: the picture at `icon`, the ground by quality, and how many there are. */
export function showItem(slot: Node, { id, nm }: { id: number; nm?: number }, icon = 'item') {
  const [ground, picture] = [seekNode('quality', slot), seekNode(icon, slot)];
  const quality = Item.rows[id]?.quality;
  if (ground && quality) loadSpriteFrameAtlas('texture/texture2', iconByQuality(quality), awaitPicture(ground));
  if (picture) Utils.share().changeTextureByImage(picture, itemName(id));
  if (nm !== undefined) setText(slot, 'number', String(nm));
}
