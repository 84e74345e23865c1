import { host } from '../../host/host';

const ANDROID = 'com/zorv/app/AndroidBridge';
const IOS = 'AppleBridge';

const runsOn = (os: 'android' | 'ios') => host.facts.platform === 'native' && host.facts.os === os;

export function copyToClipboard(text: string) {
  if (runsOn('android')) host.callNative?.(ANDROID, 'copyToClipboard', text);
  else if (runsOn('ios')) host.callNative?.(IOS, 'copyToClipboard:', text);
  else host.copyText(text);
}

/** Opens a page outside the game, from a native build only. Nothing but https leaves the game. */
export function openURL(address: string) {
  if (!address.startsWith('https://')) return;
  if (runsOn('android')) host.callNative?.(ANDROID, 'openUrl', address);
  else if (runsOn('ios')) host.callNative?.(IOS, 'openUrl:', address);
}

export function pushLocalNotification(title: string, text: string, value: number) {
  if (runsOn('android')) host.callNative?.(ANDROID, 'pushLocalNotification', title, text, value);
}

export function clearLocalNotifications() {
  if (runsOn('android')) host.callNative?.(ANDROID, 'clearLocalNotifications');
}
