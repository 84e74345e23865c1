import type { Node } from '../../engine';
import { awaitPicture, loadSpriteFrameAtlas } from '../zorv';

/** Changes a button's colour when its meaning changes, as from a price to a reward that can be claimed. */
export function paintButton(button: Node, means: 'next' | 'beside' | 'buy') {
  loadSpriteFrameAtlas('texture/ui', `button-${means}`, awaitPicture(button));
}
