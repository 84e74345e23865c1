/*
 * Builds the picture layers of the walking scenes for four chapters. Each chapter hands its
 * colours and ready SVG pieces to `walk`, which stacks them into background, scenery, road and
 * foreground, keyed by layer and chapter number. The layers repeat sideways every 1080 units:
 * loose things are drawn again past both edges by `wrapped`, while the lines of hills close on
 * themselves. Scattered things come from fixed seeds, so the pictures do not change between runs.
 */
import { type Drawing, emoji, large, shade } from './drawing';
import { dune, pyramid } from './lands/desert';
import { crystals, deadTree, volcano } from './lands/fire';
import { stands } from './lands/land';
import { peak, snowyPine } from './lands/snow';
import { air, bush, cloud, flower, grass, hills, mountain, pine, stone, strewn, sun, tree } from './world';

/**
 * The road's path strings repeat this width as a literal 1080, and the chapters cut it into slots
 * by hand (8 of 135, 5 of 216), so those have to change with it.
 */
const WIDTH = 1080;
/** Draws what reaches over an edge again on the other side. */
const wrapped = (body: string) =>
  `<g transform="translate(${-WIDTH} 0)">${body}</g>${body}<g transform="translate(${WIDTH} 0)">${body}</g>`;

/** What a hero walks through, from far to near. */
interface Walk {
  /**
   * From top to bottom, and at least two: `air` divides by the number of colours less one.
   */
  sky: readonly string[];
  /**
   * Colours the sun and its halo; when left out, the default of `sun` applies.
   */
  light?: string;
  /**
   * The underside is derived from it at 0.93; when left out, both tones fall back to the defaults
   * of `cloud`.
   */
  clouds?: string;
  /** On the horizon, standing at y 1180. */
  far: string;
  /** Two lines of hills before it. */
  hills: readonly [far: string, near: string];
  /** Beside the road, standing at y 400. */
  scenery: string;
  turf: string;
  floor: string;
  stones?: string;
  /** Between the hero and whoever looks on, standing at y 180. */
  near: string;
}

/** The four layers of a chapter; each goes by at its own speed. */
function walk(chapter: number, land: Walk): Record<string, Drawing> {
  const { sky, light, clouds, turf, floor, stones } = land;
  // Seed 13 makes the first random number about 0.0001, so the first pebble lies at x 0.11. Half
  // of it hangs over the left edge, and only the copy made by `wrapped` shows that half at the
  // right edge.
  const pebbles = strewn(26, 13, (random) => {
    // With ry below 14, pebbles reach from 76 to 634 at most, which keeps them on the floor
    // between 52 and 640. Each call takes the next number of the seeded run, so adding or
    // reordering calls moves all later pebbles.
    const [x, y] = [random() * WIDTH, 90 + random() * 530];
    return `<ellipse cx="${x}" cy="${y}" rx="${24 + random() * 44}" ry="${7 + random() * 7}" fill="${shade(floor, 0.91)}" opacity=".8"/>`;
  });
  // The background is not wrapped, so clouds and `far` pieces have to fit between 0 and 1080 or
  // they are cut at the seam.
  return {
    [`texture/walk_background_${chapter}`]: large(
      WIDTH,
      1300,
      air(WIDTH, 1300, ...sky) +
        sun(820, 300, 92, light) +
        cloud(260, 420, 1.7, clouds, clouds && shade(clouds, 0.93)) +
        cloud(760, 640, 1.2, clouds, clouds && shade(clouds, 0.93)) +
        land.far +
        hills(WIDTH, 1130, 40, 2, 1300, land.hills[0]) +
        hills(WIDTH, 1200, 34, 3, 1300, land.hills[1], 2),
    ),
    [`texture/walk_scenery_${chapter}`]: large(
      WIDTH,
      420,
      wrapped(land.scenery) + hills(WIDTH, 396, 5, 3, 420, shade(turf, 1.08)),
    ),
    [`texture/walk_road_${chapter}`]: large(
      WIDTH,
      640,
      `<path d="M0 0h1080v640H0z" fill="${turf}"/><path d="M0 26h1080v614H0z" fill="${shade(floor, 1.07)}"/><path d="M0 52h1080v588H0z" fill="${floor}"/>` +
        wrapped(
          pebbles +
            strewn(9, 31, (random) => stone(random() * WIDTH, 90 + random() * 520, 0.5 + random() * 0.5, stones)),
        ),
    ),
    [`texture/walk_foreground_${chapter}`]: large(WIDTH, 180, wrapped(land.near)),
  };
}

