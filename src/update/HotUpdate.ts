import { App } from '../core/app/App';
import { service } from '../core/service';
import { host } from '../host/host';
import type { HostDisk } from '../host/native';
import { Network } from '../net/Network';
import { AssetsManager, type UpdateEvent } from './AssetsManager';
import { ChannelHotUpdate, type UpdateChannel, updateFolder } from './ChannelHotUpdate';
import { isSafe } from './download';
import { keepInstalled, review } from './installed';
import { addressesIn, type ProjectManifest, readProject, readVersion, type VersionManifest } from './manifest';

/** Shows the player the progress of an update. */
export interface HotUpdateListener {
  /** The check for an update has failed; without a code, there is none to be installed now. */
  onError(code?: UpdateEvent, force?: boolean): void;
  initUpdateView(): void;
  notifyHotUpdateMessage(key: string): void;
  /** 0 to 1. */
  notifyHotUpdateProgression(fraction: number): void;
  notifyHotUpdateFinish(): void;
  /** Some files are missing, or the device has no room for the update; `retry` tries again. */
  notifyHotUpdateFail(isFull: boolean): void;
  /** The new version needs a new package, from this page of the store. */
  notifyNewPackage(address: string): void;
  notifyUpdateStatus(code: UpdateEvent, force?: boolean): void;
}

/** The key of the stored update folder that the manifest names. */
const ADDRESS = 'appHotUpdateUrl';

const numbersOf = (version: string) => version.split('.').map((part) => Number.parseInt(part, 10) || 0);
const majorOf = (version: string) => numbersOf(version)[0] ?? 0;

/** Brings a native app up to date before the game begins. */
export class HotUpdate {
  static readonly share = service(() => new HotUpdate());

  private readonly maxConcurrentTask = 5;
  private disk!: HostDisk;
  /** Everything that updates leave on the disk is in here. */
  private mStoragePath = '';
  private mAssetManager!: AssetsManager;
  private mLocalProjectManifest: ProjectManifest | null = null;
  private mLocalVersionManifest: VersionManifest | null = null;
  /** The path of the manifest that replaces the packaged one when the channel has another folder. */
  private mLocalProjectManifestNativeUrl: string | null = null;
  private mListener: HotUpdateListener | null = null;
  private mUpdating = false;
  private mIsForce = false;

  setListener(listener: HotUpdateListener) {
    this.mListener = listener;
  }

  async init() {
    const { disk, facts } = host;
    if (!disk) return console.warn('only a native app is brought up to date');
    this.disk = disk;
    this.mStoragePath = `${disk.folder}${facts.os === 'ios' ? 'Documents/' : ''}remoteAssets/`;
    this.mAssetManager = new AssetsManager(disk, this.mStoragePath, this.versionCompareHandle);
    if (facts.os === 'android') this.mAssetManager.maxConcurrentTask = this.maxConcurrentTask;
    this.mLocalProjectManifest = await host.resources.text('project.json').then(readProject, () => null);
    this.mLocalVersionManifest = await host.resources.text('version.json').then(readVersion, () => null);
    if (!this.mLocalProjectManifest) return this.mListener?.onError('ERROR_NO_LOCAL_MANIFEST');
    const channel = ChannelHotUpdate.get(App.share().chancel() ?? '');
    if (!channel) return this.mListener?.onError('ERROR_PARSE_MANIFEST');
    await this.checkNeedModifyManifest(channel, this.mLocalProjectManifest);
    await this.checkNewPackage(channel);
  }

  /** The packaged manifest may name another folder than the channel's. */
  private async checkNeedModifyManifest({ remoteUrl, noVariety }: UpdateChannel, { packageUrl }: ProjectManifest) {
    const { storage } = host;
    if (!storage.get(ADDRESS)) storage.set(ADDRESS, updateFolder('android/test/morpa'));
    const hasMoved = storage.get(ADDRESS) !== remoteUrl;
    if (hasMoved && !noVariety) await this.disk.remove(this.mStoragePath);
    if (hasMoved || packageUrl !== remoteUrl) await this.modifyAppLoadUrlForManifestFile(remoteUrl);
  }

  private async modifyAppLoadUrlForManifestFile(address: string) {
    const path = `${this.mStoragePath}project.manifest`;
    const manifest = { ...this.mLocalProjectManifest, ...addressesIn(address) } as ProjectManifest;
    try {
      await this.disk.write(path, new TextEncoder().encode(JSON.stringify(manifest)));
      host.storage.set(ADDRESS, address);
      this.mLocalProjectManifestNativeUrl = path;
    } catch (error) {
      console.error('update: the manifest cannot be kept:', error);
      this.mLocalProjectManifest = manifest;
    }
  }

