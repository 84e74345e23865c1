import { User_base } from '../core/tables/User_base';
import { loadURLAvatar } from '../core/zorv';
import { Component } from '../engine';
import { UserSystem } from '../net/UserSystem';

/** Shows the face of the player's own hero. */
export class OwnHead extends Component {
  override onEnable() {
    const { node } = this;
    const id = UserSystem.share().hostUser()?.contentBy(User_base.id);
    if (id) loadURLAvatar(node, '', node.width, node.height, id);
  }
}
