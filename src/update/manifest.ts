/** One file of a build. */
export interface UpdateAsset {
  size: number;
  /** SHA-256 in hexadecimal digits; the file is published under this name. */
  digest: string;
}

/** Where the manifests of a channel and its files are published. */
export interface Addresses {
  packageUrl: string;
  remoteManifestUrl: string;
  remoteVersionUrl: string;
}

/** All files of one version. */
export interface ProjectManifest extends Addresses {
  version: string;
  /** By their path in the build. */
  assets: Readonly<Record<string, UpdateAsset>>;
}

/** The small file that tells whether there is a new version. */
export interface VersionManifest {
  version: string;
  /** The store is reviewing the app: nothing is updated meanwhile. */
  isReview?: boolean;
  /** The update is required. */
  isForce?: boolean;
  /** Store pages, for a version that needs a new package. */
  iOSNewPackageUrl?: string;
  androidNewPackageUrl?: string;
}

export const addressesIn = (folder: string): Addresses => ({
  packageUrl: folder,
  remoteManifestUrl: `${folder}/project.manifest`,
  remoteVersionUrl: `${folder}/version.manifest`,
});

/** Whether a path stays inside of the folder that it is joined to. */
export const isPath = (path: string) => /^[\w-][\w.-]*(\/[\w-][\w.-]*)*$/.test(path);
const DIGEST = /^[0-9a-f]{64}$/;

const isSound = ([path, asset]: [string, Partial<UpdateAsset> | null]) =>
  isPath(path) && Number.isSafeInteger(asset?.size) && DIGEST.test(asset?.digest ?? '');

/** Null when the text is no manifest, or one with unsafe paths. */
export function readProject(text: string): ProjectManifest | null {
  const manifest = read<ProjectManifest>(text);
  return manifest?.assets && Object.entries(manifest.assets).every(isSound) ? manifest : null;
}

export const readVersion = (text: string) => read<VersionManifest>(text);

function read<T extends { version: string }>(text: string): T | null {
  try {
    const manifest = JSON.parse(text) as T | null;
    return typeof manifest?.version === 'string' ? manifest : null;
  } catch {
    return null;
  }
}
