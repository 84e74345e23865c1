import { createHash } from 'node:crypto';
import { existsSync } from 'node:fs';
import { copyFile, mkdir, readFile, rename, writeFile } from 'node:fs/promises';
import { dirname, join } from 'node:path';
import { pathToFileURL } from 'node:url';
import { withImports } from '../../tools/imports';
import { filesOfRooms } from '../../tools/rooms';
import { ROOT } from '../../tools/root';
import type { Step } from '../../tools/step';
import { allTexts } from '../texts/read';
import { textInputs } from '../texts/steps';

const SOURCE = 'node_modules/@fontsource/noto-sans-sc';
const WEIGHTS = ['400', '700'];
/** The number of letters in one file. More would mean unneeded letters, fewer more requests. */
const SLICE = 200;

const LATIN = String.fromCharCode(...Array.from({ length: 95 }, (_, index) => 32 + index));

/** Each says how its room's buttons on the home screen are called. */
const ROOMS = filesOfRooms('index.ts');
/** The texts of the first screens. Their letters come first, so that these need not wait for others. */
const FIRST = [
  ['src/account/LoginView.layout.ts', 'src/account/NoticeView.layout.ts'],
  ['src/account/SelectRoleView.layout.ts', 'src/core/loading/LoadingView.layout.ts'],
  ['src/home/HomeView.layout.ts', 'src/tasks/MainTaskView.layout.ts', 'src/home/texts.ts', ...ROOMS],
];

/** The zone with its state, and the welcome of the local game server. */
const SERVER = '流畅晨风谷(1区)欢迎来到城堡的大门已经打开，愿你冒险一路顺风！';

/** The keys of a button's words, or of the lock that gives them. */
const keysIn = (code: string) => code.replace(/lock: \{ id: /g, "words: 'TID_LOCK_").match(/(?<=words: ')\w+/g);

const saidBy = async (file: string) =>
  ROOMS.includes(file)
    ? String(keysIn(await readFile(join(ROOT, file), 'utf8')))
    : JSON.stringify((await import(pathToFileURL(join(ROOT, file)).href)).default);

/** The letters of the game's own texts in slices: those of the first screens, then the most frequent ones. */
async function ownSlices() {
  const texts = await allTexts();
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
    const said = (await Promise.all(screens.map(saidBy))).join();
    take(LATIN + SERVER + said.replace(/TID_\w+/g, (key) => texts[key] ?? ''));
  }
  // Letters of about the same frequency keep their order, so that a new word changes only few slices.
  const rank = (letter: string) => Math.round(Math.log2(counts.get(letter) ?? 1));
  const others = [...counts.keys()].filter((letter) => !taken.has(letter)).sort();
  others.sort((a, b) => rank(b) - rank(a));
  while (others.length) take(others.splice(0, SLICE));
  return slices;
}

/** Cuts a slice of the type, which takes seconds, or takes the one of the last build when its letters are the same. */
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

/** Letters as style sheets give them: "U+20-7e, U+3002". */
const lettersIn = (ranges: string) =>
  [...ranges.matchAll(/U\+(\w+)(?:-(\w+))?/g)].flatMap(([, first = '', last = first]) => {
    const from = Number.parseInt(first, 16);
    return Array.from({ length: Number.parseInt(last, 16) - from + 1 }, (_, index) =>
      String.fromCodePoint(from + index),
    );
  });

/**
 * Each list of slices is a file with the letters of each slice; a slice has one file for each weight. The first list has
 * the letters of the game's own texts, the second all others that players may write.
 */
export const steps: Step[] = [
  {
    name: 'type-own',
    inputs: [
      `${SOURCE}/package.json`,
      ...ROOMS,
      ...withImports(...FIRST.flat().filter((file) => !ROOMS.includes(file)), ...textInputs),
    ],
    async build(out) {
      await mkdir(join(out, 'type'), { recursive: true });
      const slices = (await ownSlices()).map((letters) => letters.join(''));
      for (const weight of WEIGHTS) {
        for (const [index, letters] of slices.entries()) {
          await writeFile(join(out, `type/own-${weight}-${index + 1}.woff2`), await cut(weight, letters));
        }
      }
      await writeFile(join(out, 'type/own.json'), JSON.stringify(slices));
    },
  },
  {
    name: 'type-all',
    inputs: [`${SOURCE}/package.json`],
    async build(out) {
      await mkdir(join(out, 'type'), { recursive: true });
      const slices: string[] = [];
      for (const weight of WEIGHTS) {
        const css = await readFile(join(ROOT, SOURCE, `${weight}.css`), 'utf8');
        const found = css.matchAll(/url\(\.\/(files\/[\w-]+\.woff2)\)[^}]*unicode-range: ([^;]+);/g);
        for (const [index, [, file = '', ranges = '']] of [...found].entries()) {
          await copyFile(join(ROOT, SOURCE, file), join(out, `type/all-${weight}-${index + 1}.woff2`));
          // Both weights have the same slices.
          slices[index] = lettersIn(ranges).join('');
        }
      }
      await writeFile(join(out, 'type/all.json'), JSON.stringify(slices));
    },
  },
  {
    // For the texts of the page before the game begins, or when it cannot begin.
    name: 'type-page',
    inputs: [`${SOURCE}/package.json`, 'index.html'],
    async build(out) {
      await mkdir(join(out, 'type'), { recursive: true });
      const page = await readFile(join(ROOT, 'index.html'), 'utf8');
      const letters = [...new Set(page.match(/[^\0-\x7f]/g))].sort();
      await writeFile(join(out, 'type/page.woff2'), await cut('700', letters.join('')));
    },
  },
];
