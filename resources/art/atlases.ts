import { readdirSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import type { Frames } from './sheet';

const folderOf = (name: string) => fileURLToPath(new URL(name, import.meta.url));

/** The modules below `texture` and `animationClip` are the atlases of the same paths. */
export const atlasPaths = ['texture', 'animationClip'].flatMap((folder) =>
  readdirSync(folderOf(folder), { recursive: true, encoding: 'utf8' })
    .filter((file) => file.endsWith('.ts'))
    .map((file) => `${folder}/${file.slice(0, -3)}`),
);

/** An atlas's drawings by frame name, in the order in which it keeps them. */
export async function framesOf(path: string): Promise<Frames> {
  const module: { default: Frames } = await import(/* @vite-ignore */ new URL(`${path}.ts`, import.meta.url).href);
  return module.default;
}
