import { browserHost } from './browser';
import { firstType } from './browser/type';
import type { Host, HostDisk, NativeAnswers } from './host';

/**
 * What the native app gives its page as `nativeShell`, before any script runs. The app shows the built client in a web
 * view, at an address of its own whose files it takes from the search paths of its disk and then from its package.
 */
export interface NativeShell {
  os: 'android' | 'ios';
  callNative: NonNullable<Host['callNative']>;
  disk: HostDisk;
}

declare global {
  interface Window {
    nativeShell?: NativeShell;
    /** Here the app calls the methods by which its shell answers. */
    zorvPlatform?: NativeAnswers;
  }
}

/** The client in a page: that of a browser, or the one that the native app shows. */
export async function openHost() {
  const browser = browserHost();
  await firstType();
  const { nativeShell } = window;
  if (!nativeShell) return browser;
  const { os, callNative, disk } = nativeShell;
  const hearNative = (answers: NativeAnswers) => {
    window.zorvPlatform = answers;
  };
  const facts = { ...browser.facts, native: true, platform: 'native', os } as const;
  return { ...browser, facts, callNative, hearNative, disk };
}
