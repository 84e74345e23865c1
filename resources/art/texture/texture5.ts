/*
 * Draws the slingshot, its stone and marks, and the tower it is aimed at, both whole and in ruins.
 * The palette below is shared between the pieces, so the loose brick and tile match the tower they
 * belong to. The tower and the ruin are both 150 wide, and in both the shadow's middle lies 14
 * above the lower edge, so the two line up when their lower edges do. Fork, tower and ruin are
 * built first as constants and then listed in the export.
 */
import { type Drawing, icon, line, place, shade, shape } from '../drawing';
import { halves } from '../items/shapes';
import type { Frames } from '../sheet';

/**
 * The art stays on a plane of 100 by 100 while each piece asks for its own size: 120 for the stone
 * and the dust, 150 for the aiming point and 200 for the flash.
 */
const thing = (body: string, size = 160): Drawing => icon(body, size);

/**
 * The fork draws its branches in this colour with a width of 38 over darker ones of 52, which
 * leaves an outline of about 7 on each side. A narrow streak in another shade of it follows on
 * top.
 */
const WOOD = '#a8683a';
/**
 * Outlines the fork and also colours its pin and the tower's flagpole. The arrow called line
 * writes the same value out, so it has to be changed there as well.
 */
const DARK = '#7b4524';
/**
 * Shared by the tower, the ruin and the brick. Their right sides are shades of it with factors
 * below 1, so one change keeps the lit and the shaded sides together.
 */
const WALL = '#e6dac6';
/**
 * Shared by the tower's hat, the slab lying in the ruin and the loose tile.
 */
const ROOF = '#e2604f';

/** The end of a prong, wound with leather, to which the band is tied. */
const tip = (x: number) =>
  `<path d="M${x - 21} 38h42v46h-42z" fill="#e9d9b8"/><path d="M${x} 38h21v46h-21z" fill="#cbb78f"/><path d="M${x - 21} 50h42M${x - 21} 68h42" stroke="#a98f64" stroke-width="5"/>`;

/** The forked branch of the slingshot, as tall as a hero, with a grip of red cloth. */
const fork = shape(
  300,
  440,
  `${line('M150 424V236M150 240Q46 208 44 40M150 240Q254 208 256 40', DARK, 52)}${line('M150 420V236M150 238Q50 204 48 42M150 238Q250 204 252 42', WOOD, 38)}${line('M140 410V246M138 232Q66 196 56 96M160 232Q232 196 244 110', shade(WOOD, 1.22), 9)}${tip(46)}${tip(254)}<circle cx="150" cy="214" r="15" fill="${DARK}"/><circle cx="150" cy="212" r="7" fill="${shade(WOOD, 0.9)}"/><path d="M122 300h56v92h-56z" fill="#d8402f"/><path d="M150 300h28v92h-28z" fill="#b53225"/><path d="M122 318l56 14M122 342l56 14M122 366l56 14" stroke="#f7b199" stroke-width="7"/><path d="M176 312q44 6 40 44-18-14-40-8z" fill="#d8402f"/>`,
);

/**
 * Each pair is the upper left corner of a brick of 15 by 8. The tower places them by hand to keep
 * clear of its window, which spans x from 60 to 90: the brick at (42, 136) ends at 57 and the one
 * at (92, 150) starts after it. They are drawn before the roof and the window, which would cover
 * any that overlap.
 */
const bricks = (rows: readonly (readonly [number, number])[]) =>
  rows.map(([x, y]) => `<path d="M${x} ${y}h15v8h-15z" fill="${shade(WALL, 0.86)}"/>`).join('');

/** A watchtower of a castle, with its pointed hat and a flag. */
const tower = shape(
  150,
  240,
  `<ellipse cx="75" cy="226" rx="56" ry="10" fill="#2b1d14" opacity=".18"/><path d="M36 92h78l6 134H30z" fill="${WALL}"/><path d="M75 92h39l6 134H75z" fill="${shade(WALL, 0.88)}"/><path d="M24 84h102v26q-51 12-102 0z" fill="${shade(WALL, 1.06)}"/><path d="M75 84h51v26q-25 6-51 6z" fill="${shade(WALL, 0.93)}"/>${bricks(
    [
      [42, 136],
      [92, 150],
      [50, 196],
      [90, 204],
      [40, 168],
    ],
  )}<path d="M12 90L75 14l63 76q-63 14-126 0z" fill="${ROOF}"/><path d="M75 14l63 76q-31 7-63 7z" fill="${shade(ROOF, 0.84)}"/><path d="M60 160v-18a15 15 0 0 1 30 0v18z" fill="#6b4a35"/><path d="M64 157v-14a11 11 0 0 1 22 0v14z" fill="#ffd96b"/><path d="M72 2h6v24h-6z" fill="${DARK}"/><path d="M78 3q14 8 28 2l-5 10 5 9q-14 5-28-3z" fill="#ffc53d"/>`,
);

