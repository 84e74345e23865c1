/*
 * Draws volcanic scenery as SVG markup and exports it as a table of named things. Builders with
 * parameters are reused at other sizes, places or colours, both in the table and inside larger
 * drawings: the pillar carries a flame, for instance. Two shared colours tie the fires together.
 * The strings are put together while the module loads, so the colours and builders have to be
 * declared before the drawings that use them. Shapes are stacked from back to front on a ground at
 * y = 0.
 */
import { emoji, shade } from '../drawing';
import { crystals, deadTree, volcano } from '../lands/fire';
import { stands } from '../lands/land';
import { air } from '../scenery/air';
import { bare, oak, spikes } from '../scenery/shapes';
import { thing } from '../scenery/thing';
import { group, mountain, stone } from '../world';

const LAVA = '#ff8a2e';
const GLOW = '#ffd25a';

const icon = (name: string, width: number, x = 0, flip = false) => stands(emoji(name), x, 0, width, flip);

const flame = (x: number, size: number) =>
  group(
    x,
    0,
    size,
    `<path d="M-34 0q-22-46 10-84 2 22 14 26 0-44 28-70 2 44 22 66 16 36-6 62z" fill="#ff6a3a"/><path d="M-18 0q-12-28 8-54 4 14 12 16 4-20 14-30 6 36 16 46 4 16-8 22z" fill="${GLOW}"/>`,
  );

const flint = `${stone(-36, 0, 2.3, '#7d7884')}${stone(50, 0, 1.7, '#948e9c')}<path d="M-10-84l8 18 18 4-18 6-8 18-6-18-18-6 18-4z" fill="${GLOW}"/>`;

/**
 * The three puffs grow from radius 20 to 32 as they rise and fade from 0.8 to 0.4, which thins the
 * steam upwards.
 */
const vent =
  '<path d="M-100 0q30-70 66-86h60Q66-66 104 0z" fill="#e9cf4a"/><path d="M10-86h16Q66-66 104 0H44q10-50-34-86z" fill="#c9a932"/><ellipse cx="-4" cy="-86" rx="32" ry="8" fill="#8f7a2a"/><circle cx="-8" cy="-122" r="20" fill="#fff3b8" opacity=".8"/><circle cx="16" cy="-152" r="26" fill="#fff3b8" opacity=".6"/><circle cx="-10" cy="-190" r="32" fill="#fff3b8" opacity=".4"/>';

const anvil =
  '<path d="M-34-26H34L46 0H-46z" fill="#8a5530"/><path d="M-66-96H76v26q-30 4-40 18v26h-70v-26q-2-16-34-18-16-10-18-26z" fill="#6b6f86"/><path d="M10-96H76v26q-30 4-40 18v26H10z" fill="#565a70"/><path d="M-66-96H76v10H-66z" fill="#9aa0b8"/>';

/**
 * The mouth is two arches, one over the other: 80 wide and 80 high in LAVA, then 40 wide and 50
 * high in GLOW. The smaller has to come second or it would vanish behind the other.
 */
const forge = `<path d="M-96-96H96V0H-96z" fill="#6d5268"/><path d="M20-96H96V0H20z" fill="#57405a"/><path d="M-112-90L0-156 112-90z" fill="#a8443f"/><path d="M0-156L112-90H20z" fill="#8a3636"/><path d="M-40 0v-40a40 40 0 0 1 80 0V0z" fill="${LAVA}"/><path d="M-20 0v-30a20 20 0 0 1 40 0V0z" fill="${GLOW}"/><path d="M50-190h30v70H50z" fill="#57405a"/><circle cx="66" cy="-214" r="18" fill="#b3a3b5" opacity=".7"/><circle cx="80" cy="-246" r="24" fill="#b3a3b5" opacity=".5"/>`;

