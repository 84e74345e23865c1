import { Animation, Component } from '../engine';

/** The busy sign. What takes only a moment is over before it shows. */
export class NetPromptView extends Component {
  override onEnable() {
    const animation = this.getComponent(Animation);
    animation?.play('appear');
    animation?.playOver('hop');
  }
}

declare module '../engine/prefab' {
  interface ComponentTypes {
    NetPromptView: NetPromptView;
  }
}
