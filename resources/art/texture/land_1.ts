/*
 * Draws the scenery of the green plains as pieces of SVG and exports them by name. Nearly all
 * pieces share one set of coordinates: the ground is at y = 0, up is negative, and x = 0 is about
 * the middle, so that `thing` can wrap them and pieces can be combined. Plants are functions of
 * place and height, since several stand together in one picture; single objects are plain strings.
 * Light comes from the left: many shapes are painted whole first and then covered on the right by
 * a darker part.
 */
import { emoji, shade } from '../drawing';
import { stands } from '../lands/land';
import { air, floating } from '../scenery/air';
import { birch, oak, tuft } from '../scenery/shapes';
import { thing } from '../scenery/thing';
import { bush, flower, group, house, keep, mountain, pine, stone, strewn, tree } from '../world';

/**
 * Gives a bare string that stands on the ground, not a finished drawing. That is why `apples` can
 * put two of them into one picture.
 */
const icon = (name: string, width: number, x = 0) => stands(emoji(name), x, 0, width);

/**
 * The ear is turned about its foot, so a leaning one keeps its place on the ground. `height` is
 * the stem alone; the grains reach 70 further. It has to be positive, because the path puts a
 * minus sign in front of it.
 */
const ear = (x: number, height: number, lean: number, colour: string) => {
  // Grains alternate left and right of the stem, each 11 above the last. They tilt about a point
  // on the stem, not about their own centre, and so spread outwards.
  const grains = [0, 1, 2, 3, 4].map(
    (i) =>
      `<ellipse cx="${i % 2 ? 7 : -7}" cy="${-i * 11}" rx="7" ry="11" transform="rotate(${i % 2 ? 24 : -24} 0 ${-i * 11})" fill="${i % 2 ? shade(colour, 0.9) : colour}"/>`,
  );
  return `<g transform="translate(${x} 0) rotate(${lean})"><path d="M-2.5 0V-${height}h5V0z" fill="${shade(colour, 0.82)}"/><g transform="translate(0 -${height})">${grains.join('')}<ellipse cy="-58" rx="6" ry="12" fill="${colour}"/></g></g>`;
};

/**
 * Only height and lean are random; the places are fixed at 16 apart, from -112 to 112, so the
 * field has no holes. Stems are 62 to 96 high and lean up to 8 degrees either way.
 */
const wheat = strewn(15, 5, (random, i) =>
  ear(-112 + i * 16, 62 + random() * 34, (random() - 0.5) * 16, i % 2 ? '#f2c14e' : '#e9b03c'),
);

/**
 * Painted from back to front: the light heap, its darker right side, the straws and last the tuft
 * on top.
 */
const haystack =
  '<path d="M-84 0q-14-96 84-128 98 32 84 128z" fill="#f0c04f"/><path d="M0-128q98 32 84 128H30q26-80-30-128z" fill="#dba63a"/><path d="M-58-30h60M-40-62h44M10-24h44M4-84h26" stroke="#c98f2e" stroke-width="6" stroke-linecap="round"/><path d="M-3-128l-6-26h18l-6 26z" fill="#c98f2e"/>';

/**
 * Each sail is drawn pointing up from the hub at 0, 0 and then turned, so the cross stands on its
 * diagonals at rest. The spars reach 168 from the hub, about 336 across, which fits the 352 given
 * to `floating`. Longer spars need a larger number there.
 */
const sails = [45, 135, 225, 315]
  .map(
    (turn) =>
      `<g transform="rotate(${turn})"><path d="M-4 0V-168h8V0z" fill="#8a5530"/><path d="M4-160H44V-36H4z" fill="#fff6e2"/><path d="M4-160H44v10H4zM4-118H44v6H4zM4-78H44v6H4z" fill="#e2cfab"/></g>`,
  )
  .join('');
/**
 * Has no sails, because they turn and are a picture of their own. The shade on the cap starts at
 * -283, the top of its curve: halfway between its ends at -236 and its control point at -330.
 */
