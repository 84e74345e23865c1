/// <reference types="minigame-api-typings" />
import type { Host } from './host';
import { ask } from './minigame/ask';
import { guarded } from './minigame/guarded';
import type { MiniGame } from './minigame/MiniGame';
import type { MiniGameScreen } from './minigame/MiniGameScreen';
import { factsOf, miniGameHost } from './minigame/miniGameHost';
import type { WeChat } from './minigame/WeChat';

/** This assignment checks the game's calls against the host's own types. */
const typed: WeChat & MiniGame = wx;
const wechat = guarded<WeChat & MiniGame>(typed);

/** Bytes that are fetched at the start: enough for the ids that the game makes. */
const RANDOM = 64;

/** The client as a WeChat mini-game. */
export async function openHost(): Promise<Host & { screen: MiniGameScreen }> {
  const asked = ask<{ randomValues: ArrayBuffer }>((end) =>
    wx.getUserCryptoManager().getRandomValues({ length: RANDOM, ...end }),
  );
  const random = await asked.then(
    ({ randomValues }) => [...new Uint8Array(randomValues)],
    // Older versions have no such source. Only the device's id is made of it, and players log in by their account.
    () => Array.from({ length: RANDOM }, () => Math.floor(256 * Math.random())),
  );
  return {
    ...miniGameHost(wechat),
    facts: { ...factsOf(wechat), native: false, platform: 'wechat' },
    randomBytes: (count) => Uint8Array.from(random.splice(0, count)),
    restart: () => wx.restartMiniProgram({}),
    wechat,
  };
}
