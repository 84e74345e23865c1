/*
 * Draws a cross-section of a mine as one long string of SVG shapes, put together once when the
 * module loads. Sky, hills and meadow lie above SURFACE, and earth that darkens with depth lies
 * below it. Later shapes cover earlier ones, so the order of the pieces is the order of depth:
 * soil, lost things, shaft, grass, then the pits. FLOORS and PIT fix the geometry that the shaft
 * and the pits share, which is why the ladder needs no knowledge of what a pit contains.
 */
import { emoji, shade } from './drawing';
import { BOTTOM, wide } from './journey';
import { crystals } from './lands/fire';
import { air, bush, cloud, flower, grass, group, hills, mountain, pine, stone, strewn, sun, tree } from './world';

/**
 * The wavy edge of the grass is written out as eight bends of 180 units, which make 1440. A change
 * here has to be repeated in that path, since it doesn't follow the constant.
 */
const WIDTH = 1440;
const SURFACE = 500;
/** Where the floors of the three pits are, from the top down. */
const FLOORS = [944, 1354, 1764] as const;
/**
 * Floors lie 410 apart and a pit is 344 high, which leaves 66 units of earth between one floor and
 * the next roof. A height above 410 would make the pits overlap.
 */
const PIT = { left: 208, right: 1232, height: 344 };

const soil = '#8a6047';

/** Old things that lie in the earth. */
const lost = strewn(120, 37, (random, i) => {
  // The height runs from 560 to 20 units above BOTTOM, so nothing is centred in the grass or on
  // the lower edge.
  const [x, y] = [random() * WIDTH, SURFACE + 60 + random() * (BOTTOM - SURFACE - 80)];
  const size = 0.5 + random() * 0.9;
  // Multiples of five become stones; the rest are flat lumps of earth in two alternating tones.
  return i % 5
    ? `<ellipse cx="${x}" cy="${y}" rx="${30 * size}" ry="${17 * size}" fill="${i % 2 ? '#7b5540' : '#996d52'}"/>`
    : stone(x, y, size, '#a58a78');
});
/**
 * SVG applies the transforms from right to left: the point (50, 50) of the emoji moves to the
 * origin first, so scaling and turning happen around it, and it ends up at (x, y).
 */
const buried = (name: string, x: number, y: number, size: number, turn: number, colours = {}) =>
  `<g transform="translate(${x} ${y}) rotate(${turn}) scale(${size}) translate(-50 -50)" opacity=".8">${emoji(name, colours)}</g>`;

/**
 * The origin is where the lamp hangs, not its middle. A pit passes the lower edge of its beam, and
 * the cord starts 6 units higher, so no gap shows. The two translucent circles are the glow.
 */
const lamp = (x: number, y: number) =>
  group(
    x,
    y,
    1,
    '<circle cy="62" r="150" fill="#ffd98a" opacity=".13"/><circle cy="62" r="84" fill="#ffe2a0" opacity=".2"/><path d="M-2-6h4v36h-4z" fill="#4a3426"/><path d="M-20 30H20l-5 12h-30z" fill="#59606e"/><path d="M-16 42h32l-4 38h-24z" fill="#ffe27a"/><path d="M0 42h16l-4 38H0z" fill="#ffcf4a"/><path d="M-18 80h36v9h-36z" fill="#59606e"/>',
  );

/** The way down: a shaft with a ladder behind everything. */
function ladder(x: number) {
  // The poles start at 466, above the grass, and end at 1734, inside the lowest pit. The opaque
  // pits are painted later, so the ladder shows only above the first pit and in the earth between
  // them.
  const [from, to] = [SURFACE - 34, FLOORS[2] - 30];
  // Rounding down keeps the last rung on the poles: 1268 / 44 gives 28 rungs, the first at 488 and
  // the last at 1676.
  const rungs = Array.from({ length: Math.floor((to - from) / 44) }, (_, i) => {
    const y = from + 22 + i * 44;
    return `<path d="M${x - 30} ${y}h60v11h-60z" fill="#b3773f"/>`;
  });
  return `<path d="M${x - 62} ${SURFACE - 6}h124V${to}h-124z" fill="#4c3329"/><path d="M${x - 38} ${from}h13V${to}h-13zM${x + 25} ${from}h13V${to}h-13z" fill="#8a5530"/>${rungs.join('')}`;
}

