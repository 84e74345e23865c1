import { bass, bell, RATE, semitoneOf, Take, wood } from './Take';

/** A piece by bars: chords are roots with their kind, melodies are notes with their length in eighths. */
export interface Song {
  /** Quarters a minute. */
  pace: number;
  /** Eighths in a bar. */
  bar: number;
  /** The order in which the parts are played. */
  form: string;
  parts: Readonly<Record<string, Part>>;
  /** Which eighths of a bar the low drum and the light one play: "x" strong, "o" soft. */
  drums: { low: string; light: string };
  /** The notes of the harp: a step of the chord for each eighth, "." for a rest. */
  harp: string;
  /** The notes of the bass: a step of the chord for each eighth. */
  bass: string;
  lead: 'flute' | 'mallet';
}

interface Part {
  /** One for each bar, or two with a slash between them: "C", "Am7/D". */
  chords: string;
  /** "E5:2" plays E5 for two eighths, "-:2" rests. Bars are parted by "|". */
  melody: string;
  /** Drums play in this part. */
  drums: boolean;
}

const KINDS: Record<string, readonly number[]> = {
  '': [0, 4, 7, 12, 16, 19],
  m: [0, 3, 7, 12, 15, 19],
  maj7: [0, 4, 7, 11, 16, 19],
  m7: [0, 3, 7, 10, 15, 19],
  7: [0, 4, 7, 10, 16, 19],
  sus: [0, 5, 7, 12, 17, 19],
};

/** The chord's notes as frequencies, from the third octave up; the bass takes the root an octave lower. */
function chordOf(name: string) {
  const [, note = 'C', kind = ''] = name.match(/^([A-G][#b]?)(.*)$/) ?? [];
  const root = semitoneOf(note);
  // Roots above G lie an octave lower, so that the hand stays in one place.
  const base = root > 7 ? root - 12 : root;
  return (KINDS[kind] ?? []).map((step) => 130.81 * 2 ** ((base + step) / 12));
}

/** Plays a song once from start to end. It ends in a breath of silence, so that it can start again unnoticed. */
export function perform(song: Song): Float32Array {
  const eighth = 30 / song.pace;
  const bars = song.form.split(' ').flatMap((name) => {
    const part = song.parts[name]!;
    const melody = part.melody.split('|');
    return part.chords.split(' ').map((chords, i) => ({ chords, melody: melody[i]?.trim() ?? '', drums: part.drums }));
  });
  const take = new Take(bars.length * song.bar * eighth);
  // Small differences in loudness, as when people play.
  const human = (i: number) => 0.85 + 0.15 * Math.sin(i * 12.9898);

  bars.forEach(({ chords, melody, drums }, number) => {
    const start = number * song.bar * eighth;
    const last = number === bars.length - 1;
    const inBar = chords.split('/').map(chordOf);
    const chordAt = (beat: number) => inBar[Math.floor((beat / song.bar) * inBar.length)]!;

    for (let beat = 0; beat < song.bar; beat++) {
      const at = start + beat * eighth;
      const chord = chordAt(beat);
      const touch = human(number * song.bar + beat);
      if (drums) {
        const hit = { x: 1, o: 0.5 };
        const [deep, light] = [song.drums.low[beat], song.drums.light[beat]] as ('x' | 'o' | '.')[];
        if (deep && deep !== '.') take.thump(at, 120, 62, 0.34 * hit[deep], 0.2);
        if (light && light !== '.')
          take.wind(at, 0.07, 3200, 2600, 0.16 * hit[light] * touch, { peak: 0.1, width: 0.9 });
      }
      // The last chord rings out.
      if (last && beat > 0) continue;
      const string = song.harp[beat % song.harp.length]!;
      if (string !== '.') take.pluck(at, chord[Number(string)]!, 0.42 * touch, 0.75, 1.5);
      const low = song.bass[beat % song.bass.length]!;
      if (low === '.') continue;
      take.strike(at, chord[Number(low)]! / 2, bass, 0.3).pluck(at, chord[Number(low)]! / 2, 0.6, 0.9, 1.1);
    }

    let beat = 0;
    for (const word of melody.split(' ').filter(Boolean)) {
      const [note = '-', length = '1'] = word.split(':');
      const at = start + beat * eighth;
      const seconds = Number(length) * eighth;
      if (note !== '-') {
        const touch = human(beat + number * 3);
        if (song.lead === 'flute') {
          take.blow(at, seconds * 1.08, note, 0.13 * touch, { rise: 0.05, rough: 0.12, sway: 0.004 });
          take.strike(at, note, bell, 0.05 * touch, 0.5);
        } else take.strike(at, note, wood, 0.3 * touch, 1.8).strike(at, note, bell, 0.05, 0.6);
      }
      beat += Number(length);
    }
  });
  take.room(0.35, 1.3);
  const breath = eighth * RATE;
  return take.samples.map((sample, i) => sample * Math.min(1, (take.samples.length - i) / breath));
}
