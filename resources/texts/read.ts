import { readdirSync } from 'node:fs';
import { fileURLToPath, pathToFileURL } from 'node:url';
import { broughtByRooms } from '../../tools/rooms';

const FOLDER = fileURLToPath(new URL('.', import.meta.url));

type Texts = Readonly<Record<string, string>>;

/** The texts of each area by its file: those that rooms bring, and every module here with a table as its default export. */
export async function readTexts() {
  const areas = await broughtByRooms<Texts>('texts.ts');
  for (const file of readdirSync(FOLDER).sort()) {
    if (!file.endsWith('.ts') || file.endsWith('.test.ts')) continue;
    const module: { default?: Texts } = await import(/* @vite-ignore */ pathToFileURL(FOLDER + file).href);
    if (module.default) areas.set(file.replace('.ts', ''), module.default);
  }
  return areas;
}

/** The same in one table. */
export const allTexts = async (): Promise<Texts> => Object.assign({}, ...(await readTexts()).values());