const mill = `<path d="M-64 0L-42-240H42L64 0z" fill="#f8ead0"/><path d="M4-240H42L64 0H16z" fill="#e2cfab"/><path d="M-54-236Q0-330 54-236z" fill="#e0654a"/><path d="M0-283Q34-280 54-236H14z" fill="#c4523b"/><path d="M-16 0v-44a16 16 0 0 1 32 0V0z" fill="#7b4524"/><path d="M-12-132h24v30h-24z" fill="#ffe27a"/>`;

/**
 * The cross on the door has the colour of the wall, #d9604a, so a new wall colour belongs in both
 * places.
 */
const barn =
  '<path d="M-96-78H96V0H-96z" fill="#d9604a"/><path d="M20-78H96V0H20z" fill="#bd4f3d"/><path d="M-112-72L-78-132H78L112-72z" fill="#8f5a3c"/><path d="M30-132H78L112-72H44z" fill="#7a4a30"/><path d="M-34 0v-56h56V0z" fill="#fff0d6"/><path d="M-30-52L18-4M18-52L-30-4" stroke="#d9604a" stroke-width="6"/>';

/**
 * Also the base for `nest` and `lark`, which are placed by its measures: the upper rail starts at
 * -54 and the posts at -70. Moving either leaves the birds' things in the air.
 */
const fence =
  '<path d="M-120-54H120v12H-120zM-120-28H120v12H-120z" fill="#c08a55"/><path d="M-104-70h16V0h-16zM-36-70h16V0h-16zM32-70h16V0H32zM100-70h16V0h-16z" fill="#a8713f"/>';

/**
 * The hat comes after the head and hides its top, from the brim at -180 upwards. The right half of
 * the coat is painted over the whole one.
 */
const scarecrow =
  '<path d="M-6-170H6V0H-6z" fill="#8a5530"/><path d="M-78-130H78v11H-78z" fill="#8a5530"/><path d="M-52-138H52v40H32v56h-64v-56h-20z" fill="#5b8fd6"/><path d="M6-138H52v40H32v56H6z" fill="#4a78ba"/><circle cy="-166" r="27" fill="#f6dca4"/><path d="M-46-180H46l-20-10-8-34h-36l-8 34z" fill="#d9a441"/><path d="M-12-168h7v7h-7zM6-168h7v7H6z" fill="#5b3620"/><path d="M-9-152q9 7 18 0" stroke="#5b3620" stroke-width="4" fill="none"/>';

/** A dandelion with its seeds. */
const puff = (x: number, height: number, radius: number) => {
  // Eighteen rays, 20 degrees apart, each with a seed at its tip.
  const rays = Array.from({ length: 18 }, (_, i) => {
    const turn = (i / 18) * 2 * Math.PI;
    const [dx, dy] = [Math.cos(turn) * radius, Math.sin(turn) * radius];
    return `<path d="M0 0L${dx.toFixed(1)} ${dy.toFixed(1)}" stroke="#dfe9ee" stroke-width="2.5"/><circle cx="${dx.toFixed(1)}" cy="${dy.toFixed(1)}" r="${radius * 0.15}" fill="#fff"/>`;
  });
  // The pale disc goes first, so that rays and seeds stay visible on it, and the brown heart last,
  // where it covers the point at which the rays meet. The stem bends to the left but ends straight
  // above its foot, which is where the head is placed.
  return `<path d="M${x} 0q-10-${height / 2} 0-${height}" stroke="#7fb65a" stroke-width="7" fill="none"/><g transform="translate(${x} ${-height})"><circle r="${radius * 1.04}" fill="#fff" opacity=".55"/>${rays.join('')}<circle r="${radius * 0.22}" fill="#c9a36a"/></g>`;
};
/**
 * The tallest dandelion comes last and so stands in front of the two beside it; the leaves then
 * hide the feet of the stems.
 */
const dandelions = `${puff(-46, 96, 32)}${puff(44, 120, 36)}${puff(0, 168, 44)}<path d="M-20 0q-50-10-62-34 44-4 62 34zM16 0q44-12 60-40-46 0-60 40z" fill="#7fb65a"/>`;
/**
 * The stem is 5 wide, so starting 2.5 to the left centres it under the flower.
 */
