import { existsSync, mkdirSync, readFileSync, renameSync, rmSync, writeFileSync } from 'node:fs';
import { dirname } from 'node:path';
import type { HostDisk } from '../native';

/** The files of a native app, in real folders. */
export class TestDisk implements HostDisk {
  searchPaths: readonly string[] = [];
  /** The number of bytes that can still be written. */
  room = Number.POSITIVE_INFINITY;

  constructor(
    readonly folder: string,
    private readonly packaged: string,
  ) {}

  /** The file that the app hands to its page. */
  fileOfPage(path: string) {
    return [...this.searchPaths, this.packaged].map((folder) => folder + path).find(existsSync);
  }

  async setSearchPaths(folders: readonly string[]) {
    this.searchPaths = folders;
  }

  async read(path: string) {
    return new Uint8Array(readFileSync(path));
  }

  async write(path: string, content: Uint8Array) {
    this.room -= content.length;
    if (this.room < 0) throw new Error('the disk is full');
    mkdirSync(dirname(path), { recursive: true });
    writeFileSync(`${path}.new`, content);
    renameSync(`${path}.new`, path);
  }

  async remove(path: string) {
    rmSync(path, { recursive: true, force: true });
  }
}
