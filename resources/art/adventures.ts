/*
 * Composes adventure backdrops and a notice board as SVG text, and exports them under their
 * texture names. Each backdrop is one long string of shapes joined from back to front: sky first,
 * then far hills, then nearer land, with the foreground last. SVG paints in that order, so moving
 * a piece up or down the sum changes what it hides. The small helpers at the top share the
 * picture's size, while plants and land come from the imported modules. Everything is built once,
 * when the module is loaded.
 */
import { type Drawing, emoji, large, shade } from './drawing';
import { dune, pyramid } from './lands/desert';
import { crystals } from './lands/fire';
import { stands } from './lands/land';
import {
  air,
  bush,
  cloud,
  flower,
  grass,
  group,
  hills,
  house,
  keep,
  mountain,
  pine,
  stone,
  strewn,
  sun,
  tree,
} from './world';

/**
 * Many positions in the scenes are plain numbers chosen for 960 by 340, such as the arch at x 480
 * in the middle. Changing the size here stretches water and roads but leaves those pieces where
 * they are.
 */
const WIDTH = 960;
/**
 * With the feet at 262, 78 units remain below for foreground pieces such as the shell and the
 * skull of the island.
 */
const HEIGHT = 340;
/** Figures stand on this line. */
const FEET = 262;

/**
 * The places of adventures, by their kind. The main things stand near the middle, since narrow frames cut off the
 * sides.
 */
const scene = (body: string) => large(WIDTH, HEIGHT, body);
/**
 * A smaller y lies higher in the picture and so further back. Scenes with two grounds therefore
 * add the smaller y first, as the ruins do with 216 and then 238, or the far land would cover the
 * near one.
 */
const ground = (y: number, colour: string, rise = 8, from = 0) => hills(WIDTH, y, rise, 2, HEIGHT, colour, from);
/**
 * Indexes that divide by three become flowers and the two after each become grass, in a tone
 * shaded from the ground's own colour so that it still stands out. The list of flowers must not be
 * empty: the index would be NaN and the colour undefined.
 */
const meadow = (y: number, colour: string, seed: number, flowers: readonly string[]) =>
  strewn(34, seed, (random, i) => {
    // Plants keep to the strip between y and the lower edge. For the road, y is 312, so they stay
    // in the lowest 28 units, clear of the sandy way.
    const [x, down] = [random() * WIDTH, y + random() * (HEIGHT - y)];
    return i % 3 ? grass(x, down, 0.8, shade(colour, 0.9)) : flower(x, down, 0.9, flowers[i % flowers.length]!);
  });

/**
 * The stroke is half transparent, so it must come after the water that it lightens. Its round ends
 * add 2.5 units on each side: a ripple of width 60 covers 65.
 */
const ripple = (x: number, y: number, width: number) =>
  `<path d="M${x} ${y}h${width}" stroke="#fff" stroke-opacity=".5" stroke-width="5" stroke-linecap="round"/>`;

/** A lake: the bank and its landing stage on the left, the water on the right. */
const lake = scene(
  air(WIDTH, 200, '#8fd3f7', '#e3f6fd') +
    sun(690, 62, 30) +
    cloud(250, 74, 0.8) +
    cloud(800, 110, 0.7) +
    mountain(380, 178, 0.9, '#b3d3e8') +
    mountain(610, 178, 1.1, '#a7cae2') +
    ground(170, '#b9e394', 10, 1) +
    [120, 230, 700, 760, 880]
      .map((x, i) => pine(x, 182, 0.6 + (i % 3) * 0.16, i % 2 ? '#4f9f66' : '#5fae76'))
      .join('') +
    `<path d="M0 184H${WIDTH}V${HEIGHT}H0z" fill="#5cb8ea"/><path d="M0 184H${WIDTH}v26H0z" fill="#8ed3f4"/>` +
    [ripple(560, 226, 60), ripple(690, 250, 90), ripple(520, 300, 70), ripple(820, 290, 60), ripple(640, 322, 50)].join(
      '',
    ) +
    stands(emoji('duck'), 720, 232, 46) +
    stands(emoji('lotus'), 590, 318, 44) +
    `<path d="M0 214Q240 196 400 236Q470 262 430 ${HEIGHT}H0z" fill="#e6d3a0"/><path d="M0 206Q240 190 388 230Q452 258 408 ${HEIGHT}H0z" fill="#9ed673"/>` +
    `<path d="M330 ${FEET + 8}H548v14H330z" fill="#7b4524"/><path d="M326 ${FEET - 6}H552v16H326z" fill="#c98a52"/>${[370, 416, 462, 508].map((x) => `<path d="M${x} ${FEET - 6}v16" stroke="#8a5530" stroke-width="4"/>`).join('')}<path d="M392 ${FEET + 20}v40M524 ${FEET + 20}v34" stroke="#7b4524" stroke-width="13" stroke-linecap="round"/>` +
    bush(150, 232, 1) +
    tree(66, 250, 1.5) +
    grass(280, 300, 1.3, '#74b954') +
    flower(230, 288, 1.2, '#ff9fb0') +
    flower(180, 316, 1.3, '#ffffff'),
);

