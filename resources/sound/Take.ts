/** Samples a second: enough for the highest tones in the game. */
export const RATE = 32000;

/** Below this many hertz a phone's speaker is silent. */
export const PHONE = 300;

/** The sound of a struck thing: partials as [multiple of the note, loudness, seconds until it has faded]. */
type Body = readonly (readonly [ratio: number, loudness: number, fade: number])[];

export const wood: Body = [
  [1, 1, 0.35],
  [3.9, 0.22, 0.1],
  [9.2, 0.05, 0.04],
];
export const bell: Body = [
  [1, 1, 1.1],
  [2.76, 0.28, 0.5],
  [5.4, 0.08, 0.22],
];
export const metal: Body = [
  [1, 0.8, 0.5],
  [1.48, 0.6, 0.4],
  [2.14, 0.5, 0.3],
  [3.4, 0.3, 0.18],
  [4.9, 0.15, 0.1],
];
export const coin: Body = [
  [1, 1, 0.35],
  [1.51, 0.6, 0.28],
  [2.32, 0.25, 0.16],
];
export const bass: Body = [
  [1, 1, 0.9],
  [2, 0.3, 0.5],
  [3, 0.1, 0.25],
];
export const skin: Body = [
  [1, 1, 0.3],
  [1.6, 0.5, 0.14],
  [2.3, 0.25, 0.08],
];

const SEMITONES: Record<string, number> = { C: 0, D: 2, E: 4, F: 5, G: 7, A: 9, B: 11 };

/** How far a note like "F#" lies above C, whatever its octave. */
export const semitoneOf = (note: string) =>
  (SEMITONES[note[0] ?? ''] ?? 0) + (note.includes('#') ? 1 : 0) - (note.includes('b') ? 1 : 0);

/** The frequency of a note like "C4" or "F#5"; a number is one already. */
export function pitch(note: string | number): number {
  if (typeof note === 'number') return note;
  return 440 * 2 ** ((semitoneOf(note) - 9) / 12 + Number(note.slice(-1)) - 4);
}

/** A recording under way: every instrument adds its note at a time in seconds. */
export class Take {
  readonly samples: Float32Array;
  /** The seed of the noise, which is the same in each build. */
  private seed = 1;

  constructor(seconds: number) {
    this.samples = new Float32Array(Math.round(seconds * RATE));
  }

  private noise() {
    this.seed = (this.seed * 48271) % 2147483647;
    return this.seed / 1073741823.5 - 1;
  }

  /** Calls back for each sample from `at` on, with the seconds since then, and adds what it returns. */
  private add(at: number, seconds: number, sample: (time: number) => number) {
    const start = Math.round(at * RATE);
    const count = Math.min(Math.round(seconds * RATE), this.samples.length - start);
    for (let i = 0; i < count; i++) this.samples[start + i]! += sample(i / RATE);
    return this;
  }

  /** Something is struck. `fade` stretches how long it rings. */
  strike(at: number, note: string | number, body: Body, loudness = 1, fade = 1) {
    const frequency = pitch(note);
    for (const [ratio, part, seconds] of body) {
      const turn = (2 * Math.PI * frequency * ratio) / RATE;
      if (turn > 2.6) continue;
      const decay = Math.exp(-6.9 / (seconds * fade * RATE));
      const [a, b] = [2 * decay * Math.cos(turn), decay * decay];
      let [last, before] = [0, -loudness * part * Math.sin(turn)];
      this.add(at, seconds * fade, () => {
        const value = a * last - b * before;
        before = last;
        last = value;
        return value;
      });
    }
    return this;
  }

