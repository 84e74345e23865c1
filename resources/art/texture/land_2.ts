/*
 * Draws desert scenery as SVG markup and gathers it in one table of named things. Helpers that
 * take a colour, a place or a size return markup strings, fixed drawings are plain strings, and
 * the export passes them through thing. Shapes written out here treat y = 0 as the ground and
 * negative y as up. Later markup paints over earlier, so bodies come before their shading.
 * Constants are built as the module loads, so a helper must stand above the first constant that
 * calls it.
 */
import { emoji, shade } from '../drawing';
import { dune, pyramid } from '../lands/desert';
import { pond, stands } from '../lands/land';
import { air } from '../scenery/air';
import { rounded, tuft } from '../scenery/shapes';
import { thing } from '../scenery/thing';
import { flower, group, stone } from '../world';

const icon = (name: string, width: number, x = 0, flip = false) => stands(emoji(name), x, 0, width, flip);

/** A table mountain in layers. */
const mesa = (colour: string) =>
  `<path d="M-150 0l26-60 8-120 30-34H70l24 30 10 118L150 0z" fill="${colour}"/><path d="M30-214H70l24 30 10 118L150 0H64z" fill="${shade(colour, 0.86)}"/><path d="M-118-150H92l2 22H-120zM-124-80H100l4 20H-126z" fill="#fff" opacity=".18"/>`;

/**
 * The opening is a gap in the outline, from x = 64 back to x = -36 on the ground, so whatever lies
 * behind shows through. The shaded side repeats the outer right curve of the first path number for
 * number, and a change to one has to be made in both.
 */
const arch = (colour: string) =>
  `<path d="M-130 0q-10-120 20-180 60-50 150-30 80 10 92 80 10 70-2 130H64q10-110-50-112-56 4-50 112z" fill="${colour}"/><path d="M40-210q80 10 92 80 10 70-2 130H64q6-60-8-92 30-50-16-118z" fill="${shade(colour, 0.87)}"/><path d="M-112-150q60-36 220-8M-122-90q26-14 60-14" stroke="#fff" stroke-opacity=".25" stroke-width="10" fill="none"/>`;

/**
 * The first colour is the wall, the second the stripes and the roof, whose right side is a shade
 * of it. The roof's edge at -88 reaches 4 units below the top of the wall at -92, which hides the
 * seam.
 */
const tent = (one: string, other: string) =>
  `<path d="M-110 0L-84-92H84L110 0z" fill="${one}"/><path d="M-70 0l10-92h30l-6 92zM20 0l-4-92h30L58 0z" fill="${other}"/><path d="M-96-88L0-168 96-88z" fill="${other}"/><path d="M0-168L96-88H26z" fill="${shade(other, 0.87)}"/><path d="M-24 0q4-56 22-70 20 14 24 70z" fill="#6b4a35"/><path d="M-3-200h6v36h-6z" fill="#8a5530"/><path d="M3-198l34 11-34 11z" fill="#ff9f4a"/>`;

const jar = (x: number, size: number, colour: string) =>
  group(
    x,
    0,
    size,
    `<path d="M-20-112H20v14l-8 8q46 22 34 60-8 24-26 30h-40q-18-6-26-30-12-38 34-60l-8-8z" fill="${colour}"/><path d="M6-112H20v14l-8 8q46 22 34 60-8 24-26 30H6q28-50 0-88z" fill="${shade(colour, 0.85)}"/><path d="M-45-48q45 18 90 0l1 14q-46 18-92 0z" fill="#fff1d0"/>`,
  );

const well =
  '<path d="M-62-66H62V0H-62z" fill="#d9bf94"/><path d="M12-66H62V0H12z" fill="#bfa377"/><path d="M-70-78H70v18H-70z" fill="#ecd6ac"/><path d="M-56-40h32M-10-22h34M28-44h26" stroke="#a88c62" stroke-width="5"/><path d="M-52-170h10v96h-10zM42-170h10v96H42z" fill="#8a5530"/><path d="M-76-164L0-210 76-164z" fill="#c9714a"/><path d="M0-210L76-164H16z" fill="#a85a3a"/><path d="M-2-166h4v44h-4z" fill="#6b4a35"/><path d="M-13-124h26l-5 26H-8z" fill="#a8713f"/>';

const obelisk =
  '<path d="M-40-18H40V0H-40z" fill="#d2b07a"/><path d="M-24-210L0-250 24-210 30-18h-60z" fill="#f3dcae"/><path d="M0-250L24-210 30-18H6z" fill="#d9bd88"/><circle cy="-160" r="14" fill="#ffb52e"/><path d="M-14-120h28v8h-28zM-14-96h28v8h-28zM-14-72h28v8h-28z" fill="#c49a5e"/>';

