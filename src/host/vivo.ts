import { quickGameHost } from './minigame/quickGame';
import type { Vivo, VivoPhone } from './minigame/Vivo';

declare const qg: Vivo & VivoPhone;

/** The client as a VIVO quick game. */
export const openHost = async () => ({
  ...quickGameHost('vivo', qg, {
    getSystemInfoSync() {
      const { osType, osVersionName, platformVersionName, screenWidth, screenHeight, ...alike } =
        qg.getSystemInfoSync();
      return {
        ...alike,
        system: `${osType} ${osVersionName}`,
        version: platformVersionName,
        windowWidth: screenWidth,
        windowHeight: screenHeight,
      };
    },

    getStorageSync: (key) => qg.getStorageSync({ key }),
    setStorageSync: (key, value) => qg.setStorageSync({ key, value }),
    removeStorageSync: (key) => qg.deleteStorageSync({ key }),

    env: { USER_DATA_PATH: 'internal://files' },
    getFileSystemManager: () => ({
      readFile: ({ filePath, success, fail }) =>
        qg.readFile({
          uri: filePath.includes('://') ? filePath : `/${filePath}`,
          encoding: 'binary',
          success: ({ text: data }) => success?.({ data }),
          fail,
        }),
      readdir: ({ dirPath: uri, success, fail }) =>
        qg.listDir({
          uri,
          success: ({ fileList }) => success?.({ files: fileList.map((file) => file.uri.replace(/.*\//, '')) }),
          fail,
        }),
      access: ({ path: uri, ...end }) => qg.accessFile({ uri, ...end }),
      saveFile: ({ tempFilePath: srcUri, filePath: dstUri, ...end }) => qg.moveFile({ srcUri, dstUri, ...end }),
      unlink: ({ filePath: uri, ...end }) => qg.deleteFile({ uri, ...end }),
    }),
    downloadFile: ({ url, success, fail }) =>
      qg.download({
        url,
        success: ({ statusCode = 200, tempFilePath }) => success?.({ statusCode, tempFilePath }),
        fail,
      }),

    setClipboardData: ({ data: text }) => qg.setClipboardData({ text }),
  }),
  vivo: qg,
});
