import { Animation, type BitmapFont, Component, director, type Label, type Node } from '../../engine';
import { get } from '../texts/LocalizeService';
import { asideOf, type Standing } from '../views/aside';
import { game } from '../views/game';
import { NumberRolling } from '../widgets/NumberRolling';
import { awaitPicture, loadSpriteFrameAtlas } from '../zorv';

/** Units above the middle of the screen at which its clip shows it. */
const ABOVE = 120;

/** A notice in which a number runs up or down, as the combat power does. */
export class FadeView extends Component {
  rising!: BitmapFont;
  falling!: BitmapFont;
  label!: Label;
  icon!: Node;
  number!: Label;
  bottom!: Node;
  content!: Node;
  /** While it shows. */
  standing: Standing | null = null;
  private rolling: NumberRolling | null = null;

  /** With a text key, or else with a picture of the atlas "texture/texture2". */
  show(key: string | null, frame: string | null, to?: number, from?: number) {
    const { label, icon } = this;
    if (key || frame) {
      label.node.active = !!key;
      icon.active = !key;
      if (key) label.text = get(key);
      else loadSpriteFrameAtlas('texture/texture2', String(frame), awaitPicture(icon));
    }
    const { height } = this.content;
    const wanted = director.height / 2 + ABOVE;
    const middle = asideOf(height, wanted, game.toast?.standing);
    this.standing = { height, middle };
    this.content.y = middle - wanted;
    this.count(to, from);
    this.getComponent(Animation)?.play('FadeView', { onEnd: (ended) => ended && this.close() });
  }

  private count(to?: number, from?: number) {
    const { number } = this;
    this.rolling = null;
    number.text = '';
    if (to === undefined || from === undefined) return;
    number.font = to > from ? this.rising : this.falling;
    this.rolling = new NumberRolling(number.node);
    this.rolling.start(to, from);
  }

  /** Hides it at once, when a great moment opens. */
  close() {
    this.standing = null;
    this.getComponent(Animation)?.stop('FadeView');
    this.bottom.opacity = 0;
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
