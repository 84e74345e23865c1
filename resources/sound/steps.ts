/*
 * Turns effects and songs into mp3 files in the folder `sound` of the build's output. Samples are
 * played first, then brought to the loudness of their kind by `master`, and encoded last. All
 * effects share one step, while each song has its own.
 */
import { mkdir, writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import type { Step } from '../../tools/step';
import { effects } from './effects';
import { master } from './master';
import { perform } from './music';
import { songs } from './songs';
import { Take } from './Take';

/** A folder for sounds below `out`, as a function that writes one into it. */
async function folder(out: string) {
  // Imported only when a step builds, so that merely listing the steps does not load the encoder
  // from here.
  const { encode } = await import('./encode');
  await mkdir(join(out, 'sound'), { recursive: true });
  return async (name: string, samples: Float32Array) =>
    writeFile(join(out, `sound/${name}.mp3`), await encode(samples));
}

export const steps: Step[] = [
  {
    name: 'effects',
    inputs: ['resources/sound'],
    async build(out) {
      const write = await folder(out);
      for (const [name, { kind, seconds, play }] of Object.entries(effects)) {
        const take = new Take(seconds);
        play(take);
        await write(name, master(take.samples, kind));
      }
    },
  },
  ...Object.entries(songs).map(([name, song]) => ({
    name: `music-${name}`,
    inputs: ['resources/sound'],
    async build(out: string) {
      const write = await folder(out);
      await write(name, master(perform(song), 'music'));
    },
  })),
];
