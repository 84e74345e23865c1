/*
 * Fills a dialog with the question it is given and passes the player's answer on. `setViewPreData`
 * has to run before `onLoad`, which reads the data once to write the texts and hide what is not
 * asked for. Later presses go to the callbacks in the same data, and these decide whether the view
 * closes.
 */
import { Component, type Node, Sprite, type SpriteFrame, Toggle, type TouchEvent } from '../engine';
import type { AlertData } from './AlertDialog';
import { AudioSystem } from './AudioSystem';
import { get } from './LocalizeService';
import { type ViewComponent, ViewMan } from './ViewMan';
import { seekNode, setActive, setText } from './zorv';

/** The question that `AlertDialog` asks. */
export class AlertDialogView extends Component implements ViewComponent<AlertData> {
  /** The looks of the button to press next and of the one beside it. */
  next!: SpriteFrame;
  other!: SpriteFrame;
  private data: AlertData = { text: '', buttons: [{ text: '' }] };

  setViewPreData(data: AlertData) {
    this.data = data;
  }

  override onLoad() {
    const { text, buttons, close = false, checkBox } = this.data;
    const root = seekNode('back.root', this.node);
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
    // The last text that is not the cancel text: 1 for cancel and sure. With nothing but cancel it
    // is -1, and no button gets the `next` look.
    const next = texts.findLastIndex((text) => text !== get('TID_CANCEL'));
    for (const [index, text] of texts.entries()) {
      const button = seekNode(`button${index + 1}`, root);
      const sprite = button?.getComponent(Sprite);
      if (!button || !sprite) continue;
      setText(button, 'text', text);
      sprite.frame = index === next ? this.next : this.other;
      // A lone button moves to the middle, as `button2` is hidden below.
      if (texts.length === 1) button.x = 0;
    }
    setActive(root, 'button2', texts.length > 1);
  }

  press(_: TouchEvent, index: number) {
    const { buttons, checkBox } = this.data;
    const box = seekNode('back.root.CheckBox_1', this.node)?.getComponent(Toggle);
    const click = buttons[index]?.click;
    // A button without `click` closes at once; otherwise the view stays open unless `click`
    // returns true. The box counts as unchecked if none was asked for.
    if (!click || click(!!checkBox && !!box?.checked) === true) this.close();
  }

  quit() {
    const { closeCallback } = this.data;
    // The callback gets the closing as a function, and the view stays until that is called.
    if (closeCallback) closeCallback(() => this.close());
    else this.close();
  }

  private close() {
    if (ViewMan.share().popView(this.node)) AudioSystem.share().play('close_view');
  }
}

declare module './ViewMan' {
  interface Views {
    AlertDialogView: AlertData;
  }
}
declare module '../engine/prefab' {
  interface ComponentTypes {
    AlertDialogView: AlertDialogView;
  }
}
