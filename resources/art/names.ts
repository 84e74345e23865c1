import { atlasPaths, framesOf } from './atlases';
import type { Drawing } from './drawing';
import { fonts } from './fonts';

type Drawings = Readonly<Record<string, Drawing>>;

/** Null for art that cannot be drawn. Its own step reports that, and layouts are still built. */
const orNothing = (drawings: Promise<Drawings>) => drawings.catch(() => null);

/** Finds the frames ("texture/ui#panel"), single pictures and fonts that are drawn here. */
export async function findDrawn() {
  const pictures = await orNothing(import('./pictures').then((module) => module.pictures));
  const atlases = new Map<string, Drawings | null>();
  for (const path of atlasPaths) atlases.set(path, await orNothing(framesOf(path)));

  const place = (path: string): [Drawings | null | undefined, string] => {
    const [atlas, name] = path.split('#') as [string, string?];
    return name === undefined ? [pictures, path] : [atlases.get(atlas), name];
  };
  return {
    frame(path: string) {
      const [drawings, name] = place(path);
      return drawings === null || name in (drawings ?? {});
    },
    font: (path: string) => path in fonts,
    /** How large a picture is shown, where that is not the size of its file. */
    size(path: string) {
      const [drawings, name] = place(path);
      return drawings?.[name]?.shown;
    },
  };
}
