import { Animation, type BitmapFont, Component, Label, type Node } from '../../engine';
import { get } from '../texts/LocalizeService';
import { NumberRolling } from '../widgets/NumberRolling';
import { awaitPicture, loadSpriteFrameAtlas, seekNode, write } from '../zorv';

/** A notice in the middle of the screen in which a number runs up or down, as the combat power does. */
export class FadeView extends Component {
  rising!: BitmapFont;
  falling!: BitmapFont;
  private rolling: NumberRolling | null = null;

  /** With a text key, or else with a picture of the atlas "texture/texture2". */
  show(key: string | null, frame: string | null, to?: number, from?: number) {
    const [label, icon, number] = ['label', 'icon', 'number'].map((name) =>
      seekNode(`bottom.content.${name}`, this.node),
    );
    if (label && icon && (key || frame)) {
      label.active = !!key;
      icon.active = !key;
      if (key) write(label.getComponent(Label), get(key));
      else loadSpriteFrameAtlas('texture/texture2', String(frame), awaitPicture(icon));
    }
    if (number) this.count(number, to, from);
    this.getComponent(Animation)?.play('FadeView');
  }

  private count(node: Node, to?: number, from?: number) {
    this.rolling = null;
    const label = node.getComponent(Label);
    if (to === undefined || from === undefined) return write(label, '');
    if (label) label.font = to > from ? this.rising : this.falling;
    this.rolling = new NumberRolling(node);
    this.rolling.start(to, from);
  }

  override update(dt: number) {
    this.rolling?.update(dt);
  }
}

declare module '../../engine/prefab' {
  interface ComponentTypes {
    FadeView: FadeView;
  }
}
