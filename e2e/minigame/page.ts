import { TestOppo } from '../../src/host/test/TestOppo';
import { TestVivo } from '../../src/host/test/TestVivo';
import { TestWeChat } from '../../src/host/test/TestWeChat';
import { packaged, phone } from './phone';
import { vivoPhone } from './vivoPhone';

/** What a script of a mini-game finds: the language, time and a log. All else that a page has is hidden from it. */
const GIVEN = new Set(
  [
    'undefined NaN Infinity Object Function Boolean Symbol Number BigInt Math Date String RegExp JSON Reflect Proxy',
    'Array Map Set WeakMap WeakSet Promise Error EvalError RangeError ReferenceError SyntaxError TypeError URIError',
    'ArrayBuffer DataView Int8Array Int16Array Int32Array Uint8Array Uint8ClampedArray Uint16Array Uint32Array',
    'Float32Array Float64Array parseInt parseFloat isNaN isFinite encodeURI encodeURIComponent decodeURI',
    'decodeURIComponent escape unescape eval console setTimeout clearTimeout setInterval clearInterval',
    'requestAnimationFrame cancelAnimationFrame',
  ].flatMap((line) => line.split(' ')),
);

/** Lies over the game, unseen, until the player touches it: so a host asks him. */
function ask(touched: () => void) {
  const glass = document.createElement('div');
  glass.style.cssText = 'position: fixed; top: 0; width: 100%; height: 100%';
  glass.onclick = touched;
  document.body.append(glass);
  return () => glass.remove();
}

/** The platform has the money, and tells the game's servers of it. */
const settle = (order: string) => fetch(`../../test/pay?order=${encodeURIComponent(order)}`, { method: 'POST' });

/** What each host has for its games beside the phone itself, and the script that it runs. */
const hosts = {
  wechat() {
    const platform = new TestWeChat();
    // WeChat itself tells how the player comes and goes.
    const { onShow, onHide, ...own } = phone();
    const createUserInfoButton = () => {
      const button = TestWeChat.prototype.createUserInfoButton.call(platform);
      const takeAway = ask(() => platform.tapUserInfoButton());
      const destroy = () => {
        takeAway();
        button.destroy();
      };
      return { onTap: button.onTap.bind(button), destroy };
    };
    const getUserCryptoManager = () => ({
      getRandomValues({ length, success }: { length: number; success(result: { randomValues: ArrayBuffer }): void }) {
        success({ randomValues: crypto.getRandomValues(new Uint8Array(length)).buffer });
      },
    });
    const wx = Object.assign(platform, own, { createUserInfoButton, getUserCryptoManager });
    return { platform, wx, entry: 'game.js' };
  },
  oppo() {
    const platform = new TestOppo();
    const pay: TestOppo['pay'] = ({ success, ...payment }) => {
      const paid = (result: { code: number }) => settle(payment.orderNo).then(() => success?.(result));
      TestOppo.prototype.pay.call(platform, { ...payment, success: paid });
    };
    const { getStorageSync, setStorageSync, removeStorageSync, request, connectSocket, ...own } = phone();
    const qg = Object.assign(platform, own, { pay });
    return { platform, qg, localStorage, XMLHttpRequest, WebSocket, entry: 'main.js' };
  },
  vivo() {
    const platform = new TestVivo();
    const authorize: TestVivo['authorize'] = (options) => {
      const takeAway = ask(() => {
        takeAway();
        TestVivo.prototype.authorize.call(platform, options);
      });
    };
    const pay: TestVivo['pay'] = ({ success, ...payment }) => {
      const [, order = ''] = payment.orderInfo.split(' ');
      const paid = (result: unknown) => settle(order).then(() => success?.(result));
      TestVivo.prototype.pay.call(platform, { ...payment, success: paid });
    };
    return { platform, qg: Object.assign(platform, vivoPhone(), { authorize, pay }), entry: 'game.js' };
  },
};

const { platform, entry, ...host } = hosts[location.hash.slice(1) as keyof typeof hosts]();

/** Runs the package's script with what the host gives it, and nothing of the page. */
async function run() {
  const names = new Set<string>();
  for (let at = window; at !== Object.prototype; at = Object.getPrototypeOf(at))
    for (const name of Object.getOwnPropertyNames(at)) if (/^[a-zA-Z]\w*$/.test(name)) names.add(name);
  const GameGlobal = { passTime: window.passTime };
  Object.defineProperty(GameGlobal, 'eyes', { set: (eyes) => Object.assign(window, { eyes }) });
  const globals = { ...host, GameGlobal, globalThis: GameGlobal };
  const hidden = [...names].filter((name) => !GIVEN.has(name) && !(name in globals));
  Object.assign(window, { platform, begin: (game: (given: object) => void) => game(globals) });

  const code = await (await packaged(entry)).text();
  const script = `begin(({ ${Object.keys(globals)} }) => (function (${hidden}) { ${code}\n})())`;
  const src = URL.createObjectURL(new Blob([script], { type: 'text/javascript' }));
  document.body.append(Object.assign(document.createElement('script'), { src }));
}
run();
