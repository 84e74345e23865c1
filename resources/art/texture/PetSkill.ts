import { emoji, place } from '../drawing';
import type { Frames } from '../sheet';
import { medal, powers, rising } from '../signs';

const paw = `<circle cx="81" cy="82" r="17" fill="#fff6e0"/>${place(emoji('paw-prints'), { scale: 0.24, x: 31, y: 32 })}`;
const family = (first: number, colour: string, signs: readonly string[], extra = '') =>
  Object.fromEntries(signs.map((sign, index) => [first + index, medal(colour, sign, 96, extra)]));

/** The pets' skills by their id: for the pet itself, for its owner, at the start of a fight, and during it. */
export default {
  ...family(101, '#7cc25f', powers, paw),
  ...family(201, '#e57f9a', [
    emoji('drop-of-blood'),
    emoji('phoenix-bird'),
    emoji('hourglass-not-done'),
    emoji('fire'),
    emoji('mending-heart'),
  ]),
  ...family(301, '#ffb347', powers, rising),
  ...family(401, '#8f7fe0', [
    emoji('see-no-evil-monkey'),
    emoji('tongue'),
    emoji('hourglass-done'),
    emoji('cyclone'),
    emoji('cactus'),
    emoji('flexed-biceps'),
    emoji('high-voltage'),
    emoji('comet'),
    emoji('umbrella'),
    emoji('bell'),
  ]),
} satisfies Frames;
