import { existsSync, readdirSync } from 'node:fs';
import { join } from 'node:path';
import { pathToFileURL } from 'node:url';
import { ROOT } from './root';

/** The files of this name that rooms bring, as "src/mail/texts.ts". */
export const filesOfRooms = (name: string) =>
  readdirSync(join(ROOT, 'src'))
    .map((room) => `src/${room}/${name}`)
    .filter((file) => existsSync(join(ROOT, file)))
    .sort();

/** The default export of each of these files, by its path. */
export async function broughtByRooms<Brought>(name: string) {
  const load = async (file: string) => {
    const module: { default: Brought } = await import(/* @vite-ignore */ pathToFileURL(join(ROOT, file)).href);
    return [file, module.default] as const;
  };
  return new Map(await Promise.all(filesOfRooms(name).map(load)));
}
