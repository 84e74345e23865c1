import { guarded } from './minigame/guarded';
import { type BrowserLine, lineOf } from './minigame/lineOf';
import type { Oppo, OppoPhone } from './minigame/Oppo';
import { quickGameHost } from './minigame/quickGame';

declare const qg: object;
/** Newer versions have the touches here. */
declare const jsb: object | undefined;

/** Newer versions create canvases and pictures as browsers do. */
const asBrowsers = {
  createCanvas: () => document.createElement('canvas'),
  createImage: () => document.createElement('img'),
};

/** The client as an OPPO quick game. */
export async function openHost() {
  const phone = guarded<Oppo & OppoPhone>(qg, typeof jsb === 'object' ? jsb : {}, asBrowsers);
  const host = quickGameHost('oppo', phone, {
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
