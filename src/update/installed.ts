import { host } from '../host/host';
import { readVersion } from './manifest';

const PATHS = 'HotUpdateSearchPaths';
/** The version of the package that the update belongs to. */
const PACKAGE = 'HotUpdatePackage';
/** The starts of the update since its first scene has last opened. */
const BEGUN = 'HotUpdateBegun';
/** The player may have closed the app during the first of them. */
const MOST = 2;

/** Whether the app store is reviewing the app. */
export const review = { isOn: false };

/** From the next start on, the app reads these folders first. Returns false when the device does not store that. */
export const keepInstalled = (searchPaths: readonly string[], packageVersion: string) =>
  host.storage.set(PACKAGE, packageVersion) && host.storage.set(PATHS, JSON.stringify(searchPaths));

/**
 * An app starts with the files of its package. If an update is installed, this restarts it with the updated files, and
 * returns true. An update of an earlier package is dropped, and so is one that has twice failed to open its first scene.
 */
export async function startInstalled() {
  const { disk, storage } = host;
  const paths = storage.get(PATHS);
  if (!disk || !paths || paths === JSON.stringify(disk.searchPaths)) return false;
  try {
    const packaged = readVersion(await host.resources.text('version.json'));
    const begun = Number(storage.get(BEGUN));
    if (begun >= MOST) throw new Error('it did not start');
    if (storage.get(PACKAGE) !== packaged?.version) throw new Error('the package is another');
    storage.set(BEGUN, String(begun + 1));
    await disk.setSearchPaths(JSON.parse(paths));
    host.restart();
    return true;
  } catch (error) {
    console.error('the installed update is given up:', error);
    for (const key of [PATHS, PACKAGE, BEGUN]) storage.remove(key);
    return false;
  }
}

/** The first scene has opened, so the update works. */
export const installedWorks = () => host.storage.remove(BEGUN);
