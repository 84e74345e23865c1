import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { PACKED } from '../src/host/browser/packed.ts';

/** Servers press these on the way, and pictures are pressed already. */
const isText = (path: string) => /\.(json|atlas)$/.test(path);

/** The packs of small files by their paths, made of the built resources: the client opens them in `host/browser/files.ts`. */
export function packs(resources: string) {
  const made = new Map<string, Buffer>();
  for (const [name, paths] of Object.entries(PACKED)) {
    for (const kind of ['txt', 'bin']) {
      const files = paths.filter((path) => isText(path) === (kind === 'txt'));
      const contents = files.map((path) => readFileSync(join(resources, path)));
      const index = JSON.stringify(files.map((path, at) => [path, contents[at]?.length]));
      made.set(`packs/${name}.${kind}`, Buffer.concat([Buffer.from(`${index}\n`), ...contents]));
    }
  }
  return made;
}
