import type { Label, Node, Toggle, TouchEvent } from '../../engine';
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
    t2_0: Label;
    button: Answer[];
  };

  override onLoad() {
    const { text, buttons, close = false, checkBox = '' } = this.data;
    const { root } = this;
    root.text.text = get(text);
    root.quit.active = close;
    root.CheckBox_1.node.active = !!checkBox;
    root.t2_0.text = get(checkBox);
    this.label(buttons.flatMap((button) => (button ? get(button.text) : [])));
  }

  private label([first = '', second]: readonly string[]) {
    const [no, yes] = this.root.button as [Answer, Answer];
    no.node.active = second !== undefined;
    no.text.text = first;
    yes.text.text = second ?? first;
  }

  press(_: TouchEvent, index: number) {
    const { buttons, checkBox } = this.data;
    const click = (buttons[index] ?? buttons[0]).click;
    if (!click || click(!!checkBox && this.root.CheckBox_1.checked) === true) this.close();
  }

  quit() {
    const { closeCallback } = this.data;
    if (closeCallback) closeCallback(() => this.close());
    else this.close();
  }
}

declare module '../views/ViewMan' {
  interface Views {
    AlertDialogView: AlertData;
  }
}
