import { SHELLS } from '../core/zorv';
import { host } from '../host/host';
import { review } from '../update/installed';

type Value = string | number | boolean;
const android = (method: string, ...values: Value[]) => host.callNative?.(SHELLS.android, method, ...values);
const ios = (method: string, ...values: Value[]) => host.callNative?.('AppController', method, ...values);

/** Shells say yes by a truth value or a number, and some by its text. */
export const isYes = (word: unknown) => word === 'true' || !!Number(word);

/**
 * The accounts and payments of the native app's shell. It answers later, by the methods of `NativeWrapper` that `init`
 * gives it.
 */
const kits = {
  android: {
    login: (platform: number) => android('loginWithThird', platform),
    channel: () => android('channelId'),
    logout: (platform: number) => android('logout', platform),
    /** Answers whether the shell carries out the payment. */
    pay: (record: string) => android('pay', record),
    report: (record: string) => android('upload', record),
  },
  ios: {
    login: (_platform: number) => ios('doLogin:', review.isOn),
    channel: () => ios('channel'),
    logout: (_platform: number) => ios('doLogout'),
    pay: (record: string) => ios('doPay:', record),
    report: (_record: string) => {},
  },
};

/** Null outside the native app. */
export function accountKit() {
  const { platform, os } = host.facts;
  return platform === 'native' && os !== 'other' ? kits[os] : null;
}
