import { loadURLAvatar } from '../core/zorv';
import { Component } from '../engine';
import { playerId } from '../net/UserSystem';

/** Shows the face of the player's own hero. */
export class OwnHead extends Component {
  override onEnable() {
    const { node } = this;
    const id = playerId();
    if (id) loadURLAvatar(node, '', node.width, node.height, id);
  }
}
