import { host } from '../host/host';
import { settings } from './settings';

/** Milliseconds for one file: large ones take long on a slow connection. */
const PATIENCE = 120_000;

/** Without encryption a download could have been changed on its way. */
export const isSafe = (address: string) => address.startsWith('https://') || settings.plainHttp;

/** The bytes at an address, or null. */
export function download(address: string): Promise<Uint8Array | null> {
  if (!isSafe(address)) return Promise.resolve(null);
  return new Promise((resolve) =>
    host.http({ method: 'GET', address, binary: true, timeout: PATIENCE }, ({ status, bytes }) =>
      resolve(status === 200 && bytes ? bytes : null),
    ),
  );
}
