import { expect, test } from 'vitest';
import type { MiniGame, Picture } from './MiniGame';
import { remotePicture } from './pictures';

/** Pictures by their address; all others are broken. */
const sizes: Readonly<Record<string, number>> = {
  'https://heads.test/ann': 96,
  'https://heads.test/huge': 5000,
  'http://heads.test/ann': 96,
  'data:image/png;base64,AAAA': 96,
  'tmp://bob': 96,
};

const game: Partial<MiniGame> = {
  downloadFile: ({ url, success, fail }) =>
    url === 'https://heads.test/bob' ? success?.({ statusCode: 200, tempFilePath: 'tmp://bob' }) : fail?.(),
  createImage() {
    const picture = { width: 0, height: 0, onload: () => {}, onerror: () => {} };
    Object.defineProperty(picture, 'src', {
      set(address: string) {
        const side = sizes[address];
        Object.assign(picture, { width: side, height: side });
        queueMicrotask(() => (side ? picture.onload() : picture.onerror()));
      },
    });
    return picture as unknown as Picture;
  },
};

test.each([
  ['https://heads.test/ann', true],
  ['https://heads.test/bob', true], // as a file only
  ['data:image/png;base64,AAAA', true],
  ['https://heads.test/broken', false],
  ['https://heads.test/huge', false],
  ['http://heads.test/ann', false],
])('the picture at %s can be shown: %s', async (address, isShown) => {
  const shown = remotePicture(game as MiniGame, address).then(
    () => true,
    () => false,
  );
  expect(await shown).toBe(isShown);
});