const yellow = (x: number, height: number) =>
  `<path d="M${x - 2.5} 0v-${height}h5V0z" fill="#6fae4c"/><circle cx="${x}" cy="${-height}" r="17" fill="#ffd13d"/><circle cx="${x}" cy="${-height}" r="9" fill="#f5b01e"/>`;

/**
 * The bands become shorter towards the top to follow the narrowing hive, so they need to change
 * along with its outline.
 */
const skep =
  '<path d="M-70-16H70v16H-70z" fill="#a8713f"/><path d="M-58-16q-10-96 58-112 68 16 58 112z" fill="#f3bd4b"/><path d="M0-128q68 16 58 112H22q20-72-22-112z" fill="#dfa136"/><path d="M-56-44H56M-50-74H50M-34-102H34" stroke="#c98a2a" stroke-width="6"/><path d="M-13-16v-14a13 13 0 0 1 26 0v14z" fill="#7b4524"/>';

/**
 * One leaf, pointing up, is turned to 45, 135, 225 and 315 degrees. `turn % 180` is 0 for the
 * first and third, so opposite leaves share a green. `size` scales only the head, not the stem.
 */
const clover = (x: number, height: number, size: number) =>
  `<path d="M${x - 3} 0v-${height}h6V0z" fill="#4f9a48"/><g transform="translate(${x} ${-height}) scale(${size})">${[0, 90, 180, 270].map((turn) => `<path d="M0 0C-38-14-34-50-12-46-4-44 0-38 0-34 0-38 4-44 12-46 34-50 38-14 0 0z" transform="rotate(${turn + 45})" fill="${turn % 180 ? '#62b954' : '#55a94a'}"/>`).join('')}<circle r="5" fill="#a6de8e"/></g>`;

/**
 * The apples are placed by hand for a crown of scale 2.1 and do not follow it: with another scale
 * they have to be moved. Each has a small light spot up and to the left.
 */
const appleTree =
  tree(0, 0, 2.1, '#63b04d') +
  [
    [-84, -104],
    [-58, -150],
    [-30, -104],
    [-22, -196],
    [6, -142],
    [30, -208],
    [44, -98],
    [62, -160],
    [88, -116],
  ]
    .map(
      ([x, y]) =>
        `<circle cx="${x}" cy="${y}" r="12" fill="#ee5a4a"/><circle cx="${x! - 4}" cy="${y! - 4}" r="3.5" fill="#ff9a88"/>`,
    )
    .join('');

/**
 * The feet end at y = 0, so moving the bird by -54 sets it on the upper edge of the fence's top
 * rail, whatever its scale.
 */
const lark =
  '<path d="M-52-30l-26-14 34-2z" fill="#8a6642"/><path d="M-50-34q20-30 50-24 8-20 26-16 14 4 14 18l14 6-16 4q-4 34-42 36-30-2-46-24z" fill="#c49a68"/><path d="M-40-26q26-20 46-4-8 22-46 4z" fill="#9a7248"/><path d="M2-12q28-6 34-34 2 26-16 38z" fill="#fff0d4"/><path d="M10-74l-8-12 18 8z" fill="#8a6642"/><circle cx="26" cy="-58" r="4" fill="#3b2a20"/><path d="M-6-12v12M8-12v12" stroke="#8a5530" stroke-width="4"/>';

/**
 * The eggs come first, so the bowl covers their lower halves. Its bottom is at 2; moved by -66 it
 * lies at -64, a little over the post whose top is at -70.
 */
const nest =
  '<ellipse cx="-16" cy="-32" rx="13" ry="17" fill="#bfe3f0"/><ellipse cx="16" cy="-32" rx="13" ry="17" fill="#d6eef6"/><path d="M-46-30Q0-14 46-30 42 2 0 2-42 2-46-30z" fill="#9a6a3c"/><path d="M-50-24L0-8M-36-32L22-4M50-26L6-4" stroke="#7b4f2a" stroke-width="5" stroke-linecap="round"/>';

