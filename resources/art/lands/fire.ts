/*
 * Composes the fourth chapter's page, a dark rock land with a river of lava, six sights and
 * scattered stones, dead trees, cracks and crystals. The small drawing functions serve both the
 * sights and the scattered things, so a change to one shows in both. Inside a sight only the order
 * of joining decides what covers what, because page sorts a sight as a whole.
 */
import { Chapters } from '../../../src/stage/Chapters';
import { emoji, shade } from '../drawing';
import { group, stone, strewn } from '../world';
import { page, pond, stands } from './land';

const ROCK = '#6d5468';
/**
 * Shared by the river, the cracks, the volcano, the pool and the forge, so that all the molten
 * rock matches.
 */
const LAVA = '#ff8a2e';
const GLOW = '#ffc53d';

/**
 * The foot is at y = 0, the crater at -150 and the top of the smoke at -246.
 */
export const volcano = (x: number, y: number, size: number) =>
  group(
    x,
    y,
    size,
    `<path d="M-130 0L-34-150H34L130 0z" fill="#5a4358"/><path d="M0-150H34L130 0H30z" fill="#47344a"/><path d="M-34-150q34 22 68 0l14 22q-12 34-20 4-6 50-18 8-8 30-18-4-8 44-24-6z" fill="${LAVA}"/><ellipse cy="-150" rx="34" ry="9" fill="${GLOW}"/><circle cx="-8" cy="-186" r="20" fill="#8d7a8f"/><circle cx="16" cy="-208" r="26" fill="#a08ea2"/><circle cx="-14" cy="-228" r="18" fill="#b3a3b5"/>`,
  );

/**
 * The trunk and branches are open strokes, so without fill none SVG would fill the shapes between
 * them with black.
 */
export const deadTree = (x: number, y: number, size: number) =>
  group(
    x,
    y,
    size,
    '<path d="M-7 0l4-60-24-26M-2-50l26-36M-1-58V-104M-20-80l-2-22M18-78l16-6" stroke="#3f2d3f" stroke-width="9" stroke-linecap="round" fill="none"/>',
  );

/**
 * The other tones are shaded from colour, so one value recolours the whole cluster.
 */
export const crystals = (x: number, y: number, size: number, colour: string) =>
  group(
    x,
    y,
    size,
    `<path d="M-30 0L-38-40-22-62-10-40V0z" fill="${colour}"/><path d="M-14 0V-76L4-104 20-76V0z" fill="${shade(colour, 1.14)}"/><path d="M4-104L20-76V0H4z" fill="${shade(colour, 0.84)}"/><path d="M20 0V-34L34-52 44-34 38 0z" fill="${shade(colour, 0.92)}"/>`,
  );

/** A crack in the ground that glows. */
const crack = (x: number, y: number, size: number) =>
  group(
    x,
    y,
    size,
    `<path d="M-50 4l26-10 14 8 24-14 12 8 26-6" stroke="${LAVA}" stroke-width="13" stroke-linecap="round" stroke-linejoin="round" fill="none"/><path d="M-42 2l18-8 14 8 24-14 12 8 16-4" stroke="${GLOW}" stroke-width="5" stroke-linecap="round" stroke-linejoin="round" fill="none"/>`,
  );

/**
 * The roof adds 70 to height. Below 60 the lower window would get two minus signs in a row, which
 * breaks the path.
 */
const tower = (x: number, y: number, height: number) =>
  group(
    x,
    y,
    1,
    `<path d="M-26-${height}H26L34 0H-34z" fill="#4a3850"/><path d="M4-${height}H26L34 0H8z" fill="#392a40"/><path d="M-36-${height}L0-${height + 70} 36-${height}z" fill="#d9483f"/><path d="M0-${height + 70}L36-${height}H8z" fill="#b23a35"/><path d="M-7-${height - 20}h14v20h-14zM-7-${height - 60}h14v20h-14z" fill="${GLOW}"/>`,
  );

/**
 * At size 1.4 and y = 60 the smoke ends about 284 above the sight's foot. The page allows for 300
 * when it repeats a drawing across the edge, so a much larger volcano would be cut at the seam.
 */
const mouth = volcano(-20, 60, 1.4) + stone(130, 80, 1.8, '#5f4660') + crack(70, 110, 1.2);

/**
 * The tallest tower is joined after the other two because it stands in front of them.
 */
const keep =
  tower(-90, 0, 120) +
  tower(80, -10, 100) +
  tower(0, 30, 180) +
  stands(emoji('bat'), -140, -150, 70) +
  crystals(120, 90, 0.8, '#9b6be0');

const bones =
  stands(emoji('t-rex'), -60, 30, 210) +
  stands(emoji('bone'), 90, 80, 84) +
  stands(emoji('skull'), 130, 0, 74) +
  crack(20, 110, 1.1) +
  deadTree(-160, -20, 1.3);

const pool =
  group(0, 10, 1, pond(320, 170, LAVA, '#4a3548')) +
  `<circle cx="-70" cy="14" r="16" fill="${GLOW}"/><circle cx="30" cy="46" r="11" fill="${GLOW}"/><circle cx="80" cy="-6" r="19" fill="${GLOW}"/>` +
  stone(-170, 60, 1.7, '#5f4660') +
  stone(160, 70, 2, '#5f4660') +
  deadTree(150, -40, 1.4);

const cave =
  crystals(-90, 20, 1.5, '#f2604f') +
  crystals(10, -20, 1.9, '#9b6be0') +
  crystals(110, 40, 1.3, '#4fb4f5') +
  stands(emoji('gem-stone'), 10, 80, 60);

/**
 * Only the building is scaled by 1.5; the hammer and pick are outside the group and keep their own
 * widths.
 */
const forge =
  group(
    0,
    20,
    1.5,
    `<path d="M-70 0V-64H70V0z" fill="#5a4358"/><path d="M10-64H70V0H10z" fill="#47344a"/><path d="M-84-58L0-104 84-58z" fill="#8a3a3a"/><path d="M0-104L84-58H14z" fill="#6f2f33"/><path d="M-26 0v-30a26 26 0 0 1 52 0V0z" fill="${LAVA}"/><path d="M-14 0v-24a14 14 0 0 1 28 0V0z" fill="${GLOW}"/><path d="M36-122h20v44H36z" fill="#47344a"/>`,
  ) +
  stands(emoji('hammer'), -110, 80, 80) +
  stands(emoji('pick'), 120, 90, 80);

/** The glowing peaks of the fourth chapter. */
export const fire = page(
  Chapters[3]!,
  {
    ground: ROCK,
    road: '#b99aa6',
    count: 330,
    river: [LAVA, '#47344a'],
    sights: [mouth, forge, bones, keep, pool, cave],
    things: (x, y, size, i) => {
      if (i % 4 === 0) return stone(x, y, size * 1.5, '#5a4358');
      if (i % 4 === 1) return deadTree(x, y, size * 0.9);
      if (i % 8 === 2) return crack(x, y, size);
      // Reached by i = 6, 14, 22, 30 and so on. Every third of these divides by 3 and turns red,
      // the others violet.
      if (i % 8 === 6) return crystals(x, y, size * 0.6, i % 3 ? '#9b6be0' : '#f2604f');
      // Seeding with the index gives each spot its own pattern of three pebbles, at most 30 to the
      // side and 15 up or down. They ignore size.
      return strewn(3, i + 3, (random) => {
        const [left, top] = [x + random() * 60 - 30, y + random() * 30 - 15];
        return `<ellipse cx="${left}" cy="${top}" rx="9" ry="5" fill="#4f3a4e"/>`;
      });
    },
  },
  53,
);
