/*
 * Draws the ground before a castle as one string of SVG shapes, built when the module loads. It is
 * painted from back to front: sky, mountains, wooded hills, the mound, then the field and the
 * path, whose upper edges cover the mound's foot. The scattered plants come after the path, so
 * they have to work out for themselves where it runs.
 */
import { BOTTOM, wide } from './journey';
import { air, bush, cloud, flower, grass, group, hills, mountain, pine, stone, strewn, sun, tree } from './world';

const WIDTH = 1440;
const MIDDLE = WIDTH / 2;

/** How far the ground lies before the horizon, as a foot stands on it: things nearer are larger. */
const nearness = (y: number) => 0.8 + (y - 1300) / 620;

const meadow = strewn(150, 71, (random, i) => {
  // From 1330 to 2480, where nearness grows from about 0.85 to 2.7.
  const y = 1330 + 1150 * random();
  const x = random() * WIDTH;
  // Approximates the painted path, which widens towards the viewer: half its width is about 100 at
  // 1330 and 468 at 2480. If the path is redrawn, this has to follow, or grass will grow on it.
  const path = Math.abs(x - MIDDLE) < 90 + (y - 1300) * 0.32;
  // On the path three places in four stay empty and the fourth gets a small stone, so it looks
  // trodden.
  if (path) return i % 4 ? '' : stone(x, y, 0.35 * nearness(y), '#cdb484');
  // Multiples of four become flowers, and the remainder by 3 spreads them over all three colours:
  // 0, 4 and 8 give 0, 1 and 2.
  return i % 4
    ? grass(x, y, nearness(y), '#83c45c')
    : flower(x, y, nearness(y), ['#ffffff', '#ffd25a', '#ff9fb0'][i % 3]!);
});

/** Pointed stakes in the ground. */
const stakes = (x: number, y: number, size: number, turn: number) =>
  group(
    x,
    y,
    size,
    `<g transform="rotate(${turn})"><path d="M-60 0l8-70 10-16 10 16-6 70zM-16 4l4-80 10-16 10 16-4 80zM28 2l2-70 10-16 10 16 0 70z" fill="#a8683a"/><path d="M-42-86l10 16-6 70h-10zM-2-92l10 16-4 80h-8zM40-84l10 16 0 70h-10z" fill="#8a5530"/><path d="M-66-40l122-6v12l-122 6z" fill="#c98a52"/></g>`,
  );

/**
 * The origin is the middle of the lower edge, so y is where the crate stands. The two upper balls
 * lie over the gaps between the three lower ones.
 */
const crate = (x: number, y: number, size: number) =>
  group(
    x,
    y,
    size,
    '<path d="M-44-76H44V0H-44z" fill="#c98a52"/><path d="M0-76H44V0H0z" fill="#b3773f"/><path d="M-44-76H44v14H-44zM-44-14H44V0H-44z" fill="#8a5530"/>' +
      [-28, 0, 27].map((left) => `<circle cx="${left}" cy="-84" r="19" fill="#a9a39b"/>`).join('') +
      [-15, 14].map((left) => `<circle cx="${left}" cy="-104" r="19" fill="#bab4ab"/>`).join(''),
  );

/** The hill that carries the castle: flat on top, with a path of steps up to the gate. */
const mound =
  '<path d="M190 1300Q330 1270 384 1070 420 900 540 884H900Q1020 900 1056 1070 1110 1270 1250 1300z" fill="#a8d97c"/>' +
  '<path d="M900 884Q1020 900 1056 1070 1110 1270 1250 1300H860Q930 1090 850 884z" fill="#93c968"/>' +
  '<ellipse cx="720" cy="888" rx="262" ry="34" fill="#c3e898"/>' +
  bush(452, 1010, 1.1, '#7fbb57') +
  bush(1010, 1060, 1.3, '#74b04e') +
  flower(520, 960, 1.3, '#ffffff') +
  flower(930, 980, 1.3, '#ffd25a');

/** The ground before a raided castle: its hill in the middle, the slingshot's place below it on the path. */
export const siege = wide(
  '#59b7ee',
  air(WIDTH, BOTTOM, '#59b7ee', '#a5dbf8', '#fdf3cf', '#fdf3cf') +
    sun(1120, 560, 92, '#fff0ae') +
    cloud(300, 620, 1.9) +
    cloud(1180, 820, 1.5) +
    cloud(170, 900, 1.2) +
    mountain(150, 1190, 3, '#b4d2ea') +
    mountain(1300, 1190, 3.4, '#a9cbe6') +
    mountain(980, 1190, 1.8, '#c3dcef') +
    hills(WIDTH, 1150, 40, 2, BOTTOM, '#c9e79f', 1) +
    [60, 150, 240, 1180, 1270, 1360]
      .map((x, i) => pine(x, 1180 + (i % 3) * 12, 1.3 + (i % 2) * 0.4, '#5aa873'))
      .join('') +
    hills(WIDTH, 1240, 22, 1, BOTTOM, '#b0de84', 3) +
    tree(90, 1290, 2.4) +
    tree(1350, 1296, 2.7) +
    bush(250, 1290, 1.4) +
    bush(1200, 1294, 1.5) +
    mound +
    `<path d="M0 1296q720-36 ${WIDTH} 0V${BOTTOM}H0z" fill="#9fd873"/>` +
    `<path d="M640 1290h160Q860 1500 ${MIDDLE + 330} ${BOTTOM}H${MIDDLE - 330}Q580 1500 640 1290z" fill="#ecd6a2"/>` +
    `<path d="M664 1290h112Q830 1520 ${MIDDLE + 250} ${BOTTOM}H${MIDDLE - 250}Q610 1520 664 1290z" fill="#f4e3b8"/>` +
    meadow +
    stakes(250, 1560, 1.1, -6) +
    stakes(1220, 1600, 1.2, 7) +
    `<ellipse cx="${MIDDLE - 60}" cy="1900" rx="330" ry="54" fill="#e6d09c"/>` +
    crate(1030, 1916, 1.5) +
    bush(1400, 2040, 3) +
    bush(40, 2090, 3.2),
);
