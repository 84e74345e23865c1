import {
  Button,
  Component,
  director,
  type EditBox,
  Label,
  type Node,
  ProgressBar,
  type Slider,
  type Toggle,
} from '../../src/engine';

/** Shows in texts what the player has done with the widgets. */
export class DemoView extends Component {
  override onLoad() {
    const off = this.find('panel.figure.off').getComponent(Button);
    if (off) Object.assign(off, { grays: true, interactable: false });
  }

  take(_event: unknown, row: number) {
    this.say('hello', `领取了第 ${row} 行`);
  }
  named(box: EditBox) {
    this.say('hello', `你好，${box.text}！`);
  }
  sound(toggle: Toggle) {
    this.say('state', toggle.checked ? '有声' : '安静');
  }
  slide({ progress }: Slider) {
    const bar = this.find('panel.bar').getComponent(ProgressBar);
    if (bar) bar.progress = progress;
    this.say('bar.text', `${Math.round(progress * 100)}%`);
  }

  /** Where a node stands on the screen. */
  placeOf(path: string) {
    return director.toScreen(this.find(path).toWorld());
  }
  textOf(path: string) {
    return this.find(path).getComponent(Label)?.text;
  }

  private say(name: string, text: string) {
    const label = this.find(`panel.${name}`).getComponent(Label);
    if (label) label.text = text;
  }
  private find(path: string): Node {
    const node = this.node.at(path);
    if (!node) throw new Error(`the demo has no "${path}"`);
    return node;
  }
}

declare module '../../src/engine/prefab' {
  interface ComponentTypes {
    DemoView: DemoView;
  }
}
