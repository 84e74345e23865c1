import { host } from '../host/host';
import { readVersion } from './manifest';

const PATHS = 'HotUpdateSearchPaths';
/** The version of the package that the update belongs to. */
const PACKAGE = 'HotUpdatePackage';
/** There while the update has begun and not yet shown that it works. */
const BEGUN = 'HotUpdateBegun';

/** Whether the app store is looking at the app just now. */
export const review = { isOn: false };

/** From the next start on, the app looks into these folders first. False when the device does not keep that. */
export const keepInstalled = (searchPaths: readonly string[], packageVersion: string) =>
  host.storage.set(PACKAGE, packageVersion) && host.storage.set(PATHS, JSON.stringify(searchPaths));

/**
 * An app begins with the files of its package. With an update installed it begins anew from there, and the result is
 * true. An update of an earlier package is given up, and so is one that has not come as far as its first scene.
 */
export async function startInstalled() {
  const { disk, storage } = host;
  const paths = storage.get(PATHS);
  if (!disk || !paths || paths === JSON.stringify(disk.searchPaths)) return false;
  try {
    const packaged = readVersion(await host.resources.text('version.json'));
    if (storage.get(BEGUN)) throw new Error('it did not start');
    if (storage.get(PACKAGE) !== packaged?.version) throw new Error('the package is another');
    storage.set(BEGUN, '1');
    await disk.setSearchPaths(JSON.parse(paths));
    host.restart();
    return true;
  } catch (error) {
    console.error('the installed update is given up:', error);
    for (const key of [PATHS, PACKAGE, BEGUN]) storage.remove(key);
    return false;
  }
}

/** The first scene is there. */
export const installedWorks = () => host.storage.remove(BEGUN);
