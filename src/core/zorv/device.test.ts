import { expect, test } from 'vitest';
import { useHost } from '../../host/host';
import { TestHost } from '../../host/test/TestHost';
import { clearLocalNotifications, copyToClipboard, openURL, pushLocalNotification } from './device';

const ANDROID = 'com/zorv/app/AndroidBridge';

test.each([
  [
    'android',
    [
      [ANDROID, 'copyToClipboard', 'code'],
      [ANDROID, 'openUrl', 'https://game.test/'],
      [ANDROID, 'pushLocalNotification', 'full', 'Come and spend it', 60],
      [ANDROID, 'clearLocalNotifications'],
    ],
  ],
  [
    'ios',
    [
      ['AppleBridge', 'copyToClipboard:', 'code'],
      ['AppleBridge', 'openUrl:', 'https://game.test/'],
    ],
  ],
] as const)('the shell on %s is called for what it can do, and opens safe pages alone', (os, expected) => {
  const phone = new TestHost();
  const calls: unknown[] = [];
  Object.assign(phone.facts, { platform: 'native', os });
  phone.callNative = async (...call) => calls.push(call);
  useHost(phone);
  copyToClipboard('code');
  for (const address of ['https://game.test/', 'http://game.test/', 'file:///etc/passwd']) openURL(address);
  pushLocalNotification('full', 'Come and spend it', 60);
  clearLocalNotifications();
  expect(calls).toEqual(expected);
});
