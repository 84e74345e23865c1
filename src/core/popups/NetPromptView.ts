import { Animation, Component } from '../../engine';

/** The busy sign: while it shows, taps reach nothing below it. */
export class NetPromptView extends Component {
  override onEnable() {
    const animation = this.getComponent(Animation);
    animation?.play('appear');
    animation?.playOver('hop');
  }
}
