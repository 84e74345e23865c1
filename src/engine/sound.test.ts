import { beforeEach, expect, test } from 'vitest';
import { useHost } from '../host/host';
import { play } from '../host/test/play';
import { TestHost } from '../host/test/TestHost';
import { assetsInMemory, loadAsset, releaseAsset } from './assets';
import { playEffect, playMusic, type SoundClip, setVolumes } from './sound';

let host: TestHost;
beforeEach(() => {
  host = new TestHost();
  useHost(host);
  setVolumes({ music: 1, effects: 1 });
});

async function load(path: string): Promise<SoundClip> {
  host.files.set(`${path}.mp3`, 'sound');
  let clip: SoundClip | null = null;
  loadAsset('sound', path, (_error, loaded) => {
    clip = loaded;
  });
  await play();
  return clip as unknown as SoundClip;
}
const playing = () => [...host.playing].map(({ path, loop, volume }) => ({ path, loop, volume }));

test('the next music replaces the last, effects overlap, and volumes change what already plays', async () => {
  const [home, fight, hit] = [await load('sound/1'), await load('sound/2'), await load('sound/219')];
  playMusic(home);
  playMusic(fight);
  playEffect(hit);
  playEffect(hit, false, 0.5);
  setVolumes({ music: 0.2, effects: 0.4 });
  expect(playing()).toEqual([
    { path: 'sound/2.mp3', loop: true, volume: 0.2 },
    { path: 'sound/219.mp3', loop: false, volume: 0.4 },
    { path: 'sound/219.mp3', loop: false, volume: 0.2 },
  ]);
});

test('a released clip stays in memory until it has ended', async () => {
  playEffect(await load('sound/100'));
  releaseAsset('sound', 'sound/100');
  expect(assetsInMemory()).toContain('sound:sound/100');
  for (const sound of host.playing) sound.stop();
  await play();
  expect(assetsInMemory()).not.toContain('sound:sound/100');
});
