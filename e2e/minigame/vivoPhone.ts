import type { VivoPhone } from '../../src/host/minigame/Vivo';
import { phone } from './phone';

/** The phone around a VIVO quick game, which has forms of its own for many calls. */
export function vivoPhone(): VivoPhone & { readonly downloaded: readonly string[] } {
  const { env, getFileSystemManager, downloadFile, removeStorageSync, getMenuButtonBoundingClientRect, ...phones } =
    phone('internal://files');
  const files = getFileSystemManager();
  return {
    ...phones,
    getSystemInfoSync: () => ({
      osType: 'android',
      osVersionName: '14',
      platformVersionName: '1.0.9',
      model: 'Phone 1',
      language: 'zh',
      screenWidth: innerWidth,
      screenHeight: innerHeight,
      pixelRatio: devicePixelRatio,
    }),

    getStorageSync: ({ key }) => phones.getStorageSync(key),
    setStorageSync: ({ key, value }) => phones.setStorageSync(key, value),
    deleteStorageSync: ({ key }) => removeStorageSync(key),

    readFile: ({ uri, success, fail }) =>
      files.readFile({
        filePath: uri.includes('://') ? uri : uri.slice('/'.length),
        success: ({ data }) => success?.({ text: data as ArrayBuffer }),
        fail,
      }),
    listDir: ({ uri, success, fail }) =>
      files.readdir({
        dirPath: uri,
        success: (found) => success?.({ fileList: found.files.map((name) => ({ uri: `${uri}/${name}` })) }),
        fail,
      }),
    accessFile: ({ uri: path, ...end }) => files.access({ path, ...end }),
    moveFile: ({ srcUri: tempFilePath, dstUri: filePath, ...end }) =>
      files.saveFile({ tempFilePath, filePath, ...end }),
    deleteFile: ({ uri: filePath, ...end }) => files.unlink({ filePath, ...end }),
    download: downloadFile,

    setClipboardData() {},
  };
}
