import { createHash } from 'node:crypto';
import { existsSync } from 'node:fs';
import { mkdir, readFile, rename, writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import { PACKED } from '../src/host/packed.ts';
import { ROOT } from './root.ts';

const PRESSED = join(ROOT, 'build/pressed');

/** Files that servers compress themselves. */
export const isText = (path: string) => /\.(json|atlas)$/.test(path);

/** Compresses a picture without loss, which takes long, or takes the result of an earlier build. */
async function press(picture: Buffer) {
  const kept = join(PRESSED, createHash('sha256').update(picture).digest('hex').slice(0, 16));
  if (existsSync(kept)) return readFile(kept);
  const { default: sharp } = await import('sharp');
  const small = await sharp(picture).webp({ lossless: true, effort: 6 }).toBuffer();
  const best = small.length < picture.length ? small : picture;
  await mkdir(PRESSED, { recursive: true });
  await writeFile(`${kept}.${process.pid}`, best);
  await rename(`${kept}.${process.pid}`, kept);
  return best;
}

/** The packs of small files by their paths, made of the built resources: the client opens them in `host/browser/files.ts`. */
export async function packs(resources: string) {
  const made = new Map<string, Buffer>();
  for (const [name, paths] of Object.entries(PACKED)) {
    for (const kind of ['txt', 'bin']) {
      const files = paths.filter((path) => isText(path) === (kind === 'txt'));
      const contents = await Promise.all(
        files.map(async (path) => {
          const content = await readFile(join(resources, path));
          return path.endsWith('.png') ? press(content) : content;
        }),
      );
      const index = JSON.stringify(files.map((path, at) => [path, contents[at]?.length]));
      made.set(`packs/${name}.${kind}`, Buffer.concat([Buffer.from(`${index}\n`), ...contents]));
    }
  }
  return made;
}