/** A pit, with a lamp, rails for the cart, and the rock with the ore on the right. */
function pit(floor: number, seam: string, index: number) {
  const { left, right, height } = PIT;
  const top = floor - height;
  // The inset moves the walls and the roof inwards but leaves the floor, so drawing it with 0 and
  // then 16 leaves a lighter rim. The last bend of the roof takes up whatever width remains: both
  // shapes reach x = 1122 there, and their right walls then stand at 1218 and 1202.
  const hollow = (inset: number, colour: string) =>
    `<path d="M${left + inset} ${floor}V${top + 96 + inset}q4-90 110-92 150-14 300 4t330-6 ${right - left - 850 - inset} 10q104 6 ${96 - inset} 96V${floor}z" fill="${colour}"/>`;
  const wall = strewn(20, 13 + index, (random) => {
    // These ranges replace clipping. A slab ends at most 926 units from the left and 300 below the
    // top, inside a hollow that is 1024 wide and 344 high.
    const [x, y] = [left + 70 + random() * 760, top + 70 + random() * 200];
    return `<rect x="${x}" y="${y}" width="${46 + random() * 50}" height="${18 + random() * 12}" rx="9" fill="#6d4d3e" opacity=".55"/>`;
  });
  // A post ends 10 units above the floor line, where the strip of ground painted later hides its
  // foot. The beam covers its top in the same way.
  const post = (x: number) =>
    `<path d="M${x} ${top + 40}h34v${height - 50}h-34z" fill="#a8683a"/><path d="M${x + 19} ${top + 40}h15v${height - 50}h-15z" fill="#8a5530"/>`;
  // The relative steps add up to 306 to the right, so the rock ends 36 units beyond the pit's
  // right edge and merges with the earth. Its peak is 342 above the floor, just under the 344 of
  // the pit.
  const face = `M${right - 270} ${floor - 8}l26-66-14-58 44-46 6-70 62-34 40-44 66-16 40 26 34 62-12 58 28 70-14 60V${floor - 8}z`;
  // Places are measured leftwards from the right edge and upwards from the floor, so the ore stays
  // on the rock in whichever pit it is drawn.
  const vein = (x: number, y: number, size: number) => crystals(right - x, floor - y, size, seam);
  return (
    hollow(0, '#5f4234') +
    hollow(16, '#4f362b') +
    wall +
    post(left + 440) +
    post(right - 330) +
    `<path d="M${left + 400} ${top + 26}h${right - left - 700}v34h-${right - left - 700}z" fill="#c98a52"/><path d="M${left + 400} ${top + 46}h${right - left - 700}v14h-${right - left - 700}z" fill="#a8683a"/>` +
    lamp(left + 570, top + 60) +
    `<path d="${face}" fill="#8d7b78"/><path d="M${right - 150} ${floor - 8}l20-110 40-60 20-90 62-70V${floor - 8}z" fill="#7a6966"/>` +
    vein(176, 60, 0.9) +
    vein(100, 150, 1.15) +
    vein(60, 36, 1.3) +
    vein(222, 22, 0.7) +
    `<path d="M${left} ${floor - 34}q260-14 512 0t512 0q52 20 6 46H${left}q-36-24 0-46z" fill="#b58a64"/><path d="M${left} ${floor - 12}q260-10 512 2t512-4q34 16 6 28H${left}q-24-14 0-24z" fill="${shade('#b58a64', 0.84)}"/>` +
    `<path d="M${left + 8} ${floor - 22}h360v9h-360z" fill="#6c6478"/>${[0, 1, 2, 3, 4, 5, 6].map((at) => `<path d="M${left + 24 + at * 50} ${floor - 26}h20v18h-20z" fill="#7b5a44"/>`).join('')}`
  );
}

const meadow = strewn(60, 61, (random, i) => {
  const x = random() * WIDTH;
  return i % 3
    ? grass(x, SURFACE + 6, 1 + random() * 0.5, '#74b954')
    : flower(x, SURFACE + 4, 1.2, ['#ffffff', '#ffd25a', '#ff9fb0'][i % 9 ? 1 : 0]!);
});

/** The mine, cut open from the meadow down to the last pit. */
export const mine = wide(
  '#59b7ee',
  air(WIDTH, BOTTOM, '#59b7ee', '#a5dbf8', '#a5dbf8', '#fdf3cf', '#fdf3cf', '#fdf3cf') +
    sun(1150, 150, 84, '#fff0ae') +
    cloud(250, 200, 1.6) +
    cloud(900, 330, 1.2) +
    mountain(230, 470, 2.2, '#b4d2ea') +
    mountain(1130, 470, 2.6, '#a9cbe6') +
    hills(WIDTH, 440, 26, 2, SURFACE + 40, '#b7e08b', 1) +
    [70, 170, 1010, 1330].map((x, i) => pine(x, 476, 1.1 + (i % 2) * 0.4, '#5aa873')).join('') +
    tree(560, 486, 1.4) +
    tree(1230, 490, 1.6) +
    bush(700, 496, 1.1) +
    `<path d="M0 ${SURFACE - 6}h${WIDTH}V${BOTTOM}H0z" fill="${soil}"/>` +
    hills(WIDTH, 1180, 30, 1, BOTTOM, shade(soil, 0.93), 2) +
    hills(WIDTH, 1600, 34, 2, BOTTOM, shade(soil, 0.86), 1) +
    hills(WIDTH, 2010, 30, 1, BOTTOM, shade(soil, 0.78), 3) +
    lost +
    // Not behind the buttons, in a short window or in a tall one.
    buried('sauropod', 560, 1832, 0.75, -8, { '#00d26a': '#dcc7a8', '#008463': '#c2aa88' }) +
    buried('bone', 1080, 2076, 0.7, 30) +
    buried('worm', 110, 1060, 0.7, 0) +
    buried('key', 1340, 1480, 0.7, 40) +
    buried('coin', 90, 1560, 0.6, 10) +
    crystals(1350, 2180, 1.3, '#9b6be0') +
    ladder(306) +
    `<path d="M0 ${SURFACE - 14}q90-12 180 0t180 0 180 0 180 0 180 0 180 0 180 0 180 0v34q-24 26-48 4-30 22-60-2-40 30-76 2-40 20-70-4-36 30-80 4-44 22-84-2-40 26-80 2-36 22-70-4-40 28-84 4-40 20-80-2-44 26-86 2-36 22-74-2-40 24-80 2-44 22-84-2-40 26-84 2-36 20-68-2-44 24-78 0-30 16-54-6z" fill="#9bd872"/>` +
    meadow +
    FLOORS.map((floor, index) => pit(floor, ['#ffc53d', '#4fb4f5', '#b57cf0'][index]!, index)).join(''),
);
