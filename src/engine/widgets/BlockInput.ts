import { Component } from '../component';
import type { TouchType } from '../node';

const TYPES: readonly TouchType[] = ['touchstart', 'touchmove', 'touchend', 'touchcancel'];

/** Lets no touch through to what lies behind. */
export class BlockInput extends Component {
  override onEnable() {
    for (const type of TYPES) this.node.on(type, (event) => event.stopPropagation(), this);
  }

  override onDisable() {
    this.node.offOwner(this);
  }
}
