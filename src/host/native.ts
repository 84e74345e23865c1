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
  const native = { ...browser, facts, callNative, hearNative, disk };
  return os === 'android' ? { ...native, keepScreenOn: keepScreenOn() } : native;
}

/** The web view lets go of the screen whenever the page is hidden, so it is asked again when the player comes back. */
function keepScreenOn() {
  let wanted = false;
  let lock: WakeLockSentinel | null = null;
  const apply = async () => {
    await lock?.release();
    // Refused with a low battery, and not known to every web view.
    lock = wanted ? ((await navigator.wakeLock?.request('screen').catch(() => null)) ?? null) : null;
  };
  document.addEventListener('visibilitychange', () => document.hidden || apply());
  return (on: boolean) => {
    wanted = on;
    apply();
  };
}
