import { existsSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { createCanvas, loadImage } from '@napi-rs/canvas';

const COLUMNS = 6;
const ROWS = 3;
const CELL = { width: 300, height: 533, gap: 12, line: 34 };

/** Puts the pictures of a folder side by side, each with its name, and returns the sheets that hold them all. */
export async function makeSheets(folder: string, names: readonly string[]) {
  const sheets: string[] = [];
  for (let first = 0; first < names.length; first += COLUMNS * ROWS) {
    const canvas = createCanvas(COLUMNS * (CELL.width + CELL.gap), ROWS * (CELL.height + CELL.line));
    const context = canvas.getContext('2d');
    context.fillStyle = '#fff';
    context.fillRect(0, 0, canvas.width, canvas.height);
    context.font = '20px sans-serif';
    for (const [index, name] of names.slice(first, first + COLUMNS * ROWS).entries()) {
      const x = (index % COLUMNS) * (CELL.width + CELL.gap);
      const y = Math.floor(index / COLUMNS) * (CELL.height + CELL.line);
      context.fillStyle = '#4a3426';
      context.fillText(name, x + 4, y + 24, CELL.width);
      const file = join(folder, `${name}.png`);
      if (!existsSync(file)) continue;
      const picture = await loadImage(file);
      const scale = Math.min(CELL.width / picture.width, CELL.height / picture.height);
      context.drawImage(picture, x, y + CELL.line, picture.width * scale, picture.height * scale);
    }
    sheets.push(join(folder, `sheet-${sheets.length + 1}.png`));
    writeFileSync(sheets.at(-1) as string, await canvas.encode('png'));
  }
  return sheets;
}
