import { browserHost } from './browser';
import { firstType } from './browser/type';
import type { Host, HostDisk, NativeAnswers } from './host';

/**
 * The native app sets this as `nativeShell` in its page, before any script runs. It shows the built client in a web
 * view. The page's files come from the search paths of the disk, and those that are not there from the package.
 */
export interface NativeShell {
  os: 'android' | 'ios';
  callNative: NonNullable<Host['callNative']>;
  disk: HostDisk;
}

declare global {
  interface Window {
    nativeShell?: NativeShell;
    /** The methods by which the app's shell answers. */
    zorvPlatform?: NativeAnswers;
  }
}

/** The client in the page of a browser or of the native app. */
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

/** A hidden page loses its lock on the screen, so it is requested again when the player comes back. */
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
