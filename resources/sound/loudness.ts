import { PHONE, RATE } from './Take';

/**
 * How loud each kind of moment is, in LUFS over its loudest 400 milliseconds, as a phone's speaker gives it. What a sound
 * means decides how loud it is, here alone.
 */
export const LOUDNESS = {
  /** Buttons are pressed a thousand times. */
  tap: -30,
  /** One of many in a row. */
  tick: -28,
  /** Lies below all that happens. */
  music: -25,
  /** Something small is the player's. */
  gain: -25,
  /** Turn by turn in a fight: who comes, strikes and falls. And hammers. */
  blow: -23,
  /** Skills, critical blows, towers that fall; something has come off. */
  feat: -20,
  /** Victory, and a new level. */
  triumph: -17,
} as const;
export type Kind = keyof typeof LOUDNESS;

/** Nothing is louder in earphones, which also give the bass. */
export const MOST = -16;

const WINDOW = 0.4 * RATE;

/** A filter with two poles: what it makes of the last three samples, less what came of it before. */
type Filter = readonly [b0: number, b1: number, b2: number, a1: number, a2: number];

function highPass(frequency: number, quality: number): Filter {
  const k = Math.tan((Math.PI * frequency) / RATE);
  const all = 1 + k / quality + k * k;
  return [1 / all, -2 / all, 1 / all, (2 * (k * k - 1)) / all, (1 - k / quality + k * k) / all];
}

/** The head makes what is high louder: 4 dB above 1.7 kHz, as ITU-R BS.1770 has it. */
function head(): Filter {
  const k = Math.tan((Math.PI * 1681.97) / RATE);
  const [high, middle] = [1.58486, 1.2587];
  const [damped, all] = [k / 0.70718, 1 + k / 0.70718 + k * k];
  return [
    (high + middle * damped + k * k) / all,
    (2 * (k * k - high)) / all,
    (high - middle * damped + k * k) / all,
    (2 * (k * k - 1)) / all,
    (1 - damped + k * k) / all,
  ];
}

const EAR = [head(), highPass(38.135, 0.50033)];
/** The steepest that stays even above its edge. */
const SPEAKER = [highPass(PHONE, 0.5412), highPass(PHONE, 1.3066)];

function through(samples: Float32Array, [b0, b1, b2, a1, a2]: Filter) {
  let [x1, x2, y1, y2] = [0, 0, 0, 0];
  return samples.map((x) => {
    const y = b0 * x + b1 * x1 + b2 * x2 - a1 * y1 - a2 * y2;
    [x2, x1, y2, y1] = [x1, x, y1, y];
    return y;
  });
}

/** The loudest 400 milliseconds in LUFS, on a phone's speaker or in earphones. */
export function loudness(samples: Float32Array, on: 'phone' | 'earphones') {
  const heard = [...(on === 'phone' ? SPEAKER : []), ...EAR].reduce(through, samples);
  let [sum, most] = [0, 0];
  for (let i = 0; i < heard.length; i++) {
    sum += heard[i]! ** 2 - (i >= WINDOW ? heard[i - WINDOW]! ** 2 : 0);
    most = Math.max(most, sum);
  }
  return 10 * Math.log10(most / WINDOW) - 0.691;
}
