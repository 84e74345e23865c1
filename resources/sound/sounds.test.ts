import { expect, test } from 'vitest';
import { SoundTable } from '../../src/core/tables/SoundTable';
import { effects } from './effects';
import { loudestMoment, master } from './master';
import { songs } from './songs';
import { Take } from './Take';

test('every sound that the game can ask for is made', () => {
  const made = [...Object.keys(effects), ...Object.keys(songs)];
  const asked = Object.values(SoundTable).flat();
  expect(asked.filter((file) => !made.includes(file))).toEqual([]);
  expect(made.filter((file) => !asked.includes(file))).toEqual([]);
});

test('no effect is silent, sticks out or breaks off', () => {
  const wrong = Object.entries(effects).filter(([, { seconds, play, loudness }]) => {
    const take = new Take(seconds);
    play(take);
    const samples = master(take.samples, loudness);
    const heard = loudestMoment(samples);
    return !(heard > 0.05 && heard < 0.18) || Math.abs(samples.at(-1)!) > 0.001;
  });
  expect(wrong.map(([name]) => name)).toEqual([]);
});

test('every bar of the music is full', () => {
  const wrong = Object.entries(songs).flatMap(([song, { parts, bar }]) =>
    Object.entries(parts).flatMap(([part, { chords, melody }]) => {
      const bars = melody.split('|').map((notes) => notes.trim().split(' '));
      const lengths = bars.map((notes) => notes.reduce((sum, note) => sum + Number(note.split(':')[1]), 0));
      return lengths.length === chords.split(' ').length && lengths.every((length) => length === bar)
        ? []
        : `${song}, part ${part}: ${lengths}`;
    }),
  );
  expect(wrong).toEqual([]);
});
