import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import { pathToFileURL } from 'node:url';
import { ROOT } from './root';

/** The files of this name that rooms bring, as "src/arena/server.ts" and "src/arena/shop.server.ts". */
export const filesOfRooms = (name: string) =>
  readdirSync(join(ROOT, 'src'), { withFileTypes: true })
    .filter((room) => room.isDirectory())
    .flatMap((room) => readdirSync(join(ROOT, 'src', room.name)).map((file) => `src/${room.name}/${file}`))
    .filter((file) => file.endsWith(`/${name}`) || file.endsWith(`.${name}`))
    .sort();

/** The default export of each of these files that has one, by its path. */
export async function broughtByRooms<Brought>(name: string) {
  const load = async (file: string) => {
    const module: { default?: Brought } = await import(/* @vite-ignore */ pathToFileURL(join(ROOT, file)).href);
    return module.default ? [[file, module.default] as const] : [];
  };
  return new Map((await Promise.all(filesOfRooms(name).map(load))).flat());
}
