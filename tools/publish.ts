import { createHash } from 'node:crypto';
import { existsSync, mkdirSync, readdirSync, readFileSync, renameSync, statSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import {
  addressesIn,
  isPath,
  type ProjectManifest,
  type UpdateAsset,
  type VersionManifest,
} from '../src/update/manifest';

export interface Release extends VersionManifest {
  /** The built native client. */
  from: string;
  /** The folder that is copied to the update host. */
  out: string;
  /** The public address of that folder. */
  address: string;
}

/** The package's own manifests, which no update replaces. */
const PACKAGED = { project: 'res/project.json', version: 'res/version.json' };

/** Replaces a file in one step, so that a download gets either the old file or the new one. */
function write(path: string, content: string | Uint8Array) {
  mkdirSync(dirname(path), { recursive: true });
  writeFileSync(`${path}.new`, content);
  renameSync(`${path}.new`, path);
}

/**
 * Writes the manifests of a build: into the build itself, for the package that is made of it, and into the published
 * folder, with all files under their digests. Files of earlier versions stay there for players who are just loading
 * them.
 */
export function publish({ from, out, address, ...version }: Release) {
  const assets: Record<string, UpdateAsset> = {};
  for (const path of readdirSync(from, { recursive: true, encoding: 'utf8' }).sort()) {
    const file = join(from, path);
    if (!statSync(file).isFile() || Object.values(PACKAGED).includes(path)) continue;
    if (!isPath(path)) throw new Error(`${path} has letters in its name that no update takes`);
    const content = readFileSync(file);
    const digest = createHash('sha256').update(content).digest('hex');
    assets[path] = { size: content.length, digest };
    const published = join(out, 'files', digest);
    if (!existsSync(published)) write(published, content);
  }
  const project: ProjectManifest = { version: version.version, ...addressesIn(address), assets };
  for (const [name, manifest] of Object.entries({ project, version })) {
    const text = JSON.stringify(manifest);
    write(join(from, PACKAGED[name as keyof typeof PACKAGED]), text);
    write(join(out, `${name}.manifest`), text);
  }
  return Object.keys(assets).length;
}
