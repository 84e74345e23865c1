import type { AssetType, AssetTypes } from '../../engine';
import { host } from '../../host/host';
import { loadResource } from '../zorv';

/** After so many failures in a row the files of this release may be gone for good. */
const TRIES = 5;

/** Tries again shortly. In a browser the page is loaded anew when that does not help; `hasWorked` as for `host.renew`. */
export function tryLater(again: () => void, failures: number, hasWorked: boolean) {
  if (failures % TRIES === 0 && host.facts.platform === 'browser') host.renew?.(hasWorked);
  host.after(1000, again);
}

/** Loads what the game cannot begin without, however long the network is away. */
export function insist<T extends AssetType>(path: string, type: T, callback: (asset: AssetTypes[T]) => void) {
  let failures = 0;
  const load = () =>
    loadResource(path, type, 3, (asset) => {
      if (asset) callback(asset);
      else tryLater(load, ++failures, false);
    });
  load();
}