const vines =
  '<path d="M-90 0q-10-150 60-170 80-16 96 60 8 60-10 110" stroke="#b8323f" stroke-width="16" fill="none" stroke-linecap="round"/><path d="M-40 0q10-90 60-100 40 0 36 50" stroke="#d9485a" stroke-width="12" fill="none" stroke-linecap="round"/><path d="M-92-60l-34-20 32-10zM-70-130l-24-36 40 6zM0-170l6-42 22 34zM60-120l40-18-14 36zM66-50l34-4-24 26zM8-98l-8-32 28 18z" fill="#f0677a"/>';

/**
 * The outline comes back to the ground for whatever height is given: up by height + 30, down 12,
 * then down height + 18, which leaves 0. Across, 34 + 8 - 18 makes a foot 24 wide. A height of 110
 * thus reaches -140.
 */
const rib = (x: number, height: number) =>
  `<path d="M${x} 0q-26-${height} 34-${height + 30}l8 12q-40 24-18 ${height + 18}z" fill="#f3e6cf"/>`;
const ribs = `${rib(-120, 110)}${rib(-66, 140)}${rib(-12, 150)}${rib(42, 130)}${rib(92, 96)}<path d="M-130 0q130-26 270 0z" fill="#d9c6a6"/>`;

const barrels =
  '<g transform="translate(-46 0)"><path d="M-40-90H40q12 45 0 90H-40q-12-45 0-90z" fill="#c08045"/><path d="M10-90H40q12 45 0 90H10q10-45 0-90z" fill="#a0662f"/><path d="M-45-70H45v10H-45zM-45-30H45v10H-45z" fill="#5a4a5c"/></g><g transform="translate(50 0)"><path d="M-36-76H36q10 38 0 76H-36q-10-38 0-76z" fill="#d2904f"/><path d="M8-76H36q10 38 0 76H8q10-38 0-76z" fill="#ad7238"/><path d="M-40-60H40v9H-40zM-40-26H40v9H-40z" fill="#5a4a5c"/></g>';

/**
 * The edge of the opening is written three times, in the wall, in its shaded half and in the red
 * glow that fills it. Change the three together, or a gap appears between wall and fire.
 */
const gate = `<path d="M-130 0V-150q0-90 130-100 130 10 130 100V0H70V-110q0-44-70-46-70 2-70 46V0z" fill="#5b3f58"/><path d="M0-250q130 10 130 100V0H70V-110q0-44-70-46z" fill="#472f47"/><path d="M-70 0V-110q0-44 70-46 70 2 70 46V0z" fill="#e8503a"/><path d="M-40 0V-90q0-30 40-32 40 2 40 32V0z" fill="${LAVA}"/><path d="M-110-210q-50-20-40-80 20 40 66 46zM110-210q50-20 40-80-20 40-66 46z" fill="#f3e6cf"/><circle cx="-26" cy="-194" r="10" fill="${GLOW}"/><circle cx="26" cy="-194" r="10" fill="${GLOW}"/>`;

const meteor = `<path d="M-120 0q20-40 120-42T120 0z" fill="#5a4560"/><circle cx="4" cy="-64" r="52" fill="#8a6f96"/><path d="M4-116a52 52 0 0 1 0 104q40-50 0-104z" fill="#6f5678"/><circle cx="-16" cy="-80" r="12" fill="#6f5678"/><circle cx="10" cy="-46" r="9" fill="#5a4560"/><path d="M-30-112L-110-220M0-122L-50-236M-48-94L-140-170" stroke="${LAVA}" stroke-width="10" stroke-linecap="round" opacity=".8"/>`;

/**
 * The flame is drawn with its foot at 0, then moved to -238, the top of the gold capital, and
 * shrunk to 0.7. Changing the pillar's height means changing that shift too.
 */
const pillar = (colour: string) =>
  `<path d="M-44-20H44V0H-44z" fill="${shade(colour, 0.8)}"/><path d="M-28-220H28V-20H-28z" fill="${colour}"/><path d="M6-220H28V-20H6z" fill="${shade(colour, 0.82)}"/><path d="M-42-238H42v22H-42z" fill="#ffc23c"/><g transform="translate(0 -238) scale(.7)">${flame(0, 1)}</g><path d="M-18-196h36v110l-18-18-18 18z" fill="#d9383f"/>`;

