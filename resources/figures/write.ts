import { mkdirSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { compile } from './compile';
import type { Figure } from './figure';
import { Sheet } from './sheet';

/** Writes a figure to `spines/<name>`: its skeleton, its picture, and the atlas that tells where each part lies. */
export async function writeFigure(out: string, name: string, figure: Figure) {
  const folder = join(out, 'spines');
  mkdirSync(folder, { recursive: true });
  const sheet = new Sheet();
  try {
    writeFileSync(join(folder, `${name}.json`), JSON.stringify(compile(figure, sheet)));
  } catch (error) {
    throw new Error(`${name}: ${error instanceof Error ? error.message : error}`);
  }
  writeFileSync(join(folder, `${name}.atlas`), await sheet.write(join(folder, name), name));
}
