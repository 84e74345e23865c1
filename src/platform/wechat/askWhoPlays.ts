import { host } from '../../host/host';
import type { WeChatUser } from '../../host/minigame/WeChat';

/** Lays WeChat's own button over the screen, unseen: only its touch may ask the player. Who refuses is asked again. */
export function askWhoPlays(told: (user: WeChatUser) => void) {
  const { width, height } = host.screen?.size() ?? { width: 0, height: 0 };
  const button = host.wechat?.createUserInfoButton({
    type: 'text',
    text: '',
    style: {
      ...{ left: 0, top: 0, width, height, lineHeight: 40, fontSize: 16, textAlign: 'center' },
      ...{ color: '#ffffff', backgroundColor: '', borderRadius: 4, borderColor: '', borderWidth: 0 },
    },
  });
  button?.onTap(({ userInfo }) => {
    button.destroy();
    if (userInfo) told(userInfo);
    else askWhoPlays(told);
  });
}
