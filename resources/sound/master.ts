import { RATE } from './Take';

/** The loudest twentieth of a second of a sound at full loudness, and the highest peak that is allowed. */
const LOUDNESS = 0.17;
const PEAK = 0.8;
const WINDOW = Math.round(RATE / 20);

/** How loud the loudest moment is on a phone's speaker: the root of the mean square over a short while. */
export function loudestMoment(samples: Float32Array) {
  let [bass, sum, most] = [0, 0, 0];
  const heard = samples.map((sample) => {
    bass += (sample - bass) * 0.05;
    return sample - bass;
  });
  for (let i = 0; i < heard.length; i++) {
    sum += heard[i]! ** 2 - (i >= WINDOW ? heard[i - WINDOW]! ** 2 : 0);
    most = Math.max(most, sum);
  }
  return Math.sqrt(most / WINDOW);
}

/** Takes away rumble that a phone cannot play and the sharp top, and brings a sound to its loudness. */
export function master(samples: Float32Array, loudness = 1) {
  let [low, rumble, top, sharp] = [0, 0, 0, 0];
  const finished = samples.map((sample) => {
    rumble += (sample - rumble) * 0.008;
    low = sample - rumble;
    top += (low - top) * 0.72;
    sharp += (top - sharp) * 0.72;
    return sharp;
  });
  const gain = (LOUDNESS * loudness) / (loudestMoment(finished) || 1);
  const fade = Math.min(finished.length, RATE * 0.02);
  return finished.map((sample, i) => {
    // Peaks bend instead of breaking.
    const bent = PEAK * Math.tanh((sample * gain) / PEAK);
    return bent * Math.min(1, (finished.length - i) / fade);
  });
}