/**
 * The cap is painted after the stem and hides its upper end. Its dark side is derived from `cap`,
 * so one colour is enough to make another kind.
 */
const toadstool = (x: number, size: number, cap: string, dots = '#fff6e6') =>
  group(
    x,
    0,
    size,
    `<path d="M-16 0q6-40-4-66h42q-10 26-4 66z" fill="#fbeed4"/><path d="M6 0q2-40 2-66h14q-10 26-4 66z" fill="#e4d2b0"/><path d="M-64-58q4-66 64-68 60 2 64 68-64 22-128 0z" fill="${cap}"/><path d="M10-126q52 8 54 68-26 10-50 11 20-50-4-79z" fill="${shade(cap, 0.86)}"/><circle cx="-30" cy="-82" r="10" fill="${dots}"/><circle cx="2" cy="-104" r="9" fill="${dots}"/><circle cx="28" cy="-74" r="11" fill="${dots}"/>`,
  );

/**
 * Seven reeds, 22 apart from -66 to 66, so the clump is centred.
 */
const reeds = strewn(7, 3, (random, i) => {
  const [x, height] = [-66 + i * 22, 90 + random() * 70];
  // The brown head is 46 high and starts 22 above the end of the stem, so it covers the last 24 of
  // it. The leaf grows with the reed, to 0.6 of its height.
  return `<path d="M${x - 2.5} 0v-${height}h5V0z" fill="#6c9a4a"/><rect x="${x - 8}" y="${-height - 22}" width="16" height="46" rx="8" fill="#9a6238"/><path d="M${x} 0q18-50 34-${height * 0.6}-8 50-26 ${height * 0.6}z" fill="#7fb65a"/>`;
});

/**
 * The mast ends at -28, just below the hull's upper edge at -30, and the hull is painted over it,
 * so no gap shows.
 */
const boat =
  '<path d="M-4-140h7v112h-7z" fill="#8a5530"/><path d="M8-138q62 46 58 98H8z" fill="#fff"/><path d="M-10-120q-42 38-44 80h44z" fill="#ff8f6b"/><path d="M-70-30H76L54 0H-46z" fill="#c9714a"/><path d="M10-30H76L54 0H16z" fill="#a85a3a"/>';

/**
 * Twelve petals, 30 degrees apart in two yellows. They begin 15 from the centre, and the brown
 * disc of radius 25 is painted over their inner ends. The leaves sit at 0.4 and 0.6 of the height
 * and move with it, while `size` changes only the head.
 */
const sunflower = (x: number, height: number, size: number) =>
  `<path d="M${x - 5} 0v-${height}h10V0z" fill="#5b9a42"/><path d="M${x} -${height * 0.4}q40-34 62 2-36 22-62-2zM${x} -${height * 0.6}q-40-34-62 2 36 22 62-2z" fill="#6fb650"/><g transform="translate(${x} ${-height}) scale(${size})">${Array.from({ length: 12 }, (_, i) => `<ellipse cy="-36" rx="11" ry="21" transform="rotate(${i * 30})" fill="${i % 2 ? '#ffc928' : '#ffb81c'}"/>`).join('')}<circle r="25" fill="#8a4f22"/><circle r="15" fill="#a5642f"/></g>`;

/**
 * The cords end 2 to 4 below the tops of the bells, which are painted later and hide the ends. A
 * cord that is shortened by more than that leaves its bell hanging free.
 */
const chimes =
  '<path d="M-8-230H8V0H-8z" fill="#8a5530"/><path d="M-70-232H70v14H-70z" fill="#a8713f"/><path d="M-46-218v40M0-218v24M46-218v50" stroke="#7b4524" stroke-width="4"/><path d="M-66-140q2-42 20-42t20 42zM-20-152q2-44 20-44t20 44zM26-130q2-42 20-42t20 42z" fill="#7fc8e8"/><path d="M-46-182q18 0 20 42h-14q4-30-6-42zM0-196q18 0 20 44H6q4-32-6-44zM46-172q18 0 20 42H52q4-30-6-42z" fill="#5aa9d0"/><path d="M-46-140v26M0-152v26M46-130v26" stroke="#7b4524" stroke-width="3"/><path d="M-54-114h16v26h-16zM-8-126H8v26H-8zM38-104h16v26H38z" fill="#ff9f7a"/>';

