/*
 * Lists the build steps for the art: one for each path in `atlasPaths`, then skins, pictures and
 * fonts. Every step goes through `stepOf`, which ties its build to the files it is made from, the
 * shared writer included. The builds load the writer, and what they draw beyond the atlases, only
 * when they run.
 */
import { withImports } from '../../tools/imports';
import type { Step } from '../../tools/step';
import { atlasPaths, framesOf } from './atlases';

const HERE = 'resources/art';

/**
 * Slashes would make folders of a step's name, so `texture/icon` becomes `texture-icon`.
 */
const stepOf = (path: string, module: string, build: Step['build']): Step => ({
  name: path.replaceAll('/', '-'),
  inputs: withImports(module, `${HERE}/write.ts`),
  build,
});

export const steps: Step[] = [
  ...atlasPaths.map((path) =>
    stepOf(path, `${HERE}/${path}.ts`, async (out) => {
      // Imported inside the build, so that merely reading the list of steps does not load the
      // writer.
      const { writeAtlases } = await import('./write');
      await writeAtlases(out, path, { [path]: await framesOf(path) });
    }),
  ),
  stepOf('skins', 'resources/figures/wear/index.ts', async (out) => {
    const { writeAtlases } = await import('./write');
    const { skinPictures } = await import('../figures/wear');
    await writeAtlases(out, 'texture/skin', { 'texture/skin1': skinPictures(1), 'texture/skin2': skinPictures(2) });
  }),
  stepOf('pictures', `${HERE}/pictures.ts`, async (out) => {
    const { writePictures } = await import('./write');
    await writePictures(out, (await import('./pictures')).pictures);
  }),
  stepOf('fonts', `${HERE}/fonts.ts`, async (out) => {
    const { writeFont } = await import('./write');
    // Fonts are written one after another, since each write is awaited before the next begins.
    for (const [path, font] of Object.entries((await import('./fonts')).fonts)) await writeFont(out, path, font);
  }),
];
