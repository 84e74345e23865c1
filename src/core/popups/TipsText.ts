import { Component, type Label, type Vec } from '../../engine';
import { get } from '../texts/LocalizeService';
import type { ViewComponent } from '../views/ViewComponent';
import { ViewMan } from '../views/ViewMan';

/** A line of text that can be put anywhere above the screens. */
export class TipsText extends Component implements ViewComponent<() => void> {
  content!: Label;
  private ready?: () => void;

  setViewPreData(ready: () => void) {
    this.ready = ready;
  }

  override start() {
    this.ready?.();
  }

  text(content: string, position?: Vec, color?: { r: number; g: number; b: number }) {
    const { node, content: label } = this;
    label.text = get(content);
    ViewMan.share().layer()?.addChild(node);
    if (position) node.setPosition(position.x, position.y);
    if (color) label.node.color = (color.r << 16) | (color.g << 8) | color.b;
    node.active = true;
  }

  close() {
    this.node.active = false;
  }
}