  /** A string is plucked; `soft` from 0 (bright) to 1. */
  pluck(at: number, note: string | number, loudness = 1, soft = 0.5, seconds = 1.6) {
    const length = RATE / pitch(note);
    const string = new Float32Array(Math.floor(length - 0.6));
    let smooth = 0;
    for (let i = 0; i < string.length; i++) string[i] = smooth += (this.noise() - smooth) * (1 - soft * 0.85);
    const gone = Math.exp(-6.9 / (seconds * pitch(note)));
    // The string has whole samples, and damping adds half a one: this is what is missing for the exact note.
    const rest = length - string.length - 0.5;
    const tuning = (1 - rest) / (1 + rest);
    let [index, last, lastDamped, lastTuned] = [0, 0, 0, 0];
    return this.add(at, seconds, (time) => {
      const value = string[index]!;
      const damped = gone * 0.5 * (value + last);
      const tuned = tuning * (damped - lastTuned) + lastDamped;
      [last, lastDamped, lastTuned] = [value, damped, tuned];
      string[index] = tuned;
      index = (index + 1) % string.length;
      return value * loudness * Math.min(1, (seconds - time) * 20);
    });
  }

  /** A held, breathing tone that may glide to another note. */
  blow(
    at: number,
    seconds: number,
    note: string | number,
    loudness = 1,
    { to = note, rise = 0.08, rough = 0.15, sway = 0 } = {},
  ) {
    const [from, glide] = [pitch(note), Math.log(pitch(to) / pitch(note))];
    let phase = 0;
    return this.add(at, seconds, (time) => {
      const share = time / seconds;
      const swaying = 1 + sway * Math.sin(time * 33) * Math.min(1, time * 3);
      phase += (2 * Math.PI * from * Math.exp(glide * share) * swaying) / RATE;
      const tone = Math.sin(phase) + rough * Math.sin(2 * phase) + rough * 0.5 * Math.sin(3 * phase);
      return tone * loudness * Math.min(1, time / rise) * Math.min(1, ((seconds - time) / seconds) * 2.5) ** 1.5;
    });
  }

  /** Air moves: noise around a pitch that slides, loudest at `peak` of its time. */
  wind(at: number, seconds: number, from: number, to: number, loudness = 1, { peak = 0.3, width = 0.6 } = {}) {
    let [low, band] = [0, 0];
    return this.add(at, seconds, (time) => {
      const share = time / seconds;
      const turn = 2 * Math.sin((Math.PI * from * (to / from) ** share) / RATE);
      low += turn * band;
      band += turn * (this.noise() - low - width * band);
      return band * loudness * (share < peak ? share / peak : (1 - share) / (1 - peak)) ** 2;
    });
  }

  /** A blow to the ground or a drum: a tone that falls. */
  thump(at: number, from: number, to: number, loudness = 1, seconds = 0.25) {
    // Small speakers cannot play such low tones. From three overtones in a row the ear hears the missing one.
    const first = Math.ceil(PHONE / to);
    let phase = 0;
    return this.add(at, seconds, (time) => {
      phase += (2 * Math.PI * (to + (from - to) * Math.exp(-time * 40))) / RATE;
      const overtones = Math.sin(first * phase) + Math.sin((first + 1) * phase) + Math.sin((first + 2) * phase);
      const heard = Math.sin(phase) + 0.3 * overtones * Math.exp((-6 * time) / seconds);
      return heard * loudness * Math.exp((-5 * time) / seconds) * Math.min(1, time * 800);
    });
  }

  /** Puts the take into a room; `wet` is the share of its echo. */
  room(wet: number, size = 1) {
    const echo = new Float32Array(this.samples.length);
    for (const delay of [0.0297, 0.0371, 0.0411, 0.0437]) {
      const line = new Float32Array(Math.round(delay * size * RATE));
      let [index, dull] = [0, 0];
      for (let i = 0; i < echo.length; i++) {
        const out = line[index]!;
        dull += (out - dull) * 0.35;
        line[index] = this.samples[i]! + dull * 0.78;
        index = (index + 1) % line.length;
        echo[i]! += out * 0.25;
      }
    }
    for (let i = 0; i < echo.length; i++) this.samples[i]! += echo[i]! * wet;
    return this;
  }
}
