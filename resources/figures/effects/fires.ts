/*
 * Builds two fires, fireworks, a fountain of coins, the gates of a duel and a push button. Each
 * figure pairs named sparks with clips whose keys use the same names. Fires and the button are
 * visible at rest, apart from the button's halo, while the others stay hidden until a key gives
 * them alpha. Some clips continue one another: `guochang2` starts in the closed pose that ends
 * `guochang1`, and `anxia2` starts in the pressed pose that ends `anxia1`. Such end and start
 * poses must be changed together.
 */
import type { Clip, Key, Move } from '../figure';
import { beat } from '../motion';
import { dot, fill, halves, line, put } from '../paint';
import { darkWood, gold, red, steel, white } from '../wear/colours';
import { effect, flight, several, star } from './effect';

/**
 * The tip is at y -64 and the base at 12, so the origin lies near the foot and stretching sends
 * the flame mostly upwards.
 */
const tongue = (colour: string) => fill('M0-64Q30-30 24-6 18 12 0 12T-24-6Q-28-26-10-42-10-26 0-26-6-46 0-64z', colour);

/** A loop of one fire, small or large. */
function burning(size: number): Clip {
  // `size` comes after the spread, so both poses hold the same size and the beat changes only
  // stretch and turn.
  const lick = (name: string, round: number, from: Move, to: Move) =>
    beat(round, { [name]: { ...from, size } }, { [name]: { ...to, size } })(1);
  // The rounds differ, so the tongues do not all flicker in step. The side tongues lean apart and
  // straighten as they stretch.
  return [
    lick('outer', 0.5, {}, { high: 1.18, wide: 0.92, turn: 3 }),
    lick('inner', 0.34, { high: 1.1 }, { high: 0.86, wide: 1.08, turn: -4 }),
    lick('left', 1, { turn: -12 }, { turn: -4, high: 1.3 }),
    lick('right', 0.5, { turn: 12 }, { turn: 5, high: 1.3 }),
  ];
}
/**
 * The order is the stacking order: the side tongues lie behind and the small yellow one in front.
 */
const fire = (clips: Record<string, Clip>) =>
  effect(
    1,
    2,
    {
      left: { at: [-16, 2], art: put(tongue('#F2602B'), 0, 0, 0, 0.6), shown: true },
      right: { at: [17, 2], art: put(tongue('#F2602B'), 0, 0, 0, 0.56), shown: true },
      outer: { art: tongue('#FF8A2B'), shown: true },
      inner: { at: [0, 2], art: put(tongue('#FFD84A'), 0, 0, 0, 0.56), shown: true },
    },
    clips,
  );
export const xiaohuo = fire({ xiaohuo: burning(1), dahuo: burning(1.8) });
/**
 * The large size comes from the clip alone. At rest this figure looks the same as `xiaohuo`.
 */
export const dahuo = fire({ dahuo: burning(1.8) });

/**
 * Twelve rays, 30 degrees apart. Ray and tip swap the two colours from one ray to the next, so
 * every tip stands out from its ray.
 */
const bloom = (colour: string, pale: string) =>
  Array.from({ length: 12 }, (_, index) =>
    put(
      fill('M-1.4-9L0-26 1.4-9z', index % 2 ? colour : pale) +
        dot(0, -28, index % 2 ? 2.2 : 1.6, index % 2 ? pale : colour),
      0,
      0,
      index * 30,
    ),
  ).join('') + dot(0, 0, 3, white);
/**
 * Ray colour, pale colour, then x and y of the burst. The rockets and blooms are counted
 * separately as 4, so a new row needs both counts raised. It also needs a longer clip: a fifth row
 * would start at 1.68 and fade until 2.98, past the end at 2.7.
 */
const blooms = [
  ['#FF7F9C', '#FFE08A', -20, -74],
  ['#6FB7F2', '#DDF2FB', 26, -58],
  ['#FFD84A', '#FFFFFF', 2, -92],
  ['#9BE15D', '#FFF1B8', -34, -44],
] as const;

