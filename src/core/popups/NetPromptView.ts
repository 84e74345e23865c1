import { Animation, Component } from '../../engine';

/** Keeps the player's fingers off while something is under way. */
export class NetPromptView extends Component {
  override onEnable() {
    const animation = this.getComponent(Animation);
    animation?.play('appear');
    animation?.playOver('hop');
  }
}
