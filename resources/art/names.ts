import { atlasPaths } from './atlases';
import { fonts } from './fonts';
import { pictures } from './pictures';
import type { Frames } from './sheet';

/** The paths of everything drawn here, by the kind that a layout names it with. */
export async function assetNames(): Promise<Record<string, ReadonlySet<string>>> {
  const frames = await Promise.all(
    atlasPaths.map(async (path) => {
      const { default: atlas } = (await import(`./${path}.ts`)) as { default: Frames };
      return Object.keys(atlas).map((name) => `${path}#${name}`);
    }),
  );
  return { frame: new Set([...Object.keys(pictures), ...frames.flat()]), font: new Set(Object.keys(fonts)) };
}
