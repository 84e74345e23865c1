import { type Label, type Node, Sprite, type Toggle, type TouchEvent } from '../../engine';
import { get } from '../texts/LocalizeService';
import { Screen } from '../views/Screen';
import type { AlertData } from './AlertDialog';

interface Answer {
  node: Node;
  text: Label;
}

/** The question that `AlertDialog` asks. */
export class AlertDialogView extends Screen<AlertData> {
  root!: {
    text: Label;
    quit: Node;
    CheckBox_1: Toggle;
    /** Beside the box. */
    t2_0: Label;
    button: Answer[];
  };

  override onLoad() {
    const { text, buttons, close = false, checkBox = '' } = this.data;
    const { root } = this;
    root.text.text = get(text);
    root.quit.active = close;
    root.CheckBox_1.node.active = root.t2_0.node.active = !!checkBox;
    root.t2_0.text = get(checkBox);
    this.label(buttons.flatMap((button) => (button ? get(button.text) : [])));
  }

  private label([first = '', second = '']: readonly string[]) {
    const [left, right] = this.root.button as [Answer, Answer];
    left.text.text = first;
    right.text.text = second;
    // The right one looks like what to press next.
    if (!second || second === get('TID_CANCEL')) exchangeLooks(left, right);
    if (second) return;
    right.node.active = false;
    left.node.x = 0;
  }

  press(_: TouchEvent, index: number) {
    const { buttons, checkBox } = this.data;
    const click = buttons[index]?.click;
    if (!click || click(!!checkBox && this.root.CheckBox_1.checked) === true) this.close();
  }

  quit() {
    const { closeCallback } = this.data;
    if (closeCallback) closeCallback(() => this.close());
    else this.close();
  }
}

function exchangeLooks(a: Answer, b: Answer) {
  const [one, other] = [a.node.getComponent(Sprite), b.node.getComponent(Sprite)];
  if (!one || !other) return;
  [one.frame, other.frame] = [other.frame, one.frame];
  [a.text.outline, b.text.outline] = [b.text.outline, a.text.outline];
}

declare module '../views/ViewMan' {
  interface Views {
    AlertDialogView: AlertData;
  }
}
