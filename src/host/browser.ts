import { BrowserScreen } from './browser/BrowserScreen';
import { readFacts } from './browser/facts';
import { load } from './browser/files';
import { http, remotePicture, socket } from './browser/network';
import { openPage, showPage } from './browser/page';
import { parentFrame } from './browser/parentFrame';
import { unpackedPicture } from './browser/picture';
import { Speaker } from './browser/Speaker';
import { restOfType } from './browser/type';
import { editText } from './browser/typing';
import type { Host } from './host';
import { storageIn } from './storage';
import { timeAndChance } from './timeAndChance';

/** The client in a web page. */
export function browserHost(): Host & { screen: BrowserScreen } {
  const speaker = new Speaker();
  const screen = new BrowserScreen(() => {
    restOfType();
    // What can wait.
    setTimeout(() => speaker.open(), 1000);
  });

  return {
    facts: readFacts(navigator),
    evaluates: true,
    pageAddress: () => location.href,

    ...timeAndChance,
    randomBytes: (count) => crypto.getRandomValues(new Uint8Array(count)),
    storage: storageIn({
      get: (key) => localStorage.getItem(key),
      set: (key, text) => localStorage.setItem(key, text),
      remove: (key) => localStorage.removeItem(key),
    }),
    http,
    socket,
    resources: {
      text: async (path) => (await load(path)).text(),
      bytes: async (path) => new Uint8Array(await (await load(path)).arrayBuffer()),
      picture: async (path, detail) => unpackedPicture(await (await load(path)).blob(), detail),
      sound: async (path) => speaker.sound(await (await load(path)).arrayBuffer()),
    },
    remotePicture,

    createCanvas: (width, height) => Object.assign(document.createElement('canvas'), { width, height }),
    screen,
    typesInBox: true,
    editText: (input) => editText(screen, input),
    copyText(text) {
      navigator.clipboard?.writeText(text).catch((error) => console.warn('nothing was copied:', error));
    },
    openPage,
    showPage: (page) => showPage(screen, page),
    parentFrame,
    keepScreenOn: keepScreenOn(),
    restart: () => location.reload(),
  };
}

/** The browser lets go of the screen whenever the page is hidden, so it is asked again when the player comes back. */
function keepScreenOn() {
  let wanted = false;
  let lock: WakeLockSentinel | null = null;
  const apply = async () => {
    await lock?.release();
    // Refused with a low battery, and not known to every browser.
    lock = wanted ? ((await navigator.wakeLock?.request('screen').catch(() => null)) ?? null) : null;
  };
  document.addEventListener('visibilitychange', () => document.hidden || apply());
  return (on: boolean) => {
    wanted = on;
    apply();
  };
}
