import type { BrowserLine } from '../../src/host/minigame/lineOf';
import type { VivoPhone } from '../../src/host/minigame/Vivo';
import { disk, phone, type Traces } from './phone';

const FOLDER = 'internal://files';
/** The names of the stored files, since the phone has to answer at once whether one is there. */
const kept = new Set(await disk.list());

/** How high the notch of newer phones is, in pixels. Their system info counts it, though nothing is seen there. */
const NOTCH = 270;

/**
 * The phone around a VIVO quick game, where many calls have another form. It counts in the screen's own pixels; older
 * versions do not tell how many make one unit, and their sounds lack some calls. Only they want a "/" before the
 * package's files.
 */
export function vivoPhone(isNewer: boolean, pixels: number): VivoPhone & Traces {
  const { env, getFileSystemManager, downloadFile, connectSocket, getMenuButtonBoundingClientRect, ...phones } = phone(
    FOLDER,
    pixels,
    true,
  );
  const files = getFileSystemManager();
  const notch = isNewer ? NOTCH : 0;
  const [windowWidth, windowHeight] = [innerWidth * pixels, innerHeight * pixels + notch];
  return {
    ...phones,
    getSystemInfoSync: () => ({
      ...{ osType: 'android', osVersionName: '14', platformVersionName: '1.0.9', model: 'Phone 1', language: 'zh' },
      ...{ screenWidth: windowWidth, screenHeight: windowHeight },
      ...(isNewer && { windowWidth, windowHeight, pixelRatio: pixels }),
    }),
    getNotchHeightSync: () => ({ height: notch }),

    getStorageSync: ({ key }) => phones.getStorageSync(key),
    setStorageSync: ({ key, value }) => phones.setStorageSync(key, value),
    deleteStorageSync: ({ key }) => phones.removeStorageSync(key),

    readFile({ uri, success, fail }) {
      const isPackaged = !uri.includes('://');
      if (isPackaged && uri.startsWith('/') === isNewer) return fail?.(`no such file ${uri}`, 300);
      files.readFile({
        filePath: isPackaged ? uri.replace(/^\//, '') : uri,
        success: ({ data }) => success?.({ text: data as ArrayBuffer }),
        fail,
      });
    },
    listDir: ({ uri, success, fail }) =>
      files.readdir({
        dirPath: uri,
        success: (found) => success?.({ fileList: found.files.map((name) => ({ uri: `${uri}/${name}` })) }),
        fail,
      }),
    accessFile: ({ uri }) => (kept.has(uri) ? 'true' : 'false'),
    moveFile({ srcUri: tempFilePath, dstUri: filePath, ...end }) {
      kept.add(filePath);
      files.saveFile({ tempFilePath, filePath, ...end });
    },
    deleteFile({ uri: filePath, ...end }) {
      kept.delete(filePath);
      files.unlink({ filePath, ...end });
    },
    download: downloadFile,

    createWebSocket: ({ url }) => new WebSocket(url) as BrowserLine,
    createInnerAudioContext() {
      const player = Object.assign(phones.createInnerAudioContext()!, { currentTime: 0, seek() {} });
      return isNewer ? player : Object.assign(player, { onError: undefined, destroy: undefined, startTime: undefined });
    },
    setClipboardData() {},
  };
}
