/// <reference types="minigame-api-typings" />
import type { WeChat } from './minigame/WeChat';

/** The host's own types say whether the game calls it rightly. */
export const wechat: WeChat = wx;
