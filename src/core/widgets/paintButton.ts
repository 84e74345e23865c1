import type { Node } from '../../engine';
import { awaitPicture, loadSpriteFrameAtlas } from '../zorv';

/** For a button whose meaning changes: what has a price at first is claimed later. */
export function paintButton(button: Node, means: 'next' | 'beside' | 'buy') {
  loadSpriteFrameAtlas('texture/ui', `button-${means}`, awaitPicture(button));
}
