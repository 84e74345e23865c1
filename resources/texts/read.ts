import { readdirSync } from 'node:fs';
import { fileURLToPath, pathToFileURL } from 'node:url';

const FOLDER = fileURLToPath(new URL('.', import.meta.url));

/** The texts of each area by the name of its file: every module here with a table as its default export. */
export async function readTexts() {
  const areas = new Map<string, Readonly<Record<string, string>>>();
  for (const file of readdirSync(FOLDER).sort()) {
    if (!file.endsWith('.ts') || file.endsWith('.test.ts')) continue;
    const module: { default?: Record<string, string> } = await import(
      /* @vite-ignore */ pathToFileURL(FOLDER + file).href
    );
    if (module.default) areas.set(file.replace('.ts', ''), module.default);
  }
  return areas;
}
