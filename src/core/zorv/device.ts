import { host } from '../../host/host';

/** The classes of the native shells that the game calls. */
export const SHELLS = { android: 'com/zorv/app/AndroidBridge', ios: 'AppleBridge' } as const;

const runsOn = (os: 'android' | 'ios') => host.facts.platform === 'native' && host.facts.os === os;

/** Returns false when the device refuses. */
export function copyToClipboard(text: string) {
  if (runsOn('android')) host.callNative?.(SHELLS.android, 'copyToClipboard', text);
  else if (runsOn('ios')) host.callNative?.(SHELLS.ios, 'copyToClipboard:', text);
  else return host.copyText(text);
  return true;
}

/** Safe pages, and those of the app stores. */
const MAY_OPEN = /^(https|market|itms-apps):\/\//;

/** Opens a page outside the game, from a native build only. */
export function openURL(address: string) {
  if (!MAY_OPEN.test(address)) return;
  if (runsOn('android')) host.callNative?.(SHELLS.android, 'openUrl', address);
  else if (runsOn('ios')) host.callNative?.(SHELLS.ios, 'openUrl:', address);
}

export function pushLocalNotification(title: string, text: string, value: number) {
  if (runsOn('android')) host.callNative?.(SHELLS.android, 'pushLocalNotification', title, text, value);
}

export function clearLocalNotifications() {
  if (runsOn('android')) host.callNative?.(SHELLS.android, 'clearLocalNotifications');
}
