import { Label, type Node } from '../../engine';
import { awaitPicture, loadSpriteFrameAtlas } from '../zorv';
import { RIM } from './inks';

/** Changes a button's colour when its meaning changes, as from a price to a reward that can be claimed. */
export function paintButton(button: Node, means: keyof typeof RIM) {
  loadSpriteFrameAtlas('texture/ui', `button-${means}`, awaitPicture(button));
  for (const child of button.children) {
    const label = child.getComponent(Label);
    if (label?.outline) label.outline = { ...label.outline, color: RIM[means] };
  }
}
