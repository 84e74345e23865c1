import type { Canvas, Fingers, Line, MiniGame, Picture, Sound } from '../../src/host/minigame/MiniGame';

const USER_DATA_PATH = 'usr://';
const PACKAGE = new URL('../../package/', location.href).href;

type End = { success?(result: never): void; fail?(error: { errMsg: string }): void };

/** What a call of the host comes to. */
const answer = ({ success, fail }: End, work: Promise<unknown>) => {
  work.then(
    (result) => success?.(result as never),
    ({ message }) => fail?.({ errMsg: message }),
  );
};

type Typing = (typed: { value: string }) => void;
const tell = (listeners: readonly Typing[], value: string) => {
  for (const listener of listeners) listener({ value });
};

/** The phone around a mini-game, made of what a browser has: its screen, files, lines, players and keyboard. */
export function phone(): MiniGame {
  /** What the game keeps in its folder, and what it has just downloaded. */
  const files = new Map<string, Blob>();
  const typed: Typing[] = [];
  const finished: Typing[] = [];
  let screen: HTMLCanvasElement | null = null;
  let keyboard: HTMLInputElement | null = null;

  async function read(path: string) {
    const file = files.get(path);
    if (file) return file;
    if (path.includes('://') && !path.startsWith('https://')) throw new Error(`no such file ${path}`);
    const reply = await fetch(new URL(path, PACKAGE));
    if (!reply.ok) throw new Error(`no such file ${path}`);
    return reply.blob();
  }

  function onTouch(name: string) {
    // What the host lays over the game takes the finger.
    return (listener: (fingers: Fingers) => void) =>
      screen?.addEventListener(name, (event) => {
        listener({ changedTouches: [...(event as TouchEvent).changedTouches] });
      });
  }

  return {
    env: { USER_DATA_PATH },
    getSystemInfoSync: () => ({
      windowWidth: innerWidth,
      windowHeight: innerHeight,
      pixelRatio: devicePixelRatio,
      model: 'Phone 1',
      system: 'Android 14',
      language: 'zh_CN',
      version: '8.0.50',
    }),
    createCanvas() {
      const canvas = document.createElement('canvas');
      if (!screen) {
        screen = canvas;
        document.body.append(canvas);
      }
      return canvas as Canvas;
    },
    /** A canvas, which can be drawn and uploaded like an image; what it waits for is on its way by the page's own calls. */
    createImage() {
      const canvas = document.createElement('canvas');
      const picture = canvas as unknown as Picture;
      Object.defineProperty(canvas, 'src', {
        async set(path: string) {
          try {
            const bitmap = await createImageBitmap(await read(path));
            canvas.width = bitmap.width;
            canvas.height = bitmap.height;
            canvas.getContext('2d')?.drawImage(bitmap, 0, 0);
            picture.onload?.();
          } catch {
            picture.onerror?.();
          }
        },
      });
      return picture;
    },

    onTouchStart: onTouch('touchstart'),
    onTouchMove: onTouch('touchmove'),
    onTouchEnd: onTouch('touchend'),
    onTouchCancel: onTouch('touchcancel'),
    onShow() {},
    onHide() {},

    getFileSystemManager: () => ({
      readFile: ({ filePath, encoding, ...end }) =>
        answer(
          end,
          read(filePath).then(async (file) => ({ data: await (encoding ? file.text() : file.arrayBuffer()) })),
        ),
      readdir: ({ dirPath, ...end }) =>
        answer(
          end,
          Promise.resolve({
            files: [...files.keys()]
              .filter((path) => path.startsWith(dirPath))
              .map((path) => path.slice(dirPath.length + 1)),
          }),
        ),
      access: ({ path, ...end }) =>
        answer(end, files.has(path) ? Promise.resolve() : Promise.reject(new Error('no such file'))),
      saveFile({ tempFilePath, filePath, ...end }) {
        files.set(filePath, files.get(tempFilePath)!);
        answer(end, Promise.resolve());
      },
      unlink({ filePath, ...end }) {
        files.delete(filePath);
        answer(end, Promise.resolve());
      },
    }),
    getStorageSync: (key) => localStorage.getItem(key) ?? '',
    setStorageSync: (key, text) => localStorage.setItem(key, text),
    removeStorageSync: (key) => localStorage.removeItem(key),

    request({ url, method, header, data, responseType, timeout, ...end }) {
      const asked = fetch(url, { method, headers: header, body: data, signal: AbortSignal.timeout(timeout) });
      const read = async (reply: Response) => ({
        statusCode: reply.status,
        data: responseType === 'text' ? await reply.text() : await reply.arrayBuffer(),
      });
      answer(end, asked.then(read));
    },
    downloadFile({ url, ...end }) {
      const tempFilePath = `tmp://${files.size}-${url.replace(/.*\//, '')}`;
      const keep = async (reply: Response) => {
        files.set(tempFilePath, await reply.blob());
        return { statusCode: reply.status, tempFilePath };
      };
      answer(end, fetch(url).then(keep));
    },
    connectSocket({ url }): Line {
      const socket = new WebSocket(url);
      return {
        send: ({ data }) => socket.send(data),
        close: () => socket.close(),
        onOpen: (listener) => socket.addEventListener('open', listener),
        onMessage: (listener) => socket.addEventListener('message', listener),
        onError: (listener) => socket.addEventListener('error', listener),
        onClose: (listener) => socket.addEventListener('close', listener),
      };
    },

    createInnerAudioContext(): Sound {
      const ends: (() => void)[] = [];
      const end = () => {
        for (const listener of ends) listener();
      };
      return {
        src: '',
        loop: false,
        volume: 1,
        play() {
          if (!this.loop) setTimeout(end, 100);
        },
        stop() {},
        destroy() {},
        onEnded: (listener) => ends.push(listener),
        onError() {},
      };
    },

    showKeyboard({ defaultValue, maxLength }) {
      const line = document.createElement('input');
      keyboard = line;
      Object.assign(line, { value: defaultValue, maxLength });
      line.style.cssText = 'position: fixed; bottom: 0; left: 0; width: 100%; font-size: 24px; box-sizing: border-box';
      line.oninput = () => tell(typed, line.value);
      line.onchange = () => this.hideKeyboard({});
      document.body.append(line);
      line.focus();
    },
    hideKeyboard() {
      const line = keyboard;
      keyboard = null;
      line?.remove();
      if (line) tell(finished, line.value);
    },
    onKeyboardInput: (listener) => typed.push(listener),
    onKeyboardComplete: (listener) => finished.push(listener),

    setClipboardData() {},
    setKeepScreenOn() {},
  };
}
