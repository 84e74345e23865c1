/*
 * Draws two tall backdrops, journey and glade, when the module loads. Each hands wide one long
 * joined string, and SVG paints in that order, so the sky comes first and the nearest plants last.
 * In journey the road and the meadow's plants both take the road's course from roadAt, so they
 * stay apart when it changes.
 */
import { large } from './drawing';
import { air, bush, cloud, flower, grass, hills, house, keep, mountain, pine, stone, strewn, sun, tree } from './world';

/** As wide as the widest window. */
const WIDTH = 1440;
const HEIGHT = 2400;
/**
 * Spare strip above and below the picture: the whole runs from y = -120 to BOTTOM at 2520, and
 * hills and road must reach BOTTOM to leave no gap.
 */
const MORE = 120;
export const BOTTOM = HEIGHT + MORE;
/**
 * The upper strip has one flat colour, which must match the first one given to air or a seam
 * shows. It is one unit higher than MORE to overlap the body.
 */
export const wide = (sky: string, body: string) =>
  large(WIDTH, HEIGHT + 2 * MORE, `<path d="M0-${MORE}h${WIDTH}v${MORE + 1}H0z" fill="${sky}"/>${body}`, -MORE);

/**
 * Runs from the bottom of a ray's own box, its tip at the light, to the top, so a ray fades
 * outwards whichever way it is turned.
 */
const beam =
  '<linearGradient id="beam" x1="0" y1="1" x2="0" y2="0"><stop offset=".1" stop-color="#fff6c8" stop-opacity=".55"/><stop offset="1" stop-color="#fff6c8" stop-opacity="0"/></linearGradient>';

/** Light in all directions from behind something. */
export const beams = (y: number) =>
  beam +
  Array.from({ length: 14 }, (_, i) => {
    const turn = (i * 360) / 14 + 8;
    return `<path d="M0 0L-46-900H46z" transform="translate(720 ${y}) rotate(${turn})" fill="url(#beam)"/>`;
  }).join('');

const flag = (x: number, y: number, colour: string) =>
  `<path d="M${x} ${y}v-64" stroke="#7b4524" stroke-width="6"/><path d="M${x} ${y - 62}q22-14 44 0t40-2l-12 17 12 17q-20 12-40 0t-44 0z" fill="${colour}"/>`;

/** The middle and half the width of the road at this height, from the castle's gate down to the lower edge. */
function roadAt(y: number) {
  // Goes from 0 at y = 1180 to 1 at BOTTOM. Outside that range a fractional power below gets a
  // negative base and gives NaN.
  const way = (y - 1180) / (BOTTOM - 1180);
  // The sway dies out at the bottom, so the road ends centred on 720. Halfway, at y = 1850, x is
  // about 758 and half about 158.
  return { x: 720 - Math.sin(way * 7.2) * 150 * (1 - way) ** 0.8, half: 24 + 330 * way ** 1.3 };
}

function road(share: number, colour: string) {
  const edge = (side: 1 | -1) =>
    Array.from({ length: 68 }, (_, i) => {
      const y = 1180 + i * 20;
      const { x, half } = roadAt(y);
      return `${(x + side * half * share).toFixed(1)} ${y}`;
    });
  // Down the left edge and back up the right one; unreversed, the outline would cross itself.
  return `<path d="M${[...edge(-1), ...edge(1).reverse()].join('L')}z" fill="${colour}"/>`;
}

/** Spreads things over the meadow, but not on the road. Nearer ones are larger. */
const grown = (count: number, seed: number, draw: (x: number, y: number, size: number, index: number) => string) =>
  strewn(count, seed, (random, index) => {
    // The square root crowds plants towards the lower edge: only a quarter of the random range
    // lands above 1965, the middle.
    const y = 1440 + 1050 * Math.sqrt(random());
    const { x, half } = roadAt(y);
    const side = index % 2 ? 1 : -1;
    const free = side > 0 ? WIDTH - x - half : x - half;
    return draw(x + side * (half + 24 + random() * free), y, 0.8 + (y - 1440) / 600, index);
  });

