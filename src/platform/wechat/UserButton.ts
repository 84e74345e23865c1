import { host } from '../../host/host';
import type { UserInfoButton, WeChatUser } from '../../host/minigame/WeChat';

/** WeChat's own button, invisible over the whole screen: only a tap on it can ask who the player is. */
export class UserButton {
  private button?: UserInfoButton;

  /** The button stays until the player agrees. */
  show(told: (user: WeChatUser) => void) {
    this.hide();
    const { width, height } = host.screen?.size() ?? { width: 0, height: 0 };
    this.button = host.wechat?.createUserInfoButton({
      type: 'text',
      text: '',
      style: {
        ...{ left: 0, top: 0, width, height, lineHeight: 40, fontSize: 16, textAlign: 'center' },
        ...{ color: '#ffffff', backgroundColor: '', borderRadius: 4, borderColor: '', borderWidth: 0 },
      },
    });
    this.button?.onTap(({ userInfo }) => {
      this.hide();
      if (userInfo) told(userInfo);
      else this.show(told);
    });
  }

  private hide() {
    this.button?.destroy();
    this.button = undefined;
  }
}
