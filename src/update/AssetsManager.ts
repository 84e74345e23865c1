import { sha256 } from 'js-sha256';
import type { HostDisk } from '../host/native';
import { download } from './download';
import { type Addresses, type ProjectManifest, readProject, readVersion, type UpdateAsset } from './manifest';

export type UpdateEvent =
  | 'ERROR_NO_LOCAL_MANIFEST'
  | 'ERROR_DOWNLOAD_MANIFEST'
  | 'ERROR_PARSE_MANIFEST'
  | 'NEW_VERSION_FOUND'
  | 'ALREADY_UP_TO_DATE'
  /** Comes with the share of files that are there. */
  | 'UPDATE_PROGRESSION'
  | 'UPDATE_FINISHED'
  /** Some files are still missing. */
  | 'UPDATE_FAILED'
  /** One file has failed; the others go on. */
  | 'ERROR_UPDATING'
  /** Never sent, since files are not compressed. */
  | 'ERROR_DECOMPRESS';

/**
 * Brings the files of the app up to the published version. The game runs from one folder while the next version is
 * loaded into the other, so nothing changes before it is complete. A download that was broken off goes on where it was.
 */
export class AssetsManager {
  /** Files that are fetched at the same time. */
  maxConcurrentTask = 3;
  onEvent: ((event: UpdateEvent, fraction?: number) => void) | null = null;
  /** Whether the last download failed because the disk is full. */
  isFull = false;
  /** The folder with the files of the newest version that differ from the package; empty until it is complete. */
  searchPaths: readonly string[] = [];

  /** What the package has, and where its updates are published. */
  private packaged: ProjectManifest | null = null;
  private version = '';
  private readonly folders: readonly string[];
  /** The folder that the game runs from, when that is not the package alone. */
  private running: string | undefined;
  private next: ProjectManifest | null = null;

  constructor(
    private readonly disk: HostDisk,
    folder: string,
    private readonly compare: (local: string, remote: string) => number,
  ) {
    this.folders = ['a', 'b'].map((name) => `${folder}${name}/`);
  }

  /** The manifest of the package, or the path of the one that stands in for it. */
  async loadLocalManifest(source: ProjectManifest | string | null) {
    const packaged = typeof source === 'string' ? readProject(decode(await this.read(source))) : source;
    const running = this.folders.find((folder) => this.disk.searchPaths.includes(folder));
    const manifest = running ? readProject(decode(await this.read(manifestIn(running)))) : null;
    this.running = running;
    this.version = (manifest ?? packaged)?.version ?? '';
    this.packaged = packaged;
  }

  async checkUpdate() {
    if (await this.findNewer('remoteVersionUrl', readVersion)) this.tell('NEW_VERSION_FOUND');
  }

  async update() {
    this.next = await this.findNewer('remoteManifestUrl', readProject);
    if (this.next) await this.downloadFailedAssets();
  }

  /** Returns the published manifest if it is newer; otherwise an event tells why not. */
  private async findNewer<T extends { version: string }>(address: keyof Addresses, read: (text: string) => T | null) {
    if (!this.packaged) return this.tell('ERROR_NO_LOCAL_MANIFEST');
    const bytes = await download(this.packaged[address]);
    if (!bytes) return this.tell('ERROR_DOWNLOAD_MANIFEST');
    const manifest = read(decode(bytes));
    if (!manifest) return this.tell('ERROR_PARSE_MANIFEST');
    if (this.compare(this.version, manifest.version) >= 0) return this.tell('ALREADY_UP_TO_DATE');
    return manifest;
  }

  /** Fetches what is missing or damaged of the next version. */
  async downloadFailedAssets() {
    const { next, packaged } = this;
    const folder = this.folders.find((other) => other !== this.running);
    if (!next || !packaged || !folder) return;
    const wanted = Object.entries(next.assets).filter(([path, { digest }]) => packaged.assets[path]?.digest !== digest);
    const left = [...wanted];
    this.isFull = false;
    let done = 0;
    const work = async () => {
      for (let file = left.pop(); file; file = left.pop()) {
        if (await this.obtain(folder, ...file)) this.tell('UPDATE_PROGRESSION', ++done / wanted.length);
        else this.tell('ERROR_UPDATING');
      }
    };
    const isOurs = await this.claim(folder, next);
    if (isOurs) await Promise.all(Array.from({ length: this.maxConcurrentTask }, work));
    if (!isOurs || done < wanted.length) return this.tell('UPDATE_FAILED');
    this.searchPaths = [folder];
    this.tell('UPDATE_FINISHED');
  }

  /** Clears the folder of files of other versions. Returns false when the disk cannot be written. */
  private async claim(folder: string, version: ProjectManifest) {
    const manifest = JSON.stringify(version);
    if (decode(await this.read(manifestIn(folder))) === manifest) return true;
    try {
      await this.disk.remove(folder);
      await this.disk.write(manifestIn(folder), new TextEncoder().encode(manifest));
      return true;
    } catch (error) {
      console.error('update: nothing can be kept:', error);
      this.isFull = true;
      return false;
    }
  }

  /** Puts a file into the folder, unless it is there already: a copy from the running version, or a download. */
  private async obtain(folder: string, path: string, asset: UpdateAsset) {
    const isRight = (bytes: Uint8Array | null) => bytes?.length === asset.size && sha256(bytes) === asset.digest;
    if (isRight(await this.read(folder + path))) return true;
    const kept = this.running ? await this.read(this.running + path) : null;
    const bytes = isRight(kept) ? kept : await download(`${this.packaged?.packageUrl}/files/${asset.digest}`);
    if (!bytes || !isRight(bytes)) {
      console.error(`update: ${path} ${bytes ? 'is damaged' : 'has not come'}`);
      return false;
    }
    try {
      await this.disk.write(folder + path, bytes);
      return true;
    } catch (error) {
      console.error(`update: ${path}:`, error);
      this.isFull = true;
      return false;
    }
  }

  private read(path: string) {
    return this.disk.read(path).catch(() => null);
  }

  private tell(event: UpdateEvent, fraction?: number) {
    this.onEvent?.(event, fraction);
    return null;
  }
}

const manifestIn = (folder: string) => `${folder}project.manifest`;
const decode = (bytes: Uint8Array | null) => new TextDecoder().decode(bytes ?? undefined);