const sundial =
  '<ellipse cy="-8" rx="92" ry="16" fill="#d2b07a"/><ellipse cy="-22" rx="92" ry="17" fill="#f6e3ba"/><ellipse cy="-22" rx="70" ry="12" fill="#e9cf9c"/><path d="M-40-24L36-118 44-24z" fill="#e58a3a"/><path d="M36-118L44-24H20z" fill="#c4702a"/>';

/**
 * Each column is 24 wide, and its shadow is a strip 6 wide that starts 18 further right, so the
 * column at -116 has its strip at -98. Move a column in the second path and its strip in the third
 * has to follow.
 */
const temple =
  '<path d="M-150-24H150V0H-150zM-134-46H134v22H-134z" fill="#dcb678"/><path d="M-116-150h24V-46h-24zM-62-150h24V-46h-24zM-10-150h24V-46h-24zM42-150h24V-46H42zM94-150h24V-46H94z" fill="#fbe8c0"/><path d="M-98-150h6V-46h-6zM-44-150h6V-46h-6zM8-150h6V-46H8zM60-150h6V-46h-6zM112-150h6V-46h-6z" fill="#dfc593"/><path d="M-140-176H140v28H-140z" fill="#f0cf8e"/><path d="M-140-176L0-250 140-176z" fill="#f7dca0"/><path d="M0-250L140-176H40z" fill="#dfbe7e"/><circle cy="-202" r="19" fill="#ffae2a"/>';

/**
 * The opacity sits on the group, so the buildings are blended as one picture. Set on each path, it
 * would let overlapping towers show through one another.
 */
const city =
  '<g opacity=".8"><path d="M-170 0v-70h50v-40h46V0z" fill="#e9cfe0"/><path d="M-60 0v-130q34-54 68 0V0z" fill="#f3dcec"/><path d="M-20 0v-152q20 4 28 22V0z" fill="#dfc0d8"/><path d="M-26-184l8 22h-16z" fill="#ffc25a"/><path d="M20 0v-90h56v-50q22-36 44 0V0zM130 0v-60h40V0z" fill="#e4c6dc"/><path d="M-100-110v-40l13-24 13 24v40z" fill="#f3dcec"/></g>';

/**
 * T mirrors the last control point, which makes both halves of a mound match: the bank's control
 * at (-110, -50), reflected in the crest (0, -50), gives (110, -50). The water crests at -34 and
 * leaves a rim of sand.
 */
const crescent =
  '<path d="M-170 0q60-50 170-50T170 0z" fill="#ecd08c"/><path d="M-150 0q70-34 150-34T150 0z" fill="#4fc3d9"/><path d="M-96-8q50-12 110-8" stroke="#fff" stroke-opacity=".7" stroke-width="6" fill="none" stroke-linecap="round"/>';

const amber = (x: number, size: number) =>
  group(
    x,
    0,
    size,
    '<path d="M-40 0L-52-66-30-104-8-70V0z" fill="#ffb238"/><path d="M-18 0V-124L8-172 34-124V0z" fill="#ffc85c"/><path d="M8-172L34-124V0H8z" fill="#f09a22"/><path d="M34 0V-56L54-88 70-56 60 0z" fill="#f7a52c"/><path d="M-8-118l14-28v60z" fill="#fff" opacity=".5"/>',
  );

/**
 * The offsets add up: the eagle's feet are at -196 + 16 = -180, while the nest's bowl dips to -176
 * in the middle. As the bowl is painted after the bird, it hides the feet.
 */
const eyrie = `<path d="M-70 0l12-120 20-60 40-20 34 30 14 70L72 0z" fill="#b98a68"/><path d="M2-200l34 30 14 70L72 0H20z" fill="#9c7052"/><g transform="translate(0 -196)"><g transform="translate(0 16)">${icon('eagle', 112)}</g><path d="M-62-22Q0-2 62-22 58 18 0 20-58 18-62-22z" fill="#8a5a34"/><path d="M-70-14l50 12M-52-26l40 26M66-18L16 4M50-28L8 8M-30 12l70-12" stroke="#6b4226" stroke-width="6" stroke-linecap="round"/></g>`;

const datePalm = `${icon('palm-tree', 270)}`;

