import { beforeEach, expect, test, vi } from 'vitest';
import { host } from '../../host/host';
import { play } from '../../host/test/play';
import type { TestHost } from '../../host/test/TestHost';
import { TestWeChat } from '../../host/test/TestWeChat';
import { KVOMiniSDK } from './KVOMiniSDK';
import type { KvoUser } from './records';
import { settings } from './settings';
import { KvoHosts, kvoSettings } from './test/KvoHosts';

const IDS = { wxAppId: 'wx-game', appId: '77', channel: '11186' };

let phone: TestHost;
let wechat: TestWeChat;
let hosts: KvoHosts;

beforeEach(() => {
  phone = host as TestHost;
  wechat = phone.wechat = new TestWeChat();
  hosts = new KvoHosts();
  phone.answer = hosts.answer;
  phone.stored.clear();
  Object.assign(phone.facts, { platform: 'wechat', os: 'android' });
  Object.assign(settings, kvoSettings('https://kvo.test/'));
});

/** The game starts. */
const start = () => KVOMiniSDK.create(IDS)!;

/** Asks who plays, and waits. */
async function ask(kit: KVOMiniSDK) {
  const callbacks = { success: vi.fn<(user: KvoUser) => void>(), fail: vi.fn() };
  kit.getAuthInfo(callbacks);
  await play(0.2);
  return callbacks;
}

test('a new player is asked who he is, and whoever waited hears of the login', async () => {
  const kit = start();
  const { success, fail } = await ask(kit);
  expect(fail).toHaveBeenCalledExactlyOnceWith(expect.objectContaining({ code: -1 }));
  kit.reAuth(wechat.user);
  await play(0.2);
  expect(fail).toHaveBeenCalledOnce();
  expect(success).toHaveBeenCalledExactlyOnceWith(
    expect.objectContaining({ uid: 42, nick: '小安', wxopenid: 'open-ann', avatarUrl: wechat.user.avatarUrl }),
  );
  expect(kit.checkState).toBe(2);
});
