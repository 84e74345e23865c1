import type { AssetType, AssetTypes } from '../../engine';
import { host } from '../../host/host';
import { loadResource } from '../zorv';

/** Loads what the game cannot begin without, however long the network is away. */
export function insist<T extends AssetType>(path: string, type: T, callback: (asset: AssetTypes[T]) => void) {
  loadResource(path, type, 3, (asset) => {
    if (asset) callback(asset);
    else host.after(1000, () => insist(path, type, callback));
  });
}