/** Fireworks over the roofs; they are shown six times as large. */
export const yanhua = effect(
  1,
  4,
  {
    ...several('rocket', 4, (index) => ({
      at: [blooms[index]![2] * 0.4, 0],
      art: line('M0 0V9', '#FFE9A0', 1.6) + dot(0, 0, 1.6, white),
    })),
    ...several('bloom', 4, (index) => ({
      at: [blooms[index]![2], blooms[index]![3]],
      art: bloom(blooms[index]![0], blooms[index]![1]),
      glows: true,
    })),
  },
  {
    yanhua: blooms.flatMap(([, , x, y], index) => {
      const start = index * 0.42;
      // The bloom shows at `start` + 0.4, just before its rocket goes out at `start` + 0.42, so no
      // dark gap lies between them. The last bloom starts at 1.26 and has faded by 2.56.
      const burst: Key[] = [
        [0, {}],
        [start + 0.4, { [`bloom${index}`]: { alpha: 1, size: 0.1 } }, 'step'],
        [start + 0.75, { [`bloom${index}`]: { alpha: 1, size: 1 } }, 'out'],
        [start + 1.3, { [`bloom${index}`]: { alpha: 0, size: 1.12, y: 8 } }, 'in'],
        [2.7, {}, 'step'],
      ];
      // A rocket stands at 0.4 of the burst's x and flies the other 0.6, so it ends where the
      // bloom opens. For x -20 it starts at -8 and moves by -12. `flatMap` puts both layers
      // straight into the clip.
      return [flight(`rocket${index}`, [start, start + 0.42], { x: x * 0.6, y, from: 1 }, 2.7), burst];
    }),
  },
);

/**
 * Only the highlight at the upper left is not symmetrical, and so it alone shows that the coin
 * flips when `wide` goes to -1.
 */
const coin =
  dot(0, 0, 17, '#D99A2B') +
  dot(0, 0, 14, gold) +
  fill('M-5-5H5V5H-5z', '#D99A2B') +
  fill('M-10-6Q-6-12 0-12L-2-9Q-6-8-8-4z', '#FFF1B8');
const fountain = (count: number): Clip =>
  Array.from({ length: 20 }, (_, index) => index).map((index) => {
    // Coins beyond `count` get an empty layer of the same length, so they stay hidden and `less`
    // still has twenty layers.
    if (index >= count)
      return [
        [0, {}],
        [1.5, {}],
      ];
    // A scattered but repeatable direction from -1 to 1. Index 0 gives -1, index 1 gives 32 / 20 -
    // 1 = 0.6 and index 2 gives 0.15. No two of the twenty coins share a value, as 41 is prime.
    const way = ((index * 73) % 41) / 20 - 1;
    // Seven starts from 0 to 0.36. The latest coin has its last move at 0.36 + 1.08 = 1.44, which
    // must stay below the end at 1.5.
    const start = (index % 7) * 0.06;
    const height = 180 + ((index * 37) % 90);
    const name = `coin${index}`;
    // The coin rises, falls to y 20, bounces once to -26 and fades as it lands again. The extra
    // 0.01 keeps the first move apart from the key at 0 when `start` is 0.
    return [
      [0, {}],
      [start + 0.01, { [name]: { alpha: 1, size: 0.6 } }, 'step'],
      [start + 0.4, { [name]: { alpha: 1, x: way * 130, y: -height, wide: -1 } }, 'out'],
      [start + 0.8, { [name]: { alpha: 1, x: way * 210, y: 20 } }, 'in'],
      [start + 0.92, { [name]: { alpha: 1, x: way * 228, y: -26, wide: 0.4 } }, 'out'],
      [start + 1.08, { [name]: { alpha: 0, x: way * 244, y: 20 } }, 'in'],
      [1.5, {}, 'step'],
    ];
  });

/** Coins that fly up. */
export const feijinbi = effect(
  1,
  1.6,
  several('coin', 20, () => ({ art: coin })),
  { less: fountain(8), many: fountain(20) },
);

/**
 * `side` mirrors the leaf about x 0, where the two inner edges meet. The trim is a spark of its
 * own, which lets it have a higher `sharpness` than the plain leaf.
 */
const leaf = (side: 1 | -1) => fill(`M0-1500H${side * 1100}V1500H0z`, side > 0 ? '#7E2B2A' : '#93332F');
const trim = (side: 1 | -1) =>
  fill(`M0-1500H${side * 34}V1500H0z`, gold) +
  fill(`M${side * 34}-1500H${side * 46}V1500H${side * 34}z`, '#B9782A') +
  Array.from({ length: 15 }, (_, index) => dot(side * 17, -1400 + index * 200, 10, '#B9782A')).join('');
const blade =
  halves('M-16 90L-16-150 0-182 16-150 16 90z', steel) +
  fill('M-42 86H42V108H-42z', gold) +
  fill('M-11 108H11V162H-11z', darkWood) +
  dot(0, 172, 16, gold);
const shield =
  halves('M-96-108Q0-144 96-108V10Q96 96 0 140-96 96-96 10z', gold) +
  halves('M-76-90Q0-118 76-90V8Q76 78 0 114-76 78-76 8z', red) +
  star(white, 3.4);
