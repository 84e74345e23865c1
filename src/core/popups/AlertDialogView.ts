import { Component, Label, type Node, Sprite, Toggle, type TouchEvent } from '../../engine';
import { get } from '../texts/LocalizeService';
import { closeView } from '../views/closeView';
import type { ViewComponent } from '../views/ViewMan';
import { seekNode, setActive, setText } from '../zorv';
import type { AlertData } from './AlertDialog';

/** The question that `AlertDialog` asks. */
export class AlertDialogView extends Component implements ViewComponent<AlertData> {
  private data: AlertData = { text: '', buttons: [{ text: '' }] };

  setViewPreData(data: AlertData) {
    this.data = data;
  }

  override onLoad() {
    const { text, buttons, close = false, checkBox } = this.data;
    const root = seekNode('back.back.root', this.node);
    if (!root) return;
    setText(root, 'text', get(text));
    this.label(
      root,
      buttons.flatMap((button) => (button ? get(button.text) : [])),
    );
    setActive(root, 'quit', close);
    setActive(root, 'CheckBox_1', !!checkBox);
    setActive(root, 't2_0', !!checkBox);
    if (checkBox) setText(root, 't2_0', get(checkBox));
  }

  private label(root: Node, texts: readonly string[]) {
    const [left, right] = [seekNode('button1', root), seekNode('button2', root)];
    if (!left || !right) return;
    const [first = '', second = ''] = texts;
    setText(left, 'text', first);
    setText(right, 'text', second);
    // The right one looks like what to press next.
    if (!second || second === get('TID_CANCEL')) exchangeLooks(left, right);
    if (second) return;
    right.active = false;
    left.x = 0;
  }

  press(_: TouchEvent, index: number) {
    const { buttons, checkBox } = this.data;
    const box = seekNode('back.back.root.CheckBox_1', this.node)?.getComponent(Toggle);
    const click = buttons[index]?.click;
    if (!click || click(!!checkBox && !!box?.checked) === true) this.close();
  }

  quit() {
    const { closeCallback } = this.data;
    if (closeCallback) closeCallback(() => this.close());
    else this.close();
  }

  private close() {
    closeView(this);
  }
}

function exchangeLooks(a: Node, b: Node) {
  const [one, other] = [a.getComponent(Sprite), b.getComponent(Sprite)];
  const [words, otherWords] = [a, b].map((button) => button.child('text')?.getComponent(Label));
  if (!one || !other || !words || !otherWords) return;
  [one.frame, other.frame] = [other.frame, one.frame];
  [words.outline, otherWords.outline] = [otherWords.outline, words.outline];
}

declare module '../views/ViewMan' {
  interface Views {
    AlertDialogView: AlertData;
  }
}
declare module '../../engine/prefab' {
  interface ComponentTypes {
    AlertDialogView: AlertDialogView;
  }
}
