import { atlasPaths } from './atlases';
import { fonts } from './fonts';
import { pictures } from './pictures';
import type { Frames } from './sheet';

/** Tells whether a frame ("texture/ui#panel"), a single picture or a font is drawn here. */
export async function findDrawn() {
  const atlases = new Map<string, Frames | null>();
  for (const path of atlasPaths) {
    // An atlas that is broken says so in its own step, and keeps no layout from building.
    const frames = await import(`./${path}.ts`).then((module) => module.default as Frames).catch(() => null);
    atlases.set(path, frames);
  }
  return {
    frame(path: string) {
      const [atlas, name] = path.split('#') as [string, string?];
      if (name === undefined) return path in pictures;
      const frames = atlases.get(atlas);
      return frames === null || name in (frames ?? {});
    },
    font: (path: string) => path in fonts,
  };
}