const throne =
  '<path d="M-90-20H90V0H-90z" fill="#8a3a4a"/><path d="M-60-210L-40-250-16-216 0-266 16-216 40-250 60-210V-20H-60z" fill="#ffc23c"/><path d="M0-266L16-216 40-250 60-210V-20H14z" fill="#e39a22"/><path d="M-40-196H40V-80H-40z" fill="#c9343f"/><path d="M-70-84H70v64H-70z" fill="#e0484a"/><path d="M14-84H70v64H14z" fill="#bb3540"/><circle cy="-222" r="11" fill="#6fd0ff"/>';

/**
 * Replacement colours for the lotus, keyed by the colour they stand in for. The dragon brings its
 * own table, since it turns the same '#f70a8d' into orange, not red.
 */
const RED = { '#f70a8d': '#d9283f', '#ff6dc6': '#ff8a7a', '#f837a2': '#f2505a' };
const lotus = (x: number, width: number) => stands(emoji('lotus', RED), x, 0, width);

/**
 * Added up, the bolt's steps bring its point to (-26, -154). It comes after the tree in the
 * string, so it strikes in front of the branches.
 */
const bolt = `${bare('#4a4560')}<path d="M10-330l-44 96h30l-22 80 66-106H10l32-70z" fill="${GLOW}"/>`;

/** The things of the glowing peaks. */
export default {
  ...air,
  volcano: thing(volcano(0, 0, 1.8)),
  peak: thing(mountain(0, 0, 2.2, '#6a4a66', '#ff9a4a')),
  ashPeak: thing(mountain(0, 0, 2.2, '#8a8290', '#c9c2cc')),
  stump: thing(deadTree(0, 0, 2.2)),
  bare: thing(bare('#4f3a4e')),
  ashTree: thing(oak('#a59aa6', '#6d6470')),
  flint: thing(flint),
  vent: thing(vent),
  obsidian: thing(spikes('#5b4d86')),
  ruby: thing(spikes('#ee5560')),
  anvil: thing(anvil),
  forge: thing(forge),
  vines: thing(vines),
  flame: thing(flame(0, 1.1)),
  flames: thing(flame(-44, 1) + flame(46, 0.8) + flame(0, 1.4)),
  ribs: thing(ribs),
  skull: thing(icon('skull', 84)),
  bone: thing(icon('bone', 70)),
  barrels: thing(barrels),
  beer: thing(icon('beer-mug', 76)),
  lotus: thing(lotus(0, 100)),
  lotuses: thing(lotus(-74, 110) + lotus(74, 120) + lotus(0, 180)),
  gate: thing(gate),
  meteor: thing(meteor),
  bolt: thing(bolt),
  pillar: thing(pillar('#8d6a86')),
  throne: thing(throne),
  dragon: thing(
    stands(emoji('dragon', { '#00d26a': '#e0493f', '#008463': '#9a2a34', '#f70a8d': '#ff9a3c' }), 0, 0, 210),
  ),
  crystals: thing(crystals(0, 0, 1.6, '#9b6be0')),
  stone: thing(stone(0, 0, 1.8, '#5f4660')),
  ember: thing(
    `${stone(0, 0, 1.5, '#4a3850')}<path d="M-24-6l14-10 12 6 16-10 10 6" stroke="${LAVA}" stroke-width="6" fill="none" stroke-linecap="round"/>`,
  ),
  moss: thing(
    '<path d="M-40 0q2-24 20-22 8-18 24-10 20-8 24 12 16 2 14 20z" fill="#a8455a"/><path d="M4-32q20-8 24 12 16 2 14 20H12q12-18-8-32z" fill="#8a3448"/>',
  ),
};
