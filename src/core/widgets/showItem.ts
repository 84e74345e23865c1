import type { Label, Node } from '../../engine';
import { iconByQuality, itemName, qualityOf } from '../tables/DataCenter';
import { awaitPicture, loadSpriteFrameAtlas } from '../zorv';
import { Utils } from '../zorv/Utils';

/** The parts of the kit's item slot. */
export interface ItemSlot {
  node: Node;
  quality: Node;
  icon: Node;
  number: Label;
}

/** An amount as "x5", for `showItem`. */
export const timesText = (nm: number) => `x${nm}`;

/** Fills an item slot: its picture, the ground by quality, and how many there are, as `write` has it. */
export function showItem(
  slot: { quality: Node; icon: Node; number?: Label },
  { id, nm }: { id: number; nm?: number },
  write: (amount: number) => string = String,
) {
  const quality = qualityOf(id);
  if (quality) loadSpriteFrameAtlas('texture/texture2', iconByQuality(quality), awaitPicture(slot.quality));
  Utils.share().changeTextureByImage(slot.icon, itemName(id));
  if (slot.number && nm !== undefined) slot.number.text = write(nm);
}
