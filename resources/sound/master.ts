import { type Kind, LOUDNESS, loudness, MOST } from './loudness';
import { RATE } from './Take';

/** The highest peak, so that two sounds at once do not distort. */
const PEAK = 0.5;
/** Seconds in which a sound that is cut off fades. */
const FADE = 0.02;

const louder = (samples: Float32Array, decibels: number) => {
  const gain = 10 ** (decibels / 20);
  // Rounds peaks off instead of cutting them.
  return samples.map((sample) => PEAK * Math.tanh((sample * gain) / PEAK));
};

/** Removes very high tones, and those below 40 Hz. */
function clean(samples: Float32Array) {
  let [rumble, top, sharp] = [0, 0, 0];
  return samples.map((sample) => {
    rumble += (sample - rumble) * 0.008;
    top += (sample - rumble - top) * 0.72;
    sharp += (top - sharp) * 0.72;
    return sharp;
  });
}

/** Removes a share of the bass. */
function lighter(samples: Float32Array, share: number) {
  let bass = 0;
  return samples.map((sample) => {
    bass += (sample - bass) * 0.05;
    return sample - bass * share;
  });
}

/** Gives a sound the loudness of its kind, with less bass where it would be too loud in earphones. */
export function master(samples: Float32Array, kind: Kind) {
  const wanted = LOUDNESS[kind];
  const all = clean(samples);
  const tooMuch = (sound: Float32Array) => loudness(sound, 'earphones') - loudness(sound, 'phone') > MOST - wanted;
  const share = [0, 0.25, 0.5, 0.75].find((less) => !tooMuch(lighter(all, less))) ?? 1;
  const light = lighter(all, share);
  let gain = 0;
  // Rounding off peaks makes it softer, so the gain is raised until the loudness is right.
  for (let step = 0; step < 6; step++) gain += wanted - loudness(louder(light, gain), 'phone');
  const finished = louder(light, gain);
  return finished.map((sample, i) => sample * Math.min(1, (finished.length - i) / (FADE * RATE)));
}