const blossoms = grown(90, 23, (x, y, size, i) =>
  flower(x, y, size, ['#ffffff', '#ff9fb0', '#ffd25a', '#b7a0f0', '#ff8a66'][i % 5]!),
);
const tufts = grown(60, 31, (x, y, size) => grass(x, y, size, '#74b954'));

/** Behind the login: the road that leads to the castle, on the morning of the first day. */
export const journey = wide(
  '#4fb0ec',
  air(WIDTH, HEIGHT, '#4fb0ec', '#a5dcf8', '#fdf3cf', '#fdf3cf') +
    sun(720, 1010, 210, '#fff0ae') +
    beams(1010) +
    mountain(250, 1180, 3.3, '#a9cbe6') +
    mountain(1190, 1190, 3.9, '#9cc1e0') +
    mountain(560, 1180, 2.1, '#bfdaee') +
    cloud(180, 1010, 1.5, '#ffffff', '#eaf4fb') +
    cloud(1290, 960, 1.2, '#ffffff', '#eaf4fb') +
    hills(WIDTH, 1170, 40, 2, BOTTOM, '#cdeaa0', 2) +
    house(330, 1170, 0.9, '#e27a4e') +
    house(430, 1186, 0.7, '#d9574a') +
    house(1050, 1176, 0.8, '#5b8fd6') +
    `<ellipse cx="720" cy="1190" rx="330" ry="60" fill="#b7e08c"/>` +
    keep(720, 1186, 2.7, '#f4e6cb', '#e2604f') +
    flag(720, 586, '#ffc53d') +
    flag(510, 812, '#4fb4f5') +
    flag(930, 812, '#4fb4f5') +
    hills(WIDTH, 1262, 34, 1, BOTTOM, '#b3de86', 0) +
    pine(120, 1270, 1.5) +
    pine(210, 1300, 1.9, '#4f9f66') +
    tree(1310, 1300, 1.8) +
    tree(1180, 1290, 1.2, '#7cc25f') +
    hills(WIDTH, 1390, 40, 2, BOTTOM, '#a0d777', 4) +
    road(1, '#f6e3b6') +
    road(0.82, '#ebd09a') +
    tree(90, 1560, 2.9) +
    bush(300, 1590, 1.7) +
    pine(1370, 1560, 2.9) +
    bush(1200, 1600, 1.9) +
    stone(250, 1840, 2) +
    stone(1230, 1980, 2.4) +
    tufts +
    blossoms +
    tree(-10, 2120, 4.4, '#62ae49') +
    bush(1400, 2230, 4, '#5fa846'),
);

/** A glade in the sun, where new heroes are made. */
export const glade = wide(
  '#5cb6ee',
  air(WIDTH, HEIGHT, '#5cb6ee', '#b4e2f9', '#fff3cf', '#fff3cf') +
    sun(720, 760, 330, '#fff3c0') +
    beams(760) +
    cloud(230, 560, 1.7) +
    cloud(1240, 480, 1.4) +
    mountain(150, 1040, 2.4, '#b9d5ea') +
    mountain(1310, 1040, 2.8, '#b0cee6') +
    hills(WIDTH, 1020, 36, 2, BOTTOM, '#c4e69a', 1) +
    pine(330, 1050, 1.3, '#5aa873') +
    pine(1080, 1050, 1.1, '#5aa873') +
    hills(WIDTH, 1090, 26, 1, BOTTOM, '#a6da7c', 3) +
    tree(140, 1200, 3.3) +
    tree(1330, 1210, 3.6) +
    bush(330, 1180, 1.5) +
    bush(1130, 1180, 1.7) +
    strewn(90, 41, (random, i) => {
      const y = 1190 + 1300 * random();
      const x = random() * WIDTH;
      // Flowers get i = 0, 3, 6, 9 and so on, whose remainders by 4 are 0, 3, 2, 1, so the four
      // colours still take turns.
      return i % 3
        ? grass(x, y, 1.3, '#7fc65c')
        : flower(x, y, 1.5, ['#ffffff', '#ff9fb0', '#ffd25a', '#b7a0f0'][i % 4]!);
    }),
);
