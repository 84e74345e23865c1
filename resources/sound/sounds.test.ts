/*
 * Checks the generated sounds by playing and measuring them, not by comparing files. Effects go
 * through `Take` and `master` just as in the build, while songs are only checked as written notes.
 * The test of blow times reads the built animations from `build/res`, so these must have been
 * built first.
 */
import { readFileSync } from 'node:fs';
import { expect, test } from 'vitest';
import { SoundTable } from '../../src/core/tables/SoundTable';
import { effects } from './effects';
import { LANDS } from './fights';
import { LOUDNESS, loudness, MOST } from './loudness';
import { master } from './master';
import { songs } from './songs';
import { RATE, Take } from './Take';

test('every sound that the game can ask for is made', () => {
  const made = [...Object.keys(effects), ...Object.keys(songs)];
  const asked: string[] = Object.values(SoundTable).flat();
  // Compared both ways: first the sounds that are asked for but not made, then those made but
  // never asked for. The lists are compared with an empty one so that a failure names the files.
  expect(asked.filter((file) => !made.includes(file))).toEqual([]);
  expect(made.filter((file) => !asked.includes(file))).toEqual([]);
});

test('the loudness of a full tone is right, and low tones do not count on a phone', () => {
  const tone = (frequency: number) =>
    Float32Array.from({ length: RATE }, (_, i) => Math.sin((2 * Math.PI * frequency * i) / RATE));
  // A full sine has a mean square of 0.5, and 10 * log10(0.5) = -3.01. Near 1 kHz the filter for
  // the ear adds about what the constant 0.691 takes away.
  expect(loudness(tone(997), 'earphones')).toBeCloseTo(-3.01, 1);
  expect(loudness(tone(997), 'phone')).toBeCloseTo(-3.01, 1);
  expect(loudness(tone(75), 'phone')).toBeLessThan(loudness(tone(75), 'earphones') - 40);
});

test('every effect is as loud as its kind, begins at once and does not break off', () => {
  const wrong = Object.entries(effects).filter(([, { kind, seconds, play }]) => {
    const take = new Take(seconds);
    play(take);
    const samples = master(take.samples, kind);
    const begins = samples.findIndex((sample) => Math.abs(sample) > 0.001) / RATE;
    // Stated as what must hold and then negated, so that a measurement that is not a number counts
    // as wrong too.
    return !(
      Math.abs(loudness(samples, 'phone') - LOUDNESS[kind]) < 0.2 &&
      loudness(samples, 'earphones') < MOST + 0.2 &&
      begins < 0.005 &&
      Math.abs(samples.at(-1)!) < 0.001
    );
  });
  expect(wrong.map(([name]) => name)).toEqual([]);
});

test('blows are heard when they are seen', () => {
  /** The speed at which fights play the figures' clips. */
  const PACE = 0.85;
  const { animations } = JSON.parse(readFileSync('build/res/spines/men.json', 'utf8')) as {
    animations: Record<string, { events?: { name: string; time: number }[] }>;
  };
  for (const [name, heard] of Object.entries(LANDS)) {
    const { events = [] } = animations[name]!;
    // Only a clip with a `critical1` event counts from that moment, the leap; others count from
    // their start.
    const start = events.find((event) => event.name === 'critical1')?.time ?? 0;
    // Fights play clips slower than they were drawn, so a hit at 0.34 seconds in the clip is seen
    // at 0.34 / 0.85 = 0.4.
    const seen = events.filter((event) => event.name === 'hit').map(({ time }) => (time - start) / PACE);
    expect(seen.length, name).toBe(heard.length);
    for (const [blow, at] of heard.entries()) expect(Math.abs(seen[blow]! - at), name).toBeLessThan(0.02);
  }
});

test('every bar of the music is full', () => {
  const wrong = Object.entries(songs).flatMap(([song, { parts, bar }]) =>
    Object.entries(parts).flatMap(([part, { chords, melody }]) => {
      const bars = melody.split('|').map((notes) => notes.trim().split(' '));
      // "E5:3 G5:1 E5:4" gives 3 + 1 + 4 = 8. A note without a length fails here, although
      // `perform` would play it as one eighth.
      const lengths = bars.map((notes) => notes.reduce((sum, note) => sum + Number(note.split(':')[1]), 0));
      return lengths.length === chords.split(' ').length && lengths.every((length) => length === bar)
        ? []
        : `${song}, part ${part}: ${lengths}`;
    }),
  );
  expect(wrong).toEqual([]);
});
