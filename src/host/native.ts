import { browserHost } from './browser';
import { firstType } from './browser/type';
import type { Host, HostDisk, NativeAnswers } from './host';

/**
 * The native app sets this as `nativeShell` in its page, before any script runs. It shows the built client in a web
 * view, for which it hands over the files: each from the search paths of the disk, or if it is not there, from the
 * package. The README says what else the page needs.
 */
export interface NativeShell {
  os: 'android' | 'ios';
  /**
   * Calls a method of the app. What it returns is the answer, or a promise of it. In the table, text behind a colon is
   * answered so, and a method behind an arrow is called on `zorvPlatform` when the app knows more.
   *
   *     Android: com/zorv/app/AndroidBridge    iOS: AppleBridge
   *     deviceIdentifying(): text              deviceId(): text           the same at each start
   *     phoneName(): text                      deviceName(): text
   *     country(): text                        country(): text
   *     phoneOsVersion(): text                 osVersion(): text
   *     copyToClipboard(text): boolean         copyToClipboard:(text)
   *     openUrl(address)                       openUrl:(address)          outside of the app
   *     changeDeviceOrientation(isWide)        changeDeviceOrientation:(isWide)
   *     setWebViewHorFullScreen(isWide)        setWebViewHorFullScreen:(isWide)
   *
   *                                            iOS: AppController
   *     channelId()                            channel()                  → chancelCallBack(channel)
   *     loginWithThird(30)                     doLogin:(isReview)         → loginCallback(30, user, token, nick, avatar)
   *     logout(30)                             doLogout()                 → logoutCallback(hasSwitched)
   *     pay(record): boolean                   doPay:(record): number     → purchaseCallback(isPaid)
   *     upload(record)
   *
   *     Android: com/zorv/app/SplashActivity
   *     hideSplash()                                                      the first screen is there
   *
   * The channel is a key of `update/ChannelHotUpdate.ts`, or empty for that of the build. A payment is refused at once by
   * false or 0. Once it was taken, `purchaseCallback` has to follow.
   */
  callNative(className: string, method: string, ...values: (string | number | boolean)[]): unknown;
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
  const { os, disk } = nativeShell;
  const callNative: Host['callNative'] = async (...call) => {
    try {
      return await nativeShell.callNative(...call);
    } catch (error) {
      console.warn(`the app has not answered ${call[1]}:`, error);
    }
  };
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
