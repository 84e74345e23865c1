import { Component } from '../../engine';
import { bindNodeTouchEvent } from '../zorv';
import { type PlainView, ViewMan } from './ViewMan';

/** A panel whose first two children open the screens that they are named after. */
export class HostNodeView extends Component {
  override onLoad() {
    for (const child of this.node.children.slice(0, 2)) {
      bindNodeTouchEvent(child, () => ViewMan.share().pushView(child.name as PlainView));
    }
  }
}
