import type { Oppo, OppoPhone } from './minigame/Oppo';
import { quickGameHost } from './minigame/quickGame';

declare const qg: Oppo & OppoPhone;

/** The client as an OPPO quick game. */
export const openHost = async () => ({
  ...quickGameHost('oppo', qg, {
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
    connectSocket({ url }) {
      const line = new WebSocket(url);
      return {
        send: ({ data }) => line.send(data),
        close: () => line.close(),
        onOpen: (listener) => (line.onopen = listener),
        onMessage: (listener) => (line.onmessage = listener),
        onError: (listener) => (line.onerror = listener),
        onClose: (listener) => (line.onclose = listener),
      };
    },
  }),
  oppo: qg,
});
