/*
 * Checks loading from the outside: how often a loader calls back, which picture a sprite ends up
 * with, and which sounds play. Loading is asynchronous, so each test lets time pass with `play`
 * before it looks at the outcome.
 */
import { expect, test, vi } from 'vitest';
import { play } from '../../host/test/play';
import { newStage, picture, seen } from './test/stage';

const RED = picture('r').toBuffer('image/png');
const INSIDE = `data:image/png;base64,${RED.toString('base64')}`;
const ADDRESS = 'https://pictures.test/red.png';

// The second row has two missing files but expects one error, for the first. An empty list calls
// back neither way.
test.each([
  ['pictures and sounds', [ADDRESS, INSIDE, 'sound.mp3'], 1, []],
  [
    'a picture that is missing, and another',
    ['https://a.test/1.png', 'https://a.test/2.png'],
    0,
    ['https://a.test/1.png'],
  ],
  ['what is neither', [ADDRESS, 'https://a.test/page'], 0, ['https://a.test/page']],
  ['nothing', [], 0, []],
])('a loader ends once: %s', async (_name, list, successes, failures) => {
  const { stage, phone } = newStage(1, 1);
  phone.files.set(ADDRESS, RED).set('sound.mp3', '');
  const [success, error] = [vi.fn(), vi.fn()];
  const loader = new stage.Loader({ list, success, error });
  // Success is reported 20 milliseconds after the last file is there, so counting at once would
  // find no call.
  await play(0.1);
  expect(success).toHaveBeenCalledTimes(successes);
  expect(error.mock.calls).toEqual(failures.map((address) => [{ message: `loadFile[fail]:${address}` }]));
  if (successes) expect(loader.getRes(INSIDE)).toMatchObject({ width: 10, height: 10 });
});

test('a picture shows as soon as it is there, and only the last one that was asked for', async () => {
  // Without automatic drawing, the red picture can only appear because the sprite draws the stage
  // itself once it has loaded.
  const { stage, phone } = newStage(1, 1, { autoRefresh: false });
  phone.files.set(ADDRESS, RED).set('green.png', picture('g').toBuffer('image/png'));
  const sprite = new stage.Sprite({ width: 10, height: 10, url: ADDRESS });
  stage.addChild(sprite);
  await play(0.1);
  expect(seen(stage)).toEqual(['r']);
  sprite.load('green.png');
  // Asked for last, so the green picture is dropped when it arrives, although this one fails.
  sprite.load('missing.png');
  await play(0.1);
  // A failed load draws nothing, so the emptied sprite needs this call to disappear from the
  // canvas.
  stage.draw();
  expect(seen(stage)).toEqual(['.']);
});

test('sounds play by their address', async () => {
  const { stage, phone } = newStage(1, 1);
  phone.files.set('sound/hit.mp3', '');
  stage.audioManager.play('sound/hit.mp3', true);
  stage.audioManager.play('sound/missing.mp3');
  await play(0.1);
  expect([...phone.playing]).toEqual([expect.objectContaining({ path: 'sound/hit.mp3', loop: true })]);
});