  /** A higher major number needs a new package; all other versions can be downloaded. */
  private async checkNewPackage({ remoteUrl }: UpdateChannel) {
    const [listener, local] = [this.mListener, this.mLocalVersionManifest];
    if (!local) return listener?.onError('ERROR_NO_LOCAL_MANIFEST');
    const remote = await publishedVersion(remoteUrl);
    if (!remote) return listener?.onError('ERROR_PARSE_MANIFEST');
    const isIos = host.facts.os === 'ios';
    review.isOn = isIos && !!remote.isReview;
    if (review.isOn) return listener?.onError();
    listener?.initUpdateView();
    listener?.notifyHotUpdateMessage('TID_CHECK_UPDATE');
    if (majorOf(remote.version) > majorOf(local.version)) {
      return listener?.notifyNewPackage((isIos ? remote.iOSNewPackageUrl : remote.androidNewPackageUrl) ?? '');
    }
    this.mIsForce = !!remote.isForce;
    await this.checkUpdate();
  }

  private async checkUpdate() {
    if (this.mUpdating) return;
    this.mUpdating = true;
    const manager = this.mAssetManager;
    manager.onEvent = (event) => this.checkUpdateCallback(event);
    const path = this.mLocalProjectManifestNativeUrl;
    await manager.loadLocalManifest(path ?? this.mLocalProjectManifest);
    await manager.checkUpdate();
  }

  private checkUpdateCallback(event: UpdateEvent) {
    this.mUpdating = false;
    this.mListener?.notifyUpdateStatus(event, this.mIsForce);
  }

  /** Below 0 when the published version is newer than the local one. */
  versionCompareHandle(local: string, published: string) {
    const [own, other] = [numbersOf(local), numbersOf(published)];
    const differences = own.map((number, index) => number - (other[index] ?? 0));
    return differences.find(Boolean) ?? (other.length > own.length ? -1 : 0);
  }

  startUpdate() {
    if (this.mUpdating) return;
    this.mUpdating = true;
    this.mAssetManager.onEvent = (event, fraction) => this.updateCallback(event, fraction);
    this.mListener?.notifyHotUpdateMessage('TID_UPDATING');
    this.mAssetManager.update();
  }

  retry() {
    if (this.mUpdating) return;
    this.mUpdating = true;
    this.mAssetManager.downloadFailedAssets();
  }

  private updateCallback(event: UpdateEvent, fraction = 0) {
    switch (event) {
      case 'UPDATE_PROGRESSION':
        return this.mListener?.notifyHotUpdateProgression(fraction);
      case 'UPDATE_FINISHED':
        return this.updateFinish();
      case 'UPDATE_FAILED':
        return this.fail(this.mAssetManager.isFull);
      case 'ERROR_NO_LOCAL_MANIFEST':
        return this.breakOff('TID_UPDATE_FAIL_3', event);
      case 'ERROR_DOWNLOAD_MANIFEST':
      case 'ERROR_PARSE_MANIFEST':
      case 'ALREADY_UP_TO_DATE':
        return this.breakOff('TID_UPDATE_FAIL_4', 'ERROR_DOWNLOAD_MANIFEST');
    }
  }

  private fail(isFull: boolean) {
    this.mUpdating = false;
    this.mListener?.notifyHotUpdateFail(isFull);
  }

  /** Ends the update with a message, and lets the player go on. */
  private breakOff(message: string, status: UpdateEvent) {
    this.mListener?.notifyHotUpdateMessage(message);
    this.mListener?.notifyUpdateStatus(status, this.mIsForce);
    this.end();
  }

  private updateFinish() {
    // The new version replaces the folder of the running one.
    const list = this.disk.searchPaths.filter((path) => !path.startsWith(this.mStoragePath));
    for (const path of this.mAssetManager.searchPaths) list.unshift(path);
    if (!keepInstalled(list, this.mLocalVersionManifest?.version ?? '')) return this.fail(true);
    this.mListener?.notifyHotUpdateProgression(1);
    this.mListener?.notifyHotUpdateFinish();
    this.end();
  }

  private end() {
    this.mAssetManager.onEvent = null;
    this.mListener = null;
    this.mUpdating = false;
  }
}

const publishedVersion = (folder: string) =>
  new Promise<VersionManifest | null>((resolve) => {
    if (!isSafe(folder)) return resolve(null);
    Network.download(folder, '/version.manifest', null, (bytes) =>
      resolve(bytes && readVersion(new TextDecoder().decode(bytes))),
    );
  });
