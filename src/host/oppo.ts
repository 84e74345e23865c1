import { guarded } from './minigame/guarded';
import { type BrowserLine, lineOf } from './minigame/lineOf';
import type { Canvas, Fingers } from './minigame/MiniGame';
import type { Oppo, OppoPhone } from './minigame/Oppo';
import { quickGameHost } from './minigame/quickGame';

declare const qg: object;
declare const jsb: Slots | undefined;

/** Newer versions call what the game puts in here, with all fingers that have changed. Some have calls like `qg`'s. */
type Slots = Record<string, unknown>;

const touchesIn = (slots: Slots) =>
  Object.fromEntries(
    ['onTouchStart', 'onTouchMove', 'onTouchEnd', 'onTouchCancel'].map((name) => [
      name,
      (listener: (fingers: Fingers) => void) => {
        const hear = (fingers: Fingers | Fingers['changedTouches']) =>
          listener('changedTouches' in fingers ? fingers : { changedTouches: fingers });
        if (typeof slots[name] === 'function') slots[name](hear);
        else slots[name] = hear;
      },
    ]),
  );

/** What newer versions have of a browser's window. Some have the screen ready there, by either name. */
interface Page {
  readonly jsb?: Slots;
  readonly canvas?: Canvas;
  readonly __canvas?: Canvas;
  readonly innerWidth?: number;
  readonly innerHeight?: number;
  readonly devicePixelRatio?: number;
}

/** The client as an OPPO quick game. */
export async function openHost() {
  const page: Page = typeof window === 'object' ? window : {};
  const slots = typeof jsb === 'object' ? jsb : page.jsb;
  const screens = [page.canvas ?? page.__canvas];
  const asBrowsers = {
    createCanvas: () => document.createElement('canvas'),
    createImage: () => document.createElement('img'),
  };
  const phone = guarded<Oppo & OppoPhone>(qg, slots ? touchesIn(slots) : {}, asBrowsers);
  const host = quickGameHost('oppo', phone, {
    createCanvas: () => screens.pop() ?? phone.createCanvas(),
    /** Where the page and the system info tell different widths, touches come in the screen's own pixels. */
    getSystemInfoSync() {
      const info = phone.getSystemInfoSync();
      const { innerWidth: width, innerHeight: height, devicePixelRatio: ratio = 1 } = page;
      if (!width || !height) return info;
      const { windowWidth: told = width } = info ?? {};
      const windowWidth = told === width ? width : Math.max(told, width, ratio * Math.min(told, width));
      return { ...info, windowWidth, windowHeight: (windowWidth * height) / width };
    },
    getStorageSync: (key) => localStorage.getItem(key) ?? '',
    setStorageSync: (key, text) => localStorage.setItem(key, text),
    removeStorageSync: (key) => localStorage.removeItem(key),

    request({ url, method, header = {}, data, responseType, success, fail }) {
      const request = new XMLHttpRequest();
      request.open(method, url);
      request.responseType = responseType;
      for (const [name, value] of Object.entries(header)) request.setRequestHeader(name, value);
      request.onload = () => success?.({ statusCode: request.status, data: request.response });
      request.onerror = () => fail?.({ errMsg: `no answer from ${url}` });
      request.send(data);
    },
    connectSocket: ({ url }) => lineOf(new WebSocket(url) as BrowserLine),
  });
  return { ...host, oppo: phone };
}
