import { mkdir, readFile, writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import { ROOT } from '../../tools/root';
import type { Step } from '../../tools/step';
import { readTexts } from '../texts/read';

const SOURCE = 'node_modules/@fontsource/noto-sans-sc';
const WEIGHTS = ['400', '700'];
/** Letters that stand together in one file: few requests, and little that is not needed. */
const SLICE = 400;

const face = (file: string, weight: string, range: string) =>
  `@font-face{font-family:"Noto Sans SC";font-weight:${weight};font-display:swap;src:url(${file});unicode-range:${range}}\n`;

const rangeOf = (letters: readonly string[]) =>
  letters.map((letter) => `U+${letter.codePointAt(0)?.toString(16)}`).join();

const LATIN = Array.from({ length: 95 }, (_, index) => String.fromCharCode(32 + index));

/** The letters of the game's own texts, the most frequent first. */
async function ownLetters() {
  const counts = new Map(LATIN.map((letter) => [letter, Number.MAX_SAFE_INTEGER]));
  for (const area of (await readTexts()).values()) {
    for (const letter of Object.values(area).join('')) counts.set(letter, (counts.get(letter) ?? 0) + 1);
  }
  counts.delete('\n');
  return [...counts].sort(([, a], [, b]) => b - a).map(([letter]) => letter);
}

export const steps: Step[] = [
  {
    name: 'type-own',
    inputs: ['resources/texts', `${SOURCE}/package.json`],
    async build(out) {
      const { default: subset } = await import('subset-font');
      await mkdir(join(out, 'type'), { recursive: true });
      const letters = await ownLetters();
      let css = '';
      for (const weight of WEIGHTS) {
        const font = await readFile(join(ROOT, SOURCE, `files/noto-sans-sc-chinese-simplified-${weight}-normal.woff2`));
        for (let first = 0; first < letters.length; first += SLICE) {
          const slice = letters.slice(first, first + SLICE);
          const file = `own-${weight}-${first / SLICE + 1}.woff2`;
          await writeFile(join(out, 'type', file), await subset(font, slice.join(''), { targetFormat: 'woff2' }));
          css += face(file, weight, rangeOf(slice));
        }
      }
      await writeFile(join(out, 'type/own.css'), css);
    },
  },
  {
    // What players write can hold any letter.
    name: 'type-all',
    inputs: [`${SOURCE}/package.json`],
    async build(out) {
      await mkdir(join(out, 'type'), { recursive: true });
      const faces: { order: number; css: string }[] = [];
      for (const weight of WEIGHTS) {
        const css = await readFile(join(ROOT, SOURCE, `${weight}.css`), 'utf8');
        const found = css.matchAll(/url\(\.\/files\/([\w-]+\.woff2)\)[^}]*unicode-range: ([^;]+);/g);
        for (const [order, [, file = '', range = '']] of [...found].entries()) {
          await writeFile(join(out, 'type', file), await readFile(join(ROOT, SOURCE, 'files', file)));
          faces.push({ order, css: face(file, weight, range) });
        }
      }
      // Both weights of a slice have the same long range: side by side they compress to one.
      faces.sort((a, b) => a.order - b.order);
      await writeFile(join(out, 'type/all.css'), faces.map(({ css }) => css).join(''));
    },
  },
];
