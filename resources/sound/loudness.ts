import { PHONE, RATE } from './Take';

/**
 * The loudness of each kind of sound, in LUFS over its loudest 400 milliseconds, on a phone's speaker. It depends only
 * on the kind of moment that the sound belongs to.
 */
export const LOUDNESS = {
  /** Buttons: soft, since they are heard all the time. */
  tap: -30,
  /** Sounds that come many times in a row. */
  tick: -28,
  /** Softer than most effects. */
  music: -25,
  /** The player receives something small. */
  gain: -25,
  /** Blows and moves in fights, and hammers. */
  blow: -23,
  /** Skills, critical blows, falling towers, and other successes. */
  feat: -20,
  /** Victory, and a new level. */
  triumph: -17,
} as const;
export type Kind = keyof typeof LOUDNESS;

/** The limit for earphones, where the bass is heard too. */
export const MOST = -16;

const WINDOW = 0.4 * RATE;

/** A filter with two poles: the factors of the last three samples, and of its last two results. */
type Filter = readonly [b0: number, b1: number, b2: number, a1: number, a2: number];

function highPass(frequency: number, quality: number): Filter {
  const k = Math.tan((Math.PI * frequency) / RATE);
  const all = 1 + k / quality + k * k;
  return [1 / all, -2 / all, 1 / all, (2 * (k * k - 1)) / all, (1 - k / quality + k * k) / all];
}

/** High tones are louder by 4 dB above 1.7 kHz because of the shape of the head, as defined in ITU-R BS.1770. */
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
/** Two filters that together cut off as steeply as possible without changing what is above. */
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