/** An island with a buried treasure. */
const island = scene(
  air(WIDTH, 200, '#5fbfee', '#c9eefb', '#fff3cf') +
    sun(270, 84, 34) +
    cloud(560, 66, 0.9) +
    `<path d="M0 170H${WIDTH}V${HEIGHT}H0z" fill="#3fb3d9"/><path d="M0 170H${WIDTH}v18H0z" fill="#7fd6ea"/>` +
    stands(emoji('sailboat'), 700, 186, 62) +
    ripple(160, 206, 60) +
    ripple(790, 212, 70) +
    ground(214, '#fff0c4', 12, 4) +
    ground(226, '#f3d08c', 12, 4) +
    dune(180, 262, 1.1) +
    dune(800, 270, 1) +
    stands(emoji('palm-tree'), 250, 252, 170) +
    stands(emoji('palm-tree'), 730, 246, 140, true) +
    `<path d="M452 ${FEET + 34}l56 22M508 ${FEET + 34}l-56 22" stroke="#d9574a" stroke-width="11" stroke-linecap="round"/>` +
    stone(320, 286, 1, '#d2a468') +
    stands(emoji('spiral-shell'), 640, 312, 36) +
    stands(emoji('skull'), 330, 326, 38),
);

/** A clearing full of fruit and mushrooms. */
const clearing = scene(
  air(WIDTH, 220, '#a8def5', '#eefaf0') +
    ground(166, '#8fce7a', 14, 2) +
    [60, 170, 290, 660, 780, 900]
      .map((x, i) => tree(x, 196, 1.2 + (i % 2) * 0.3, i % 2 ? '#6dbb4f' : '#5fa846'))
      .join('') +
    ground(194, '#a9dc86', 8, 0) +
    meadow(214, '#a9dc86', 19, ['#ffffff', '#ff9fb0', '#ffd25a', '#b7a0f0']) +
    bush(300, 236, 1.3, '#4f9f56') +
    bush(668, 236, 1.4, '#4f9f56') +
    stands(emoji('strawberry'), 286, 222, 26) +
    stands(emoji('blueberries'), 650, 222, 34) +
    stands(emoji('blueberries'), 690, 214, 28) +
    stands(emoji('strawberry'), 320, 214, 24) +
    stands(emoji('mushroom'), 250, 306, 46) +
    stands(emoji('brown-mushroom'), 716, 308, 50) +
    stands(emoji('tulip'), 380, 318, 34),
);

/**
 * The shapes stand on y 0 and spread evenly around x 0, so that the arch is placed by the middle
 * of its foot. The dark opening is painted after both stone tones and cuts through them. Its top
 * is at -146 and that of the stone at -192, which leaves a band where the round gem sits at -168.
 */
const arch = (x: number, size: number) =>
  group(
    x,
    236,
    size,
    '<path d="M-96 0V-96A96 96 0 0 1 96-96V0z" fill="#8a7f9c"/><path d="M8-190A96 96 0 0 1 96-96V0H40z" fill="#776c8a"/><path d="M-58 0v-88a58 58 0 0 1 116 0V0z" fill="#35294a"/><path d="M-96-40h36M-84-110h30M62-60h30M50-130l26-14" stroke="#6a5f7d" stroke-width="5"/><circle cy="-168" r="13" fill="#7fe3d4"/>',
  );

/** The gate of an ancient ruin. */
const ruins = scene(
  air(WIDTH, 240, '#5a6bb0', '#a78fc9', '#f2b8a8') +
    '<path d="M716 38a28 28 0 1 0 22 34 24 24 0 1 1-22-34z" fill="#fff6d8"/>' +
    strewn(
      26,
      5,
      (random) =>
        `<circle cx="${random() * WIDTH}" cy="${random() * 120}" r="${1.5 + random() * 2}" fill="#fff" opacity=".8"/>`,
    ) +
    mountain(200, 226, 1.2, '#7a6fa8', '#c9b8dd') +
    mountain(800, 226, 1.4, '#6f659c', '#c9b8dd') +
    pyramid(330, 232, 0.7) +
    ground(216, '#8f7fa6', 8, 3) +
    arch(480, 0.94) +
    ground(238, '#9f8fb3', 5, 1) +
    crystals(300, 280, 0.7, '#7fe3d4') +
    crystals(690, 276, 0.8, '#b58cf0') +
    stands(emoji('moai'), 210, 282, 88) +
    stands(emoji('moai'), 766, 286, 96, true) +
    stone(390, 316, 1.1, '#7d7092') +
    stone(600, 320, 1.3, '#7d7092'),
);