/**
 * Alpha is given for all four sparks because they are hidden at rest.
 */
const closed = { leafL: { alpha: 1 }, leafR: { alpha: 1 }, trimL: { alpha: 1 }, trimR: { alpha: 1 } };
/**
 * At 1150 each leaf, 1100 wide, has moved by more than its own width. At 26 the gap is 52, the
 * short rebound after the gates first meet.
 */
const apart = (x: number) => ({
  leafL: { alpha: 1, x: -x },
  leafR: { alpha: 1, x },
  trimL: { alpha: 1, x: -x },
  trimR: { alpha: 1, x },
});
/**
 * The blades turn in opposite directions, on top of the 42 degrees in their art. A `turn` of 50
 * leaves the left one at 42 - 50 = -8, so they start almost upright and cross as they land.
 */
const crest = (size: number, alpha: number, turn = 0) => ({
  bladeL: { alpha, size, turn: -turn },
  bladeR: { alpha, size, turn },
  shield: { alpha, size },
});

/** Two gates fall shut before a duel and open on it. */
export const zhandouguochang = effect(
  1,
  1,
  {
    leafL: { art: leaf(-1), sharpness: 0.02 },
    leafR: { art: leaf(1), sharpness: 0.02 },
    trimL: { art: trim(-1), sharpness: 0.4 },
    trimR: { art: trim(1), sharpness: 0.4 },
    bladeL: { art: put(blade, 0, 0, 42, 1.2) },
    bladeR: { art: put(blade, 0, 0, -42, 1.2) },
    shield: { art: shield },
  },
  {
    guochang1: [
      [
        [0, apart(1150)],
        [0.42, apart(0), 'in'],
        [0.52, apart(26), 'out'],
        [0.62, closed, 'in'],
        [1.1, closed],
      ],
      [
        [0, crest(3, 0)],
        [0.44, crest(3, 0, 50)],
        [0.66, crest(1, 1), 'in'],
        [0.74, crest(1.08, 1, 4), 'out'],
        [0.84, crest(1, 1)],
        [1.1, crest(1, 1)],
      ],
    ],
    guochang2: [
      [
        [0, closed],
        [0.2, closed],
        [0.7, apart(1150), 'in'],
      ],
      [
        [0, crest(1, 1)],
        [0.14, crest(1.12, 1, 6), 'out'],
        [0.34, crest(0.2, 0, 90), 'in'],
        [0.7, crest(0.2, 0, 90)],
      ],
    ],
  },
);

/**
 * The cap hangs on the knob's joint, so the press clips move only `knob` and the star goes down
 * with it.
 */
const knob = halves('M-92-20Q-92-84 0-84T92-20V14Q92 66 0 66T-92 14z', '#B9332E');
const cap =
  halves('M-84-18Q-84-74 0-74T84-18 0 36-84-18z', '#F2604B') + fill('M-58-34Q-40-58-6-60-34-44-40-26z', '#FFB0A0');

/** The button that starts the fruit machine. */
export const anniu = effect(
  1,
  1.5,
  {
    halo: { art: dot(0, 0, 116, '#FFE9A0'), glows: true },
    base: {
      art:
        halves('M-108 20Q-108 84 0 84T108 20V34Q108 100 0 100T-108 34z', '#8A5A2E') +
        halves('M-108 18Q-108-44 0-44T108 18 0 82-108 18z', gold),
      shown: true,
    },
    knob: { at: [0, -4], art: knob, shown: true },
    cap: { at: [0, -4], on: 'knob', art: cap + put(star(white, 2.2), 0, -18, 0, 1, 0.7), shown: true },
  },
  {
    enter: [
      [
        [0, { base: { size: 0.1 }, knob: { size: 0.1 } }],
        [0.4, {}, 'back'],
        [0.6, {}],
      ],
    ],
    idle: [
      beat(1.2, {}, { knob: { y: -5 } })(1.2),
      beat(1.2, { halo: { alpha: 0.1 } }, { halo: { alpha: 0.4, size: 1.08 } })(1.2),
    ],
    anxia1: [
      [
        [0, {}],
        [0.1, { knob: { y: 26, high: 0.8 } }, 'out'],
        [0.2, { knob: { y: 22, high: 0.84 } }],
      ],
    ],
    anxia2: [
      [
        [0, { knob: { y: 22, high: 0.84 } }],
        [0.26, {}, 'back'],
        [0.4, {}],
      ],
    ],
  },
);
