import { beforeEach, expect, test, vi } from 'vitest';
import { host } from '../../host/host';
import { play } from '../../host/test/play';
import type { TestHost } from '../../host/test/TestHost';
import { SoundTable } from '../tables/SoundTable';
import { AudioSystem } from './AudioSystem';

const machine = host as TestHost;
const audio = AudioSystem.share();
const files = () => machine.heard.map((path) => path.replace(/^sound\/|\.mp3$/g, ''));

for (const file of Object.values(SoundTable).flat()) machine.files.set(`sound/${file}.mp3`, '');
beforeEach(() => {
  machine.heard.length = 0;
});

test('a name plays its file, one of the first two of a list, or nothing', async () => {
  audio.play('click');
  audio.play('nobody knows');
  await play();
  expect(files()).toEqual(['100']);

  for (let i = 0; i < 40; i++) audio.play('block');
  await play();
  expect([...new Set(files())].sort()).toEqual(['100', '212', '213']);
});

test('the music is what was asked for last', async () => {
  audio.playMusic('login');
  audio.playMusic('stageFight');
  await play();
  expect([...machine.playing].filter(({ loop }) => loop)).toEqual([
    expect.objectContaining({ path: 'sound/2.mp3', volume: 1 }),
  ]);
});

test('a new volume holds at once and is saved once', async () => {
  audio.playMusic('login');
  await play();
  const save = vi.spyOn(machine.storage, 'set');
  audio.setVolumeByMusic(0);
  audio.setVolumeByMusic(0);
  expect([...machine.playing].find(({ loop }) => loop)?.volume).toBe(0);
  expect(save).toHaveBeenCalledExactlyOnceWith('setting.ptd', '{"music_volume":0}');
  audio.setVolumeByMusic(1);
});
