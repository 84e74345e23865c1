import { TestWeChat } from '../../src/host/test/TestWeChat';
import { phone } from './phone';

/** What each host has for its games beside the phone itself. */
const hosts = {
  wechat() {
    const platform = new TestWeChat();
    /** Lies over the game, unseen. */
    const createUserInfoButton = () => {
      const button = TestWeChat.prototype.createUserInfoButton.call(platform);
      const glass = document.createElement('div');
      glass.style.cssText = 'position: fixed; inset: 0';
      glass.onclick = () => platform.tapUserInfoButton();
      document.body.append(glass);
      const destroy = () => {
        glass.remove();
        button.destroy();
      };
      return { onTap: button.onTap.bind(button), destroy };
    };
    const getUserCryptoManager = () => ({
      getRandomValues({ length, success }: { length: number; success(result: { randomValues: ArrayBuffer }): void }) {
        success({ randomValues: crypto.getRandomValues(new Uint8Array(length)).buffer });
      },
    });
    return {
      platform,
      wx: Object.assign(platform, phone(), { createUserInfoButton, getUserCryptoManager }),
      entry: 'game.js',
    };
  },
};

const { platform, entry, ...host } = hosts[location.hash.slice(1) as keyof typeof hosts]();

/** Runs a script of the package with what the host gives it, and nothing of the page. */
function run(script: (globals: object) => void) {
  const GameGlobal = { passTime: window.passTime };
  Object.defineProperty(GameGlobal, 'eyes', { set: (eyes) => Object.assign(window, { eyes }) });
  script({ ...host, GameGlobal, globalThis: GameGlobal });
}
Object.assign(window, { run, platform });

document.body.append(Object.assign(document.createElement('script'), { src: `../../package/${entry}` }));