/** A dark wood, with eyes in every bush. */
const woods = scene(
  air(WIDTH, 240, '#7fb79a', '#cfe8c0') +
    strewn(13, 9, (_, i) => pine(i * 80 + 10, 208, 1.2 + (i % 3) * 0.2, '#6aa884')) +
    strewn(9, 9, (_, i) => pine(i * 120 + 40, 228, 1.6 + (i % 2) * 0.3, i % 2 ? '#3f8f5a' : '#4f9f66')) +
    ground(218, '#7fb864', 8, 2) +
    meadow(232, '#7fb864', 29, ['#ffffff', '#ffd25a']) +
    bush(270, 248, 1.2, '#4a9650') +
    stands(emoji('wood'), 350, 318, 70) +
    stands(emoji('mushroom'), 700, 312, 42) +
    stands(emoji('owl'), 226, 122, 44),
);

/** The king's road. */
const road = scene(
  air(WIDTH, 210, '#8fd3f7', '#fdf3cf') +
    cloud(200, 70, 0.9) +
    cloud(620, 52, 0.7) +
    ground(178, '#c4e69a', 12, 2) +
    keep(700, 182, 0.62) +
    house(250, 190, 0.6, '#e27a4e') +
    house(316, 196, 0.5, '#5b8fd6') +
    ground(200, '#a6da7c', 6, 0) +
    tree(130, 226, 1.1) +
    tree(836, 224, 1.2, '#7cc25f') +
    `<path d="M0 ${FEET - 26}H${WIDTH}v62H0z" fill="#d8b57c"/><path d="M0 ${FEET - 20}H${WIDTH}v48H0z" fill="#ebd09a"/>` +
    strewn(
      18,
      3,
      (random) =>
        `<ellipse cx="${random() * WIDTH}" cy="${FEET - 12 + random() * 34}" rx="${8 + random() * 10}" ry="4" fill="#d8b57c"/>`,
    ) +
    meadow(312, '#a6da7c', 13, ['#ffffff', '#ff9fb0', '#ffd25a']),
);

/**
 * The height must be a whole multiple of the plank: 2640 / 132 gives 20 planks. With a remainder
 * the count is cut down, and a strip at the bottom stays bare.
 */
const BOARD = { width: 1440, height: 2640, plank: 132 };

/** The notice board at the city gate: planks as wide as any window, with knots and nails. */
function board(): Drawing {
  const { width, height, plank } = BOARD;
  const planks = Array.from({ length: height / plank }, (_, i) => {
    const y = i * plank;
    // Four tones take turns, so planks that touch never have the same one; the plank at index 5
    // gets 0.95 again.
    const tone = shade('#a8683a', [1, 0.95, 1.04, 0.98][i % 4]!);
    // The plank's index goes into the seed, so that the planks do not all get the same grain.
    const grain = strewn(7, i + 11, (random) => {
      // The start of a line stays between 20 and 108 units below the plank's top. That keeps the
      // grain off the light upper edge, 6 units high, and the dark joint, which takes the last 8.
      const [x, down, length] = [random() * width, y + 20 + random() * (plank - 44), 80 + random() * 190];
      return `<path d="M${x} ${down}q${length / 2} ${random() * 12 - 6} ${length} 0" stroke="${shade(tone, 0.92)}" stroke-width="6" stroke-linecap="round" fill="none"/>`;
    });
    // Nails on odd planks sit 24 units further right, at 224 and 1264, so the columns do not look
    // ruled.
    const nails = [200, 1240]
      .map((x) => `<circle cx="${x + (i % 2) * 24}" cy="${y + 24}" r="7" fill="#5f3620"/>`)
      .join('');
    // The plank's fill has to come first, since it would hide the grain, edges and nails.
    return `<path d="M0 ${y}H${width}v${plank}H0z" fill="${tone}"/>${grain}<path d="M0 ${y}H${width}v6H0z" fill="${shade(tone, 1.1)}"/><path d="M0 ${y + plank - 8}H${width}v8H0z" fill="#7b4524"/>${nails}`;
  });
  return large(width, height, planks.join(''));
}

/**
 * The place in the list makes the name: the lake is `texture/adventure_1` and the road
 * `texture/adventure_6`. Add new places at the end, because inserting one earlier gives all later
 * names another picture.
 */
export const adventurePlaces: Record<string, Drawing> = {
  'texture/board': board(),
  ...Object.fromEntries(
    [lake, island, clearing, ruins, woods, road].map((place, kind) => [`texture/adventure_${kind + 1}`, place]),
  ),
};