/** The ruin of the tower. */
const ruin = shape(
  150,
  90,
  `<ellipse cx="75" cy="76" rx="66" ry="11" fill="#2b1d14" opacity=".18"/><path d="M32 76l3-40 12 8 8-18 14 16 9-10 12 16 11-6 16 34z" fill="${WALL}"/><path d="M75 76V38l3-6 12 16 11-6 16 34z" fill="${shade(WALL, 0.86)}"/><path d="M14 78q-4-18 14-20 16-2 18 20z" fill="${shade(WALL, 0.94)}"/><path d="M104 79q0-14 15-15t17 15z" fill="${shade(WALL, 0.78)}"/><path d="M52 78l10-18 26 9 4 10z" fill="${ROOF}"/>`,
);

/** The things of a raid with the slingshot. */
export default {
  fork,
  band: shape(22, 64, '<path d="M0 0h22v64H0z" fill="#8c3b2f"/><path d="M3 0h8v64H3z" fill="#d4705c"/>'),
  pouch: shape(
    120,
    76,
    '<path d="M4 16q56 30 112 0 6 32-16 46-40 20-80 0Q-2 48 4 16z" fill="#8a5530"/><path d="M60 30q30 0 56-14 6 32-16 46-20 10-40 10z" fill="#6f4224"/><path d="M16 34q44 22 88 0" fill="none" stroke="#c98a52" stroke-width="5" stroke-dasharray="9 8" stroke-linecap="round"/>',
  ),
  stone: thing(
    `${halves('M50 8q42 0 44 44T50 94 6 52 50 8z', '#a9a39b')}${line('M26 34q6-12 18-14', '#d9d4cc', 8)}<circle cx="62" cy="66" r="6" fill="#7f7a73"/><circle cx="38" cy="74" r="4" fill="#8d8780"/>`,
    120,
  ),
  point: thing(
    '<circle cx="50" cy="50" r="38" fill="#f2433a" opacity=".18"/><circle cx="50" cy="50" r="38" fill="none" stroke="#fff" stroke-width="12"/><circle cx="50" cy="50" r="38" fill="none" stroke="#f2433a" stroke-width="7"/><path d="M50 2v26M50 72v26M2 50h26M72 50h26" stroke="#f2433a" stroke-width="7" stroke-linecap="round"/><circle cx="50" cy="50" r="6" fill="#f2433a"/>',
    150,
  ),
  line: shape(
    35,
    45,
    '<path d="M17.500 2L33 22H24V43H11V22H2z" fill="#fff" stroke="#7b4524" stroke-opacity=".5" stroke-width="3" stroke-linejoin="round"/>',
  ),
  dust: thing(
    '<circle cx="32" cy="60" r="26" fill="#efe5d3"/><circle cx="68" cy="62" r="24" fill="#e0d2ba"/><circle cx="50" cy="42" r="28" fill="#fbf5e9"/>',
    120,
  ),
  flash: thing(
    `${place('<path d="M50 0l10 30 28-16-16 28 28 8-28 10 16 28-28-16-10 28-10-28-28 16 16-28-28-10 28-8-16-28 28 16z" fill="#ffd84a"/>')}${place('<path d="M50 0l10 30 28-16-16 28 28 8-28 10 16 28-28-16-10 28-10-28-28 16 16-28-28-10 28-8-16-28 28 16z" fill="#fff8dc"/>', { scale: 0.62, turn: 18 })}`,
    200,
  ),
  tower,
  ruin,
  brick: shape(
    40,
    34,
    `<path d="M3 8l30-5 5 22-28 7z" fill="${WALL}"/><path d="M22 5l11-2 5 22-12 3z" fill="${shade(WALL, 0.82)}"/>`,
  ),
  tile: shape(
    40,
    34,
    `<path d="M4 28L20 3l17 19z" fill="${ROOF}"/><path d="M20 3l17 19-14 3z" fill="${shade(ROOF, 0.82)}"/>`,
  ),
} satisfies Frames;
