import { browserHost } from './browser';
import type { Host, HostDisk } from './host';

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
  }
}

/** The client in a page: that of a browser, or the one that the native app shows. */
export function pageHost() {
  const browser = browserHost();
  const { nativeShell } = window;
  if (!nativeShell) return browser;
  const { os, callNative, disk } = nativeShell;
  return { ...browser, facts: { ...browser.facts, native: true, platform: 'native', os }, callNative, disk } as const;
}
