import type { Vec } from '../../engine';
import { Component } from '../../engine';
import { get } from '../texts/LocalizeService';
import { type ViewComponent, ViewMan } from '../views/ViewMan';
import { setText } from '../zorv';

/** A line of text that can be put anywhere above the screens. */
export class TipsText extends Component implements ViewComponent<() => void> {
  private ready?: () => void;

  setViewPreData(ready: () => void) {
    this.ready = ready;
  }

  override start() {
    this.ready?.();
  }

  text(content: string, position?: Vec, color?: { r: number; g: number; b: number }) {
    const { node } = this;
    setText(node, 'content', get(content));
    ViewMan.share().layer()?.addChild(node);
    if (position) node.setPosition(position.x, position.y);
    const label = node.child('content');
    if (color && label) label.color = (color.r << 16) | (color.g << 8) | color.b;
    node.active = true;
  }

  close() {
    this.node.active = false;
  }
}

declare module '../../engine/prefab' {
  interface ComponentTypes {
    TipsText: TipsText;
  }
}