/** A hedge of grass in two tones. */
const blades = (one: string, other: string, count = 22) =>
  strewn(count, 19, (random, i) =>
    grass(((i + random()) * WIDTH) / count, 180, 2.6 + random() * 2, i % 2 ? one : other),
  );

/**
 * The keys carry the chapter number, so a number used twice would replace the earlier chapter's
 * layers. In the foregrounds, `(i + random()) * slot` gives each thing its own slot: the third of
 * 8 flowers lands between 270 and 405, which spreads them without large gaps.
 */
export const walks: Record<string, Drawing> = {
  ...walk(1, {
    sky: ['#6fc3f0', '#bfe8fb', '#eefaff'],
    far: mountain(300, 1180, 2.6, '#b4cfe4') + mountain(700, 1180, 3.1, '#a6c4dd'),
    hills: ['#c4e8aa', '#abdc8c'],
    scenery:
      pine(90, 400, 2.3) +
      pine(210, 404, 1.7, '#4f9f66') +
      tree(430, 402, 2.2) +
      bush(570, 404, 1.6) +
      pine(700, 400, 2, '#4f9f66') +
      tree(900, 404, 1.8, '#7cc25f') +
      bush(1010, 406, 1.2, '#6dbb4f'),
    turf: '#7cc25f',
    floor: '#ddb877',
    near:
      blades('#5fa846', '#6dbb4f') +
      strewn(8, 23, (random, i) => flower((i + random()) * 135, 172, 2.2, ['#ffffff', '#ff9fb0', '#ffd25a'][i % 3]!)),
  }),
  ...walk(2, {
    sky: ['#5fb4ea', '#cfe6ea', '#ffe9c0'],
    light: '#fff0b8',
    clouds: '#fff6e6',
    far: pyramid(300, 1180, 2.4) + pyramid(620, 1180, 1.5) + pyramid(900, 1180, 2),
    hills: ['#f6d9a0', '#f0c884'],
    scenery:
      stands(emoji('palm-tree'), 110, 402, 300) +
      dune(330, 404, 1.3) +
      stands(emoji('cactus'), 480, 402, 170) +
      stands(emoji('palm-tree'), 700, 402, 260, true) +
      stone(820, 404, 2.2, '#d2a468') +
      stands(emoji('cactus'), 960, 402, 130),
    turf: '#e0b264',
    floor: '#f3d594',
    stones: '#d2a468',
    near:
      blades('#b9a852', '#c9b65e', 13) + strewn(5, 23, (random, i) => stone((i + random()) * 216, 176, 2, '#cf9a5f')),
  }),
  ...walk(3, {
    sky: ['#6f9fd6', '#b5d8ef', '#f0f8fc'],
    light: '#fbfdf0',
    far: peak(260, 1180, 2.4) + peak(560, 1180, 1.7) + peak(860, 1180, 2.7),
    hills: ['#dbe8f3', '#e9f2f9'],
    scenery:
      snowyPine(90, 402, 2.6) +
      snowyPine(220, 404, 1.9) +
      snowyPine(470, 402, 2.3) +
      stands(emoji('snowman'), 610, 402, 150) +
      snowyPine(760, 402, 2.7) +
      snowyPine(960, 404, 2),
    turf: '#f2f8fc',
    floor: '#cfdeed',
    stones: '#a9bbd0',
    near: strewn(
      12,
      23,
      (random, i) =>
        `<ellipse cx="${(i + random()) * 90}" cy="180" rx="${70 + random() * 50}" ry="${34 + random() * 30}" fill="${i % 2 ? '#ffffff' : '#e9f2f9'}"/>`,
    ),
  }),
  ...walk(4, {
    sky: ['#3f2a4a', '#8f3f52', '#ff9a5a'],
    light: '#ffd08a',
    clouds: '#8d5a68',
    far: volcano(300, 1180, 2) + mountain(760, 1180, 2.9, '#5a3f58', '#ff8a2e'),
    hills: ['#6b4660', '#5c4158'],
    scenery:
      deadTree(90, 402, 2.6) +
      crystals(270, 404, 1.6, '#9b6be0') +
      deadTree(470, 402, 2) +
      stone(620, 404, 3, '#4a3850') +
      crystals(790, 404, 1.3, '#f2604f') +
      deadTree(950, 402, 2.4),
    turf: '#4f3a4e',
    floor: '#8a6b78',
    stones: '#5f4660',
    near: strewn(14, 23, (random, i) =>
      stone((i + random()) * 77, 182, 2.2 + random() * 1.6, i % 2 ? '#3f2d3f' : '#4a3850'),
    ),
  }),
};