/** A copper pot with a long spout. */
const copper = (x: number, size: number) =>
  group(
    x,
    0,
    size,
    '<path d="M40-52q34-8 44-58l14 4q-6 66-52 78z" fill="#b5652c"/><path d="M-46-86q-50 0-44 40 6 28 44 24" stroke="#b5652c" stroke-width="12" fill="none"/><path d="M-34-8q-34-26-22-66 10-34 56-36 46 2 56 36 12 40-22 66z" fill="#e58a44"/><path d="M0-110q46 2 56 36 12 40-22 66H6q44-50-6-102z" fill="#c06c30"/><path d="M-30-108h60l-8-18h-44z" fill="#f2a766"/><circle cy="-134" r="10" fill="#c06c30"/><path d="M-40-8h80V0h-80z" fill="#a85a28"/><path d="M-40-74q6-18 22-20" stroke="#ffd2a0" stroke-width="8" stroke-linecap="round" fill="none"/>',
  );
/**
 * The first spout ends at x = -44 + 98 = 54, past the left edge of the second pot's handle at
 * about 44. They still don't touch, as the tip is 106 up and the smaller handle stays below 65.
 */
const pots = copper(-44, 1) + copper(112, 0.7);

const gold =
  '<path d="M-80 0q20-52 80-56 62 4 80 56z" fill="#ffc93c"/><path d="M0-56q62 4 80 56H30q10-34-30-56z" fill="#eda61e"/><circle cx="-30" cy="-20" r="13" fill="#ffe27a"/><circle cx="8" cy="-38" r="13" fill="#ffe27a"/><circle cx="38" cy="-14" r="13" fill="#ffdc62"/><circle cx="-4" cy="-10" r="13" fill="#ffe88e"/>';

const bells =
  '<path d="M-60-190h10V0h-10zM50-190h10V0H50z" fill="#8a5530"/><path d="M-76-196H76v14H-76z" fill="#a8713f"/><path d="M-2-182h4v20h-4z" fill="#6b4a35"/><path d="M-44-84q8-10 8-40 2-40 36-40t36 40q0 30 8 40z" fill="#ffc240"/><path d="M0-164q34 0 36 40 0 30 8 40H12q16-44-12-80z" fill="#e09c26"/><circle cy="-78" r="9" fill="#8a5530"/>';

const cactus = `${icon('cactus', 170)}`;
/**
 * The flower's lift of 136 is a fixed number that suits a cactus 150 wide. It doesn't follow the
 * width, so resizing the plant calls for a new offset.
 */
const flowering = `${icon('cactus', 150)}<g transform="translate(0 -136)">${flower(0, 8, 2.2, '#ff7fae')}</g>`;

const bushes = (colour: string) => rounded(-30, -24, 34, 26, colour) + rounded(22, -32, 42, 34, colour);

/** The things of the golden desert. */
export default {
  ...air,
  dune: thing(dune(0, 0, 1.6)),
  redDune: thing(
    `<path d="M-170 0Q-60-88 30-80 110-64 190 0z" fill="#ee9a6a"/><path d="M30-80Q110-64 190 0H44Q70-40 30-80z" fill="#d47f52"/>`,
  ),
  pyramid: thing(pyramid(0, 0, 1.8)),
  mesa: thing(mesa('#d98a5c')),
  redMesa: thing(mesa('#c9573f')),
  arch: thing(arch('#e0a070')),
  palm: thing(icon('palm-tree', 230, 0, true)),
  datePalm: thing(datePalm),
  cactus: thing(cactus),
  flowering: thing(flowering),
  camel: thing(icon('two-hump-camel', 170)),
  dromedary: thing(icon('camel', 160)),
  bells: thing(bells),
  city: thing(city),
  crescent: thing(crescent),
  scorpion: thing(icon('scorpion', 120)),
  amber: thing(amber(-10, 1)),
  eyrie: thing(eyrie),
  jars: thing(jar(-46, 1, '#c9714a') + jar(44, 0.8, '#e09a5a')),
  well: thing(well),
  obelisk: thing(obelisk),
  sundial: thing(sundial),
  temple: thing(temple),
  tent: thing(tent('#fff0d6', '#e5604f')),
  blueTent: thing(tent('#fff0d6', '#4f9fd6')),
  pots: thing(pots),
  gold: thing(gold),
  skull: thing(icon('skull', 70)),
  lizard: thing(icon('lizard', 76)),
  stone: thing(stone(0, 0, 1.7, '#cf9a66')),
  redStone: thing(stone(0, 0, 1.7, '#b85a42')),
  grass: thing(tuft),
  bush: thing(bushes('#a7b25a')),
  bloom: thing(flower(-12, 0, 2.4, '#ff8fb0') + flower(18, 0, 2, '#ffb24a')),
  shell: thing(icon('spiral-shell', 56)),
  pool: thing(group(0, -26, 1, pond(150, 34, '#5cc8d8', '#dcc27c'))),
};
