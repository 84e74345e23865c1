import { createHash } from 'node:crypto';
import { existsSync } from 'node:fs';
import { mkdir, readFile, rename, writeFile } from 'node:fs/promises';
import { dirname, join } from 'node:path';
import { pathToFileURL } from 'node:url';
import { withImports } from '../../tools/imports';
import { ROOT } from '../../tools/root';
import type { Step } from '../../tools/step';
import { readTexts } from '../texts/read';
import { textInputs } from '../texts/steps';

const SOURCE = 'node_modules/@fontsource/noto-sans-sc';
const WEIGHTS = ['400', '700'];
/** Letters that stand together in one file: few requests, and little that is not needed. */
const SLICE = 200;

const face = (file: string, weight: string, range: string) =>
  `@font-face{font-family:"Noto Sans SC";font-weight:${weight};font-display:swap;src:url(${file});unicode-range:${range}}\n`;

const rangeOf = (letters: readonly string[]) =>
  letters.map((letter) => `U+${letter.codePointAt(0)?.toString(16)}`).join();

const LATIN = String.fromCharCode(...Array.from({ length: 95 }, (_, index) => 32 + index));

/** What the first screens say comes first, so that nobody waits there for the letters of later ones. */
const FIRST = [
  ['src/account/LoginView.layout.ts', 'src/account/NoticeView.layout.ts'],
  ['src/account/SelectRoleView.layout.ts', 'src/core/loading/LoadingView.layout.ts'],
  ['src/home/HomeView.layout.ts', 'src/tasks/MainTaskView.layout.ts', 'resources/texts/home.ts'],
];

/** The zone with its state, and the welcome of the local game server. */
const SERVER = '流畅晨风谷(1区)欢迎来到城堡的大门已经打开，愿你冒险一路顺风！';

/** The letters of the game's own texts in slices: those of the first screens, then the most frequent ones. */
async function ownSlices() {
  const texts: Readonly<Record<string, string>> = Object.assign({}, ...(await readTexts()).values());
  const counts = new Map<string, number>();
  for (const letter of Object.values(texts).join('')) counts.set(letter, (counts.get(letter) ?? 0) + 1);
  counts.delete('\n');

  const slices: string[][] = [];
  const taken = new Set<string>();
  const take = (letters: Iterable<string>) => {
    const slice = [...new Set(letters)].filter((letter) => !taken.has(letter) && letter !== '\n');
    for (const letter of slice) taken.add(letter);
    slices.push(slice);
  };
  for (const screens of FIRST) {
    const layouts = await Promise.all(screens.map((layout) => import(pathToFileURL(join(ROOT, layout)).href)));
    const said = JSON.stringify(layouts.map((layout) => layout.default));
    take(LATIN + SERVER + said.replace(/TID_\w+/g, (key) => texts[key] ?? ''));
  }
  // Letters that are about as frequent keep their order, so that one more word changes few slices.
  const rank = (letter: string) => Math.round(Math.log2(counts.get(letter) ?? 1));
  const others = [...counts.keys()].filter((letter) => !taken.has(letter)).sort();
  others.sort((a, b) => rank(b) - rank(a));
  while (others.length) take(others.splice(0, SLICE));
  return slices;
}

/** A slice of the type, from the last time when its letters are the same: cutting takes seconds. */
async function cut(weight: string, letters: string) {
  const source = `files/noto-sans-sc-chinese-simplified-${weight}-normal.woff2`;
  const font = await readFile(join(ROOT, SOURCE, source));
  const key = createHash('sha256').update(font).update(letters).digest('hex').slice(0, 16);
  const kept = join(ROOT, 'build/type', `${key}.woff2`);
  if (existsSync(kept)) return readFile(kept);
  const { default: subset } = await import('subset-font');
  const slice = await subset(font, letters, { targetFormat: 'woff2' });
  await mkdir(dirname(kept), { recursive: true });
  await writeFile(`${kept}.${process.pid}`, slice);
  await rename(`${kept}.${process.pid}`, kept);
  return slice;
}

export const steps: Step[] = [
  {
    name: 'type-own',
    inputs: [`${SOURCE}/package.json`, ...withImports(...FIRST.flat(), ...textInputs)],
    async build(out) {
      await mkdir(join(out, 'type'), { recursive: true });
      const slices = await ownSlices();
      let css = '';
      for (const weight of WEIGHTS) {
        for (const [index, slice] of slices.entries()) {
          const file = `own-${weight}-${index + 1}.woff2`;
          await writeFile(join(out, 'type', file), await cut(weight, slice.join('')));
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
