import type { Song } from './music';

/** Calm music for home: harp and flute, with a drum in some parts only. */
const home: Song = {
  pace: 84,
  bar: 8,
  form: 'A A2 B A3 C',
  harp: '02413423',
  bass: '0...2...',
  lead: 'flute',
  drums: { low: 'x...o...', light: '..o...o.' },
  parts: {
    A: {
      chords: 'C Am7 Fmaj7 G C Em7 Fmaj7 Gsus',
      melody:
        'E5:3 G5:1 E5:4 | C5:2 D5:2 E5:4 | A4:3 C5:1 A4:2 G4:2 | B4:6 -:2 |' +
        'E5:3 G5:1 A5:4 | G5:2 E5:2 D5:4 | C5:3 D5:1 C5:2 A4:2 | G4:6 -:2',
      drums: false,
    },
    A2: {
      chords: 'C Am7 Dm7 G',
      melody: 'G5:2 E5:2 G5:1 A5:3 | E5:2 C5:2 D5:1 E5:3 | F5:2 E5:1 D5:1 C5:2 A4:2 | D5:6 -:2',
      drums: true,
    },
    B: {
      chords: 'Fmaj7 Em7 Dm7 Am7 Fmaj7 G',
      melody: 'A5:3 G5:1 E5:4 | G5:3 E5:1 D5:4 | F5:2 E5:2 D5:2 C5:2 | E5:6 -:2 | A4:2 C5:2 E5:2 A5:2 | G5:4 D5:4',
      drums: true,
    },
    A3: {
      chords: 'C Am7 Fmaj7 G',
      melody: 'E5:3 G5:1 E5:2 C5:2 | A4:2 C5:2 E5:4 | F5:2 E5:1 D5:1 C5:4 | D5:4 B4:2 G4:2',
      drums: true,
    },
    C: {
      chords: 'Am7 Fmaj7 Dm7/G C',
      melody: 'C5:4 -:4 | A4:4 -:4 | F4:2 A4:2 B4:2 D5:2 | C5:5 -:3',
      drums: false,
    },
  },
};

/** A quick march for fights: mallets over a running bass. */
const battle: Song = {
  pace: 132,
  bar: 8,
  form: 'A A2 B A C B2 D',
  harp: '0.2.1.23',
  bass: '0.02.020',
  lead: 'mallet',
  drums: { low: 'x..x..x.', light: 'o.o.x.o.' },
  parts: {
    A: {
      chords: 'Am F G Am Am F G E7',
      melody:
        'A4:2 C5:1 E5:3 D5:1 C5:1 | A4:2 C5:1 F5:3 E5:2 | D5:2 B4:1 G4:3 B4:2 | C5:2 B4:2 A4:4 |' +
        'A4:2 C5:1 E5:3 D5:1 C5:1 | F5:2 E5:1 C5:3 A4:2 | B4:2 D5:1 G5:3 F5:1 D5:1 | E5:4 G#4:4',
      drums: true,
    },
    A2: {
      chords: 'Am F G Am',
      melody: 'E5:1 E5:1 A5:2 G5:1 E5:3 | F5:1 F5:1 A5:2 F5:1 C5:3 | D5:1 D5:1 G5:2 D5:1 B4:3 | C5:1 D5:1 E5:2 A4:4',
      drums: true,
    },
    B: {
      chords: 'F G C Am F G Am Am',
      melody:
        'C5:3 A4:3 C5:2 | D5:3 B4:3 D5:2 | E5:3 G5:3 E5:2 | C5:4 A4:4 | F5:3 C5:3 A4:2 | D5:3 G5:3 B4:2 | A4:6 -:2 | -:8',
      drums: true,
    },
    C: {
      chords: 'Dm Am Dm E7',
      melody: 'F4:4 A4:4 | E4:4 C5:4 | D5:2 C5:2 A4:2 F4:2 | E4:4 G#4:4',
      drums: false,
    },
    B2: {
      chords: 'F G C Am F G',
      melody: 'A5:3 F5:3 C5:2 | B5:3 G5:3 D5:2 | G5:3 E5:3 C5:2 | A5:4 E5:4 | F5:2 A5:2 C6:2 A5:2 | G5:2 D5:2 B4:4',
      drums: true,
    },
    D: {
      chords: 'Am F/G Am',
      melody: 'E5:2 C5:1 A4:3 -:2 | A4:1 C5:1 F5:2 B4:1 D5:1 G5:2 | A4:4 -:4',
      drums: true,
    },
  },
};

/** Sneaking music for raids. */
const raid: Song = {
  pace: 108,
  bar: 8,
  form: 'A B A2',
  harp: '..2..1.3',
  bass: '0..0..2.',
  lead: 'mallet',
  drums: { low: 'x..o..o.', light: '..o.o..o' },
  parts: {
    A: {
      chords: 'Dm Dm Gm A7 Dm Bb C A7',
      melody:
        'D5:1 -:1 F5:1 -:1 A4:2 -:2 | D5:1 E5:1 F5:1 -:1 D5:2 -:2 | G5:1 -:1 F5:1 -:1 D5:2 Bb4:2 | A4:4 -:4 |' +
        'D5:1 -:1 F5:1 -:1 A5:2 -:2 | Bb5:1 A5:1 F5:1 -:1 D5:2 -:2 | E5:1 G5:1 E5:1 C5:1 G4:2 -:2 | A4:2 C#5:2 E5:4',
      drums: true,
    },
    B: {
      chords: 'Bb F Gm Dm',
      melody: 'D5:3 F5:3 Bb4:2 | C5:3 A4:3 F4:2 | Bb4:2 D5:2 G5:2 F5:2 | E5:2 D5:2 A4:4',
      drums: false,
    },
    A2: {
      chords: 'Dm Bb Gm/A7 Dm',
      melody: 'D5:1 -:1 F5:1 -:1 A4:2 -:2 | D5:1 -:1 F5:1 -:1 Bb4:2 -:2 | G4:1 Bb4:1 D5:2 C#5:1 E5:1 A4:2 | D5:4 -:4',
      drums: true,
    },
  },
};

/** By the name of the file. */
export const songs: Readonly<Record<string, Song>> = { 1: home, 2: battle, 3: raid };
