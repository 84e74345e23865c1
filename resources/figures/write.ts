import { mkdirSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { compile } from './compile';
import type { Figure } from './figure';
import { Sheet } from './sheet';

/** Writes figures that share one picture: `spines/<name>.png`, and a skeleton and an atlas for each of them. */
export async function writeFigures(out: string, name: string, figures: Readonly<Record<string, Figure>>) {
  const folder = join(out, 'spines');
  mkdirSync(folder, { recursive: true });
  const sheet = new Sheet();
  for (const [figure, drawn] of Object.entries(figures)) {
    try {
      writeFileSync(join(folder, `${figure}.json`), JSON.stringify(compile(drawn, sheet)));
    } catch (error) {
      throw new Error(`${figure}: ${error instanceof Error ? error.message : error}`);
    }
  }
  const atlas = await sheet.write(join(folder, name), name);
  for (const figure of Object.keys(figures)) writeFileSync(join(folder, `${figure}.atlas`), atlas);
}
