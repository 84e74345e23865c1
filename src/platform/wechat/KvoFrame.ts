import { host } from '../../host/host';
import { REQUEST_TIMEOUT } from '../../net/settings';
import type { KvoUser } from './records';
import { settings } from './settings';

const QUESTION = 'kvoMiniSDK_getKVOUserInfo';

/** In a browser the platform's page around the game knows who the player is. */
export class KvoFrame {
  private readonly tell: ((text: string) => void) | null | undefined;
  private stopWaiting = () => {};

  /** `answered` gets null when the page does not know the player or does not answer. */
  constructor(private readonly answered: (user: KvoUser | null) => void) {
    const origin = settings.kvoFrameOrigin;
    if (origin) this.tell = host.parentFrame?.(origin, (text) => this.hear(text));
  }

  /** Asks the page for the player. Returns false when there is no such page. */
  ask() {
    if (!this.tell) return false;
    this.stopWaiting();
    this.stopWaiting = host.after(REQUEST_TIMEOUT, () => this.answered(null));
    this.tell(JSON.stringify({ postKvoData: true, operate: QUESTION }));
    return true;
  }

  private hear(text: string) {
    try {
      const { postKvoData, operate, data } = JSON.parse(text) ?? {};
      if (postKvoData !== true || operate !== `${QUESTION}_callback`) return;
      this.answered(data?.uid ? data : null);
    } catch (error) {
      console.warn('the page around the game said what nobody understands:', error);
    }
  }
}
