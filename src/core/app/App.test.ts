import { expect, test, vi } from 'vitest';
import { host, useHost } from '../../host/host';
import { TestHost } from '../../host/test/TestHost';
import { App } from './App';
import { Channel } from './Channel';
import { ThirdWrapper } from './ThirdWrapper';
import { zorvPlatform } from './zorvPlatform';

const machine = host as TestHost;

function setUp() {
  const app = new App();
  app.setup();
  return app;
}

test('a device gets its id at the first start and keeps it', () => {
  const id = setUp().deviceIdentifying();
  expect(id).toMatch(/^[0-9a-f]{8}(-[0-9a-f]{4}){3}-[0-9a-f]{12}$/);
  expect(machine.stored.get('deviceId')).toBe(id);
  expect(setUp().deviceIdentifying()).toBe(id);
});

test('only in a build for tests an address names the device: a shared link must not log in its sender', () => {
  machine.stored.clear();
  machine.address = 'https://game.test/?from=friend&test-device=tester-7';
  const own = setUp().deviceIdentifying();
  expect(own).toHaveLength(36);
  vi.stubEnv('VITE_TEST_DEVICES', '1');
  expect(setUp().deviceIdentifying()).toBe('tester-7');
  expect(machine.stored.get('deviceId')).toBe(own);
  vi.unstubAllEnvs();
  machine.address = 'https://game.test/';
});

test("the native app's shell tells of the device, and may take its time", async () => {
  const phone = new TestHost();
  Object.assign(phone.facts, { native: true, platform: 'native', os: 'ios' });
  const facts: Record<string, unknown> = { deviceId: 'phone-7', deviceName: 'phone', country: new Promise(() => {}) };
  phone.callNative = async (_, method) => facts[method];
  useHost(phone);
  const app = setUp();
  useHost(machine);
  await new Promise(setImmediate);
  const told = [app.deviceIdentifying(), app.deviceName(), app.country(), app.osVersion()];
  expect(told).toEqual(['phone-7', 'phone', 'zh-CN', '']);
});

test('a version that was set before holds against that of the channel', () => {
  expect(setUp().version()).toBe(Channel.lists.dev.version);
  const app = new App();
  app.version('2.0.0');
  app.setup();
  expect(app.version()).toBe('2.0.0');
});

test('a browser build has the adapter without a platform, and the default shop', () => {
  const app = setUp();
  expect(zorvPlatform).toBeInstanceOf(ThirdWrapper);
  expect(app.shopNameByPurchase()).toBe('weixin');
  expect(app.serverId()).toBe('9999');
});

test("the browser's type and the channel's notice are told", () => {
  const app = setUp();
  expect([app.browserType(), app.urlByNotice()]).toEqual([machine.facts.browserType, Channel.lists.dev.notice]);
});
