import { host } from '../../host/host';
import { director } from '../director';
import { breakLines, cutLines } from '../text/block';
import { TextPicture } from '../text/TextPicture';
import { callHandlers, type Handler } from './handler';
import { Look, looks } from './Look';

/** The opacity of the placeholder. */
const FAINT = 0.5;

/** A line of text that the player writes. Meanwhile most hosts show an input of their own over it. */
export class EditBox extends Look {
  declare text: string;
  declare placeholder: string;
  declare maxLength: number;
  /** Shows dots. */
  declare password: boolean;
  declare fontSize: number;

  /** Called with the box at every change. */
  changes: Handler[] = [];
  /** Called with the box when the player has finished. */
  ends: Handler[] = [];

  private readonly letters = new TextPicture();
  private stopTyping: (() => void) | null = null;

  override onLoad() {
    this.node.addLook(this.letters);
  }

  override onEnable() {
    super.onEnable();
    this.node.on('touchend', this.focus, this);
  }

  override onDisable() {
    this.node.offOwner(this);
    this.stopTyping?.();
    this.stopTyping = null;
    this.letters.clear();
  }

  focus() {
    if (!this.awake || this.stopTyping) return;
    const { node, text, placeholder, maxLength, password } = this;
    const { width, height, anchorX, anchorY } = node;
    const from = director.toScreen(node.toWorld({ x: -width * anchorX, y: height * (1 - anchorY) }));
    const to = director.toScreen(node.toWorld({ x: width * (1 - anchorX), y: -height * anchorY }));
    this.stopTyping = host.editText({
      text,
      placeholder,
      maxLength,
      password,
      box: { ...from, width: to.x - from.x, height: to.y - from.y },
      fontSize: (this.fontSize * (to.y - from.y)) / height,
      onChange: (typed) => this.typed(typed),
      onEnd: (typed) => {
        this.stopTyping = null;
        this.typed(typed);
        this.change();
        if (this.awake) callHandlers(this.ends, this);
      },
    });
    this.change();
  }

  private typed(text: string) {
    if (!this.valid || text === this.text) return;
    this.text = text;
    if (this.awake) callHandlers(this.changes, this);
  }

  override draw() {
    const { node, letters, text, placeholder, fontSize: size } = this;
    letters.visible = !this.stopTyping || !host.typesInBox;
    if (!letters.visible) return;
    const { width, height, color } = node;
    const shown = text ? (this.password ? '●'.repeat(text.length) : text) : placeholder;
    const run = { text: shown.replaceAll('\n', ' '), size, lineHeight: height, bold: false, color };
    letters.write(cutLines(breakLines([run], width), width, height), { align: 'left', outline: null });
    letters.position.set(-width * node.anchorX, -height * (1 - node.anchorY));
    letters.alpha = text ? 1 : FAINT;
  }

  override end() {
    super.end();
    this.letters.destroy();
  }
}
looks(EditBox, {
  text: '',
  placeholder: '',
  maxLength: Number.POSITIVE_INFINITY,
  password: false,
  fontSize: 40,
});
