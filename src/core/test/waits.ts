import type { AssetType } from '../../engine';
import { host } from '../../host/host';
import { loadResource } from '../zorv';

// What the looks wait for.

export const loaded = (type: AssetType, path: string) =>
  new Promise<void>((resolve) => loadResource(path, type, 1, () => resolve()));

export const seconds = (count: number) => new Promise<void>((resolve) => host.after(count * 1000, resolve));
