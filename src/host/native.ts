import { browserHost } from './browser';
import { firstType } from './browser/type';
import type { Host, NativeAnswers } from './host';

/**
 * The native app as its page knows it. The app shows the built client in a web view, and runs a script there that sets
 * this as `nativeShell` before the page's own scripts run. It does so each time that the page loads, also when the page
 * loads itself anew. The README says what else the page needs.
 */
export interface NativeShell {
  os: 'android' | 'ios';
  /**
   * Calls a method of the app, and returns its answer or a promise of it. A method that the app does not have can fail.
   * In the table the answer stands behind a colon. Behind an arrow stands the method of `zorvPlatform` that the app then
   * calls in the page, as soon as it knows.
   *
   *     Android: com/zorv/app/AndroidBridge    iOS: AppleBridge
   *     deviceIdentifying(): text              deviceId(): text
   *     phoneName(): text                      deviceName(): text
   *     country(): text                        country(): text
   *     phoneOsVersion(): text                 osVersion(): text
   *     copyToClipboard(text)                  copyToClipboard:(text)
   *     openUrl(address)                       openUrl:(address)
   *     changeDeviceOrientation(isWide)        changeDeviceOrientation:(isWide)
   *     setWebViewHorFullScreen(isWide)        setWebViewHorFullScreen:(isWide)
   *
   *     Android: com/zorv/app/AndroidBridge    iOS: AppController
   *     channelId()                            channel()                  → chancelCallBack(channel)
   *     loginWithThird(30)                     doLogin:(isReview)         → loginCallback(30, user, token, nick, avatar)
   *     logout(30)                             doLogout()                 → logoutCallback(hasSwitched)
   *     pay(payment): boolean                  doPay:(payment): number    → purchaseCallback(isPaid)
   *     upload(event)
   *
   *     Android: com/zorv/app/SplashActivity
   *     hideSplash()
   *
   * - The device's id is the same at each start.
   * - `openUrl` leaves the app, also for the pages of app stores.
   * - The channel is what `npm run manifest` takes as `--channel`, or empty for "apptest".
   * - A login gives the platform's account and the token by which the game's servers check it; both are empty when the
   *   player does not log in. `hasSwitched` says that he has changed the account, which the app can also tell unasked.
   * - A payment is JSON: `uid` pays `price` fen for the product `pid`, named `item`. The platform hands `memo` on to the
   *   game's servers. It holds the player's session, so it belongs in no log.
   * - False or 0 refuses a payment. After any other answer `purchaseCallback` has to tell how it ends.
   * - An event is JSON for the platform's statistics: what the player does is its `type`.
   * - `hideSplash` hides what the app shows over the page while that loads. iPhones are not asked to.
   */
  callNative(className: string, method: string, ...values: (string | number | boolean)[]): unknown;
  disk: HostDisk;
}

/** What a native app can do with its files. Paths are absolute; those of folders end in "/". */
export interface HostDisk {
  /** The app's own folder, the only one that it writes to. On iOS it is the one above "Documents/". */
  readonly folder: string;
  /**
   * The folders in which the app looks for every file of the page, scripts and resources alike, before it takes the one
   * from its package. Empty when the app starts; what is set lasts until it ends.
   */
  readonly searchPaths: readonly string[];
  setSearchPaths(folders: readonly string[]): Promise<void>;
  /** Fails when there is no such file. */
  read(path: string): Promise<Uint8Array>;
  /** Writes the whole file or nothing, and makes missing folders. */
  write(path: string, content: Uint8Array): Promise<void>;
  /** A file, or a folder with all that is in it, if it is there. */
  remove(path: string): Promise<void>;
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
