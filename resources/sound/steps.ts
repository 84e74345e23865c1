import { mkdir, writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import type { Step } from '../../tools/step';
import { effects } from './effects';
import { encode } from './encode';
import { master } from './master';
import { perform } from './music';
import { songs } from './songs';
import { Take } from './Take';

/** Music lies well below what happens. */
const BACKGROUND = 0.62;

async function write(out: string, name: string, mp3: Uint8Array) {
  await mkdir(join(out, 'sound'), { recursive: true });
  await writeFile(join(out, `sound/${name}.mp3`), mp3);
}

export const steps: Step[] = [
  {
    name: 'effects',
    inputs: ['resources/sound'],
    async build(out) {
      for (const [name, { seconds, play, loudness }] of Object.entries(effects)) {
        const take = new Take(seconds);
        play(take);
        await write(out, name, await encode(master(take.samples, loudness), 48));
      }
    },
  },
  ...Object.entries(songs).map(([name, song]) => ({
    name: `music-${name}`,
    inputs: ['resources/sound'],
    build: async (out: string) => write(out, name, await encode(master(perform(song), BACKGROUND), 48)),
  })),
];