/** An overgrown column of a ruin. */
const column = `<path d="M-34-14H34V0H-34z" fill="#c9cfc0"/><path d="M-24-170l12-14 16 10 20-12V-14H-24z" fill="#eef2e4"/><path d="M6-174l18-12V-14H6z" fill="#c9cfc0"/>${[
  [-22, -12],
  [-8, -26],
  [8, -44],
  [20, -64],
  [10, -86],
  [-6, -102],
  [-20, -120],
  [-22, -142],
]
  .map(([x, y], i) => `<circle cx="${x}" cy="${y}" r="${15 - i}" fill="${i % 2 ? '#5fae57' : '#74c06a'}"/>`)
  .join('')}`;

/** The things of the green plains. */
export default {
  ...air,
  mountain: thing(mountain(0, 0, 2.5, '#a9c8e0')),
  crag: thing(mountain(0, 0, 1.9, '#b7c3b4', '#e6eadc')),
  house: thing(house(0, 0, 1.5, '#e27a4e')),
  keep: thing(keep(0, 0, 1.2)),
  tree: thing(tree(0, 0, 2)),
  pine: thing(pine(0, 0, 2.1)),
  bush: thing(bush(0, 0, 1.5)),
  stone: thing(stone(0, 0, 1.6)),
  grass: thing(tuft),
  daisy: thing(flower(-14, 0, 2.4, '#ffffff') + flower(20, 0, 2, '#ffffff')),
  poppy: thing(flower(-12, 0, 2.6, '#ff6b57') + flower(18, 0, 2.1, '#ff8a66')),
  violet: thing(flower(-14, 0, 2.2, '#b58cf0') + flower(14, 0, 2.6, '#c9a6f7')),
  chimes: thing(chimes),
  wheat: thing(wheat),
  haystack: thing(haystack),
  mill: thing(mill),
  /** The sails of the windmill, which turn. */
  sails: floating(352, `${sails}<circle r="14" fill="#7b4524"/>`),
  barn: thing(barn),
  fence: thing(fence),
  scarecrow: thing(scarecrow),
  dandelions: thing(dandelions),
  yellow: thing(yellow(-22, 42) + yellow(20, 60)),
  skep: thing(skep),
  clover: thing(clover(-44, 74, 0.9) + clover(46, 62, 0.8) + clover(0, 118, 1.1)),
  sheep: thing(icon('ewe', 120)),
  nest: thing(`${fence}<g transform="translate(40 -66)">${nest}</g>`),
  lark: thing(`${fence}<g transform="translate(-40 -54) scale(1.2)">${lark}</g>`),
  appleTree: thing(appleTree),
  apples: thing(`${icon('basket', 90)}<g transform="translate(60 0)">${icon('red-apple', 44)}</g>`),
  toadstools: thing(toadstool(-50, 0.8, '#7f9ff0', '#e3ecff') + toadstool(20, 1.3, '#5f7fe0', '#e3ecff')),
  mushrooms: thing(toadstool(46, 0.7, '#ee6a52') + toadstool(-10, 1.1, '#e5543f')),
  reeds: thing(reeds),
  boat: thing(boat),
  sunflowers: thing(sunflower(-62, 130, 0.9) + sunflower(60, 150, 0.9) + sunflower(0, 196, 1.2)),
  birch: thing(birch('#a9d45c')),
  rabbit: thing(icon('rabbit', 90)),
  snail: thing(icon('snail', 84)),
  oak: thing(oak('#ec9a3c')),
  redOak: thing(oak('#e0703a')),
  squirrel: thing(icon('chipmunk', 90)),
  emerald: thing(oak('#3fae74')),
  column: thing(column),
};
