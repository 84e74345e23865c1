import type { BitmapFont } from './font';
import type { SpriteAtlas, SpriteFrame } from './frames';
import type { Prefab } from './prefab';
import type { SkeletonSource } from './skeleton';
import type { SoundClip } from './sound';

/** What can be loaded by path, and what each type becomes. */
export interface AssetTypes {
  prefab: Prefab;
  frame: SpriteFrame;
  atlas: SpriteAtlas;
  skeleton: SkeletonSource;
  sound: SoundClip;
  font: BitmapFont;
  json: unknown;
}
export type AssetType = keyof AssetTypes;

/** How one type is read. `need` loads another asset that lives as long as this one. */
interface AssetReader<T> {
  read(path: string, need: <N extends AssetType>(type: N, path: string) => Promise<AssetTypes[N]>): Promise<T>;
  dispose?(asset: T, path: string): void;
}

/**
 * One asset in memory. It stays until it has been released and nothing shows it any more, so a screen can release what
 * another one still shows.
 */
class Asset {
  value: unknown;
  /** Loaded by name and not yet released. */
  kept = false;
  users = 0;
  readonly needs: Asset[] = [];
  readonly ready: Promise<void>;

  constructor(
    readonly type: AssetType,
    readonly path: string,
  ) {
    const reader = readers[type];
    if (!reader) throw new Error(`nothing reads assets of type "${type}"`);
    const need = async <N extends AssetType>(needType: N, needPath: string) => {
      const other = assetAt(needType, needPath);
      other.users++;
      this.needs.push(other);
      await other.ready;
      return other.value as AssetTypes[N];
    };
    this.ready = reader.read(path, need).then(
      (value) => {
        this.value = value;
      },
      (error) => {
        this.forget();
        throw error;
      },
    );
  }

  /** Frees the memory when the asset is not in use. One that is still loading is checked again when it has loaded. */
  drop() {
    const loading = this.value === undefined;
    if (loading || this.kept || this.users > 0 || assets.get(keyOf(this.type, this.path)) !== this) return;
    this.forget();
    (readers[this.type] as AssetReader<unknown>).dispose?.(this.value, this.path);
  }

  private forget() {
    assets.delete(keyOf(this.type, this.path));
    for (const other of this.needs) {
      other.users--;
      other.drop();
    }
  }
}

const assets = new Map<string, Asset>();
const readers: { [T in AssetType]?: AssetReader<AssetTypes[T]> } = {};

const keyOf = (type: AssetType, path: string) => `${type}:${path}`;

function assetAt(type: AssetType, path: string) {
  const key = keyOf(type, path);
  const found = assets.get(key) ?? new Asset(type, path);
  assets.set(key, found);
  return found;
}

export function readAssets<T extends AssetType>(type: T, reader: AssetReader<AssetTypes[T]>) {
  Object.assign(readers, { [type]: reader });
}

/** Loads by path and keeps the asset until it is released. The callback always comes later, also from memory. */
export function loadAsset<T extends AssetType>(
  type: T,
  path: string,
  callback?: (error: Error | null, asset: AssetTypes[T] | null) => void,
) {
  const asset = assetAt(type, path);
  asset.kept = true;
  asset.ready.then(
    () => {
      try {
        callback?.(null, asset.value as AssetTypes[T]);
      } finally {
        asset.drop();
      }
    },
    (error) => callback?.(error instanceof Error ? error : new Error(String(error)), null),
  );
}

/** An asset that is in memory already; null otherwise. */
export function loadedAsset<T extends AssetType>(type: T, path: string): AssetTypes[T] | null {
  return (assets.get(keyOf(type, path))?.value as AssetTypes[T] | undefined) ?? null;
}

/** Someone shows the asset from now on, until the returned call. */
export function holdAsset(type: AssetType, path: string): () => void {
  const asset = assets.get(keyOf(type, path));
  if (!asset) return () => {};
  asset.users++;
  let held = true;
  return () => {
    if (!held) return;
    held = false;
    asset.users--;
    asset.drop();
  };
}

/** Undoes `loadAsset`. With `deep` also for all that the asset needs, except the paths in `keep`. */
export function releaseAsset(type: AssetType, path: string, deep = false, keep: readonly string[] = []) {
  const asset = assets.get(keyOf(type, path));
  if (!asset || keep.includes(path)) return;
  const needs = [...asset.needs];
  asset.kept = false;
  asset.drop();
  if (deep) for (const other of needs) releaseAsset(other.type, other.path, true, keep);
}

/** Resolves when nothing is loading any more and all callbacks have been called. */
export async function assetsSettled() {
  let loading: Asset[];
  do {
    loading = [...assets.values()].filter((asset) => asset.value === undefined);
    await Promise.all(loading.map((asset) => asset.ready.catch(() => {})));
  } while (loading.length);
}

/** For tests that begin anew: as if nothing had ever been loaded. */
export const forgetAssets = () => assets.clear();

/** For the tests and the log: everything in memory by `type:path`. */
export const assetsInMemory = () => [...assets.keys()];
