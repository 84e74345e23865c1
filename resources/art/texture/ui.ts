/*
 * Draws the frames from which screens are put together: panels, buttons, bars, signs and small
 * marks. Most stretching parts are stacks of rounded boxes, painted from back to front and passed
 * to stretches, which adds the borders that must keep their size. Each kind in BUTTONS and SIGNS
 * becomes a frame of its own through named, so a new kind there adds a picture here under a key
 * such as "button-next". Everything is drawn while the module loads, so the helpers held in
 * constants have to stand above their first use.
 */
import { BUTTONS, PAINT, SIGNS } from '../../kit/look';
import { type Drawing, emoji, icon, large, line, place, shade, shape } from '../drawing';
import { fairyMap } from '../emblems';
import { eggs } from '../items/stones';
import type { Frames } from '../sheet';

/**
 * Banners and balls pair a face from tones with a lower edge from lips, so a colour needs an entry
 * in both to be used that way.
 */
const { paper, paperDark, wood, woodDark, woodLight, gold, tones, lips } = PAINT;

/**
 * The last parameter is put into the tag as raw attributes, which is how the see-through parts get
 * their opacity. A radius of half the height gives round ends, as in the pill, which is 76 high
 * with a radius of 38.
 */
const box = (x: number, y: number, width: number, height: number, radius: number, fill: string, more = '') =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${radius}" fill="${fill}" ${more}/>`;

/** A picture that stretches between its corners. */
function stretches(drawing: Drawing, x: number, y = x, bottom = y): Drawing {
  // A default takes the value before it, so a lone 34 sets all four borders, while 64, 64, 76
  // gives a deeper lower one. Opposite borders must add up to less than the picture's size, or
  // nothing is left to stretch: a width of 80 with 34 on both sides leaves 12.
  return { ...drawing, borders: { left: x, right: x, top: y, bottom } };
}

/** Parchment in wood, held by four golden nails. */
function panel() {
  // A dark disc 3 lower makes the nail stand out, and a small glint up and to the left finishes
  // it.
  const nail = (x: number, y: number) =>
    `<circle cx="${x}" cy="${y + 3}" r="10" fill="${woodDark}"/><circle cx="${x}" cy="${y}" r="10" fill="${gold}"/><circle cx="${x - 2}" cy="${y - 3}" r="3" fill="#fff3c4"/>`;
  // The order runs from the dark wood at the back to the nails on top. The nails sit 21 from each
  // edge of the wooden face, which is 158 high and not 172, so the lower ones are at 158 - 21 =
  // 137.
  const body =
    box(0, 12, 160, 160, 52, woodDark) +
    box(0, 0, 160, 158, 52, wood) +
    `<path d="M4 52A48 48 0 0 1 52 4h56a48 48 0 0 1 48 48a48 48 0 0 0-48-42H52A48 48 0 0 0 4 52z" fill="${woodLight}"/>` +
    box(14, 14, 132, 130, 40, paperDark) +
    box(22, 22, 116, 114, 32, paper) +
    [nail(21, 21), nail(139, 21), nail(21, 137), nail(139, 137)].join('');
  // The borders of 64 hold the round corners of 52 and the whole nails, which would otherwise be
  // pulled out of shape. The lower one has 12 more for the dark lip.
  return stretches(shape(160, 172, body), 64, 64, 76);
}

/** A raised plate with a darker lip below and a light upper edge. */
function plate(width: number, height: number, radius: number, fill: string, lip: string, depth = 12) {
  // The depth comes out of the height, so a plate never grows beyond the size asked for. A button
  // of 112 with a depth of 12 has a face of 100, and its lip reaches from there to the lower edge.
  const face = height - depth;
  // The light follows the upper corners and runs between them as a band from y = 6 to y = 13. With
  // a radius of 36 and a width of 104 its straight part goes from 36 to 68. The width must be at
  // least twice the radius, or the two ends cross.
  const light = `<path d="M${radius * 0.5} ${radius * 0.62}Q${radius * 0.62} 6 ${radius} 6H${width - radius}Q${width - radius * 0.62} 6 ${width - radius * 0.5} ${radius * 0.62}Q${width - radius * 0.8} 13 ${width - radius} 13H${radius}Q${radius * 0.8} 13 ${radius * 0.5} ${radius * 0.62}z" fill="#fff" opacity=".45"/>`;
  // The lip is a full box of the same size as the face, moved down by the depth. The face has to
  // follow it, so that only the lower strip stays in view.
  return box(0, depth, width, face, radius, lip) + box(0, 0, width, face, radius, fill) + light;
}

/**
 * The borders of 46 are wider than the corner radius of 36 and leave 12 columns to stretch. The
 * lower border of 58 takes in the lip and 46 of the face.
 */
const button = (fill: string, lip: string) => stretches(shape(104, 112, plate(104, 112, 36, fill, lip)), 46, 44, 58);

/** A small flat sign with a white edge. */
const sign = (fill: string) =>
  stretches(
    shape(
      72,
      64,
      box(0, 5, 72, 59, 26, '#3b2a20', 'opacity=".25"') + box(0, 0, 72, 59, 26, '#fff') + box(5, 5, 62, 49, 21, fill),
    ),
    30,
    30,
    33,
  );

/** One picture for each kind: "button-next", "button-buy" ... */
const named = <Name extends string, Kind extends string, Look>(
  name: Name,
  looks: Readonly<Record<Kind, Look>>,
  draw: (look: Look) => Drawing,
) =>
  Object.fromEntries(Object.entries(looks).map(([kind, look]) => [`${name}-${kind}`, draw(look as Look)])) as Record<
    `${Name}-${Kind}`,
    Drawing
  >;

/** A ribbon whose ends are folded behind it. */
function banner(fill: string, lip: string) {
  // The tail has a notch at (22, 78). The darker triangle starts at y = 108, just where the lip of
  // the front band ends, and so looks like the fold leading behind it.
  const end = `<path d="M2 34H60V122H2L22 78z" fill="${lip}"/><path d="M36 108H60V122z" fill="${shade(lip, 0.72)}"/>`;
  // Both tails come first, so that the band covers their inner ends. The right one is the left one
  // mirrored: x becomes 200 - x, which takes 2 to 198 and 60 to 140.
  const body =
    end +
    `<g transform="translate(200 0) scale(-1 1)">${end}</g>` +
    box(36, 8, 128, 100, 18, lip) +
    box(36, 0, 128, 100, 18, fill) +
    `<path d="M52 12h96" stroke="#fff" stroke-opacity=".4" stroke-width="6" stroke-linecap="round"/>`;
  // The side borders of 72 reach past the tails, which end at 60, so the notches and folds keep
  // their form and only the band grows.
  return stretches(shape(200, 128, body), 72, 40, 60);
}

const round = (size: number, body: string) => shape(size, size, body);

/**
 * The white disc of 51 and the red one of 42 leave a white ring 9 wide. The dark disc behind them
 * lies 8 lower and shows as a lip.
 */
const close = round(
  112,
  `<circle cx="56" cy="60" r="51" fill="#a93426"/><circle cx="56" cy="52" r="51" fill="#fff"/><circle cx="56" cy="52" r="42" fill="${tones.red}"/><path d="M56 10a42 42 0 0 1 0 84z" fill="#dd5746"/><path d="M41 37l30 30M71 37L41 67" stroke="#fff" stroke-width="12" stroke-linecap="round"/>`,
);

/** A frame over a picture on a panel, with a wooden edge and round corners. */
function pane() {
  // One outline serves both as the opening and as the line of the wooden edge, so the two cannot
  // drift apart.
  const hole = 'M52 8h56a44 44 0 0 1 44 44v56a44 44 0 0 1-44 44H52a44 44 0 0 1-44-44V52A44 44 0 0 1 52 8z';
  const edge = (colour: string, width: number) =>
    `<path d="${hole}" fill="none" stroke="${colour}" stroke-width="${width}"/>`;
  // The square and the opening are one path. Both run the same way round, so only the evenodd rule
  // leaves the inside empty; without it the paper would cover the picture. What remains of the
  // paper hides the picture's square corners.
  const body = `<path d="M0 0h160v160H0z${hole}" fill="${paper}" fill-rule="evenodd"/>${edge(woodDark, 14)}${edge(woodLight, 8)}`;
  return stretches(shape(160, 160, body), 64);
}

function chosen() {
  // There is no fill, so what is chosen stays visible inside. The orange line of 14 under the
  // golden one of 8 leaves 3 on each side as an outline.
  const edge = (colour: string, width: number) =>
    `<rect x="8" y="8" width="104" height="104" rx="30" fill="none" stroke="${colour}" stroke-width="${width}"/>`;
  // The round corners end at 8 + 30 = 38, well within the borders of 48.
  return stretches(shape(120, 120, edge(lips.orange, 14) + edge(gold, 8)), 48);
}

function tile() {
  return stretches(shape(112, 116, plate(112, 112, 38, '#fff8e8', '#d9bd8c', 8)), 46, 44, 56);
}

function tab(fill: string, edge: string) {
  // Only the upper corners are round. The lower edge is straight, to meet what lies below.
  const body = `<path d="M0 88V32A32 32 0 0 1 32 0h32a32 32 0 0 1 32 32v56z" fill="${fill}"/><path d="M10 32A24 24 0 0 1 32 9h32a24 24 0 0 1 22 23A26 26 0 0 0 64 16H32a26 26 0 0 0-22 16z" fill="${edge}"/>`;
  // With no corners at the bottom, a lower border of 8 is enough.
  return stretches(shape(96, 88, body), 40, 40, 8);
}

function sunk(fill: string, edge: string, radius = 28) {
  // The inner box starts 5 lower and ends at the same edge, so the edge colour shows along the
  // top. That is the reverse of a plate, and makes the part look pressed in.
  return stretches(shape(80, 80, box(0, 0, 80, 80, radius, edge) + box(0, 5, 80, 75, radius, fill)), 34);
}

/**
 * The ends are half circles of radius 20, kept whole by side borders of 20. Top and bottom take 19
 * each of the height of 40, which leaves 2 rows to stretch.
 */
const bar = stretches(shape(48, 40, box(0, 0, 48, 40, 20, '#3b2a20', 'opacity=".5"')), 20, 19);
const fill = (colour: string) => {
  // The highlight runs from x = 8 to x = 28, across the stretching middle, while its round ends
  // lie inside the side borders of 15. It grows with the bar and keeps its ends.
  const body = box(0, 0, 36, 28, 14, colour) + box(8, 4, 20, 7, 3.5, '#fff', 'opacity=".5"');
  return stretches(shape(36, 28, body), 15, 13);
};

function star(colour: string, rim: string) {
  // Ten points go round the middle (50, 53) in steps of 36 degrees, in turn 36 and 17 away from
  // it, which gives the five tips and the notches between them. Taking off a quarter turn puts the
  // first tip at the top: point 0 is "50.0 17.0" and point 1 is "60.0 39.2".
  const points = Array.from({ length: 10 }, (_, i) => {
    const [angle, length] = [(i * Math.PI) / 5 - Math.PI / 2, i % 2 ? 17 : 36];
    return `${(50 + length * Math.cos(angle)).toFixed(1)} ${(53 + length * Math.sin(angle)).toFixed(1)}`;
  });
  const path = `M${points.join('L')}z`;
  const drawn = (stroke: string, width: number) =>
    `<path d="${path}" fill="${colour}" stroke="${stroke}" stroke-width="${width}" stroke-linejoin="round"/>`;
  // The strokes reach 12 and 5 beyond the outline, so 7 of the rim stays visible. The rim must be
  // drawn first.
  return icon(drawn(rim, 24) + drawn(colour, 10), 48);
}

const bubble = () => {
  // The body ends at y = 120 and the tail hangs from it to (46, 146). The shadow is the same
  // outline moved down by 6, so it ends at 152, inside the height of 154.
  const outline =
    'M34 0h112a34 34 0 0 1 34 34v52a34 34 0 0 1-34 34H80q-8 20-34 26 8-12 6-26H34A34 34 0 0 1 0 86V34A34 34 0 0 1 34 0z';
  const body = `<path d="${outline}" transform="translate(0 6)" fill="#000" opacity=".18"/><path d="${outline}" fill="#fffaf0"/>`;
  // The borders are written out because the left and right ones differ, which stretches does not
  // offer. The left one of 90 takes in the whole tail, which spans x from 46 to 80, and the lower
  // one of 74 its full height, so the tail keeps its form and its place near the left edge.
  return { ...shape(180, 154, body), borders: { left: 90, right: 40, top: 40, bottom: 74 } };
};

/** Twelve rays behind something won. */
const rays = round(
  512,
  `<radialGradient id="r" gradientUnits="userSpaceOnUse" cx="256" cy="256" r="256"><stop offset=".1" stop-color="#ffe9a0" stop-opacity=".8"/><stop offset=".8" stop-color="#ffe9a0" stop-opacity=".35"/><stop offset="1" stop-color="#ffe9a0" stop-opacity="0"/></radialGradient>${Array.from(
    { length: 12 },
    (_, i) => `<path d="M256 256L222 0h68z" fill="url(#r)" transform="rotate(${i * 30} 256 256)"/>`,
  ).join('')}`,
);

/**
 * Both stops have the same colour and only the opacity falls, so the light fades out without
 * changing its tint.
 */
const glow = (colour: string) =>
  round(
    128,
    `<radialGradient id="g"><stop offset="0" stop-color="${colour}"/><stop offset="1" stop-color="${colour}" stop-opacity="0"/></radialGradient><circle cx="64" cy="64" r="64" fill="url(#g)"/>`,
  );

/**
 * Bodies are composed on a plane of 100 by 100, whatever size is asked for.
 */
const mark = (body: string, size = 64) => icon(body, size);
/**
 * The same path is drawn twice. The brown line of 34 shows 8 on each side of the inner one of 18,
 * which keeps a white sign readable on a light ground.
 */
const rimmed = (path: string, colour = '#fff') => line(path, '#3b2a20', 34) + line(path, colour, 18);

/** A ball of the busy sign. */
const ball = (colour: string, lip: string) =>
  shape(40, 46, `<circle cx="20" cy="26" r="20" fill="${lip}"/><circle cx="20" cy="20" r="20" fill="${colour}"/>`);

/** The pictures of the kit of screen parts. */
export default {
  panel: panel(),
  pane: pane(),
  card: stretches(shape(96, 100, plate(96, 100, 30, '#fffaf0', '#e6cc9a', 6)), 36, 36, 42),
  inset: sunk(paperDark, '#e3c68f'),
  wood: stretches(shape(96, 104, plate(96, 104, 32, wood, woodDark, 10)), 40, 40, 52),
  dark: stretches(shape(80, 80, box(0, 0, 80, 80, 28, '#3b2a20', 'opacity=".62"')), 34),
  /** Nearly opaque, so that texts behind a message do not show through. */
  message: stretches(shape(80, 80, box(0, 0, 80, 80, 28, '#3b2a20', 'opacity=".92"')), 34),
  dim: stretches(shape(8, 8, '<path d="M0 0h8v8H0z" fill="#1d130c" opacity=".72"/>'), 3),
  night: stretches(shape(8, 8, '<path d="M0 0h8v8H0z" fill="#141d5c" opacity=".34"/>'), 3),
  /** A flash of light over everything. */
  white: stretches(shape(8, 8, '<path d="M0 0h8v8H0z" fill="#fffbe8"/>'), 3),
  'banner-orange': banner(tones.orange, lips.orange),
  'banner-green': banner(tones.green, lips.green),
  'banner-blue': banner(tones.blue, lips.blue),
  'banner-red': banner(tones.red, lips.red),
  ...named('button', BUTTONS, ({ fill, lip }) => button(fill, lip)),
  ...named('sign', SIGNS, ({ fill }) => sign(fill)),
  close,
  tile: tile(),
  /** A line of gold around what is chosen. */
  chosen: chosen(),
  tab: tab('#b98a5c', '#cda277'),
  'tab-on': tab(tones.orange, '#ffc56e'),
  nav: stretches(shape(96, 96, box(0, 0, 96, 96, 32, '#8a5530') + box(0, 4, 96, 92, 32, '#7d4a28')), 36),
  'nav-on': stretches(shape(96, 104, plate(96, 104, 34, tones.orange, lips.orange, 10)), 40, 40, 52),
  pill: stretches(shape(80, 76, box(0, 0, 80, 76, 38, '#3b2a20', 'opacity=".6"')), 38, 37),
  bar,
  'bar-green': fill(tones.green),
  'bar-gold': fill('#ffc53d'),
  'bar-red': fill(tones.red),
  'bar-blue': fill(tones.blue),
  field: stretches(shape(80, 80, box(0, 0, 80, 80, 28, '#d9b981') + box(5, 8, 70, 67, 23, '#fffdf6')), 34),
  /** A ring of gold around what is chosen. */
  'ring-on': round(
    152,
    `<circle cx="76" cy="76" r="70" fill="none" stroke="${lips.orange}" stroke-width="12"/><circle cx="76" cy="76" r="68" fill="none" stroke="#ffd25a" stroke-width="10"/>`,
  ),
  dice: mark(place(emoji('game-die'), { scale: 0.94 }), 96),
  storm: shape(
    260,
    230,
    [44, 92, 140, 188]
      .map((x) => `<path d="M${x + 16} 168l-14 34" stroke="#6fa9d8" stroke-width="14" stroke-linecap="round"/>`)
      .join('') +
      '<path d="M50 156a44 44 0 0 1-4-88a58 58 0 0 1 108-28a50 50 0 0 1 62 44a37 37 0 0 1-6 72z" fill="#7f93ad"/>' +
      '<path d="M56 142a36 36 0 0 1-6-70a52 52 0 0 1 100-22a44 44 0 0 1 56 40a28 28 0 0 1-6 52z" fill="#a9bacd"/>' +
      '<path d="M140 118l-40 56h26l-12 44 48-62h-28z" fill="#ffc53d"/><path d="M140 118l-40 56h12z" fill="#ffdf7e"/>',
  ),
  switch: shape(
    152,
    80,
    box(0, 0, 152, 80, 40, '#bda07a') +
      `<circle cx="40" cy="44" r="31" fill="#000" opacity=".18"/><circle cx="40" cy="40" r="31" fill="#fff"/>`,
  ),
  'switch-on': shape(
    152,
    80,
    box(0, 0, 152, 80, 40, tones.green) +
      `<circle cx="112" cy="44" r="31" fill="#000" opacity=".18"/><circle cx="112" cy="40" r="31" fill="#fff"/>`,
  ),
  check: mark(box(4, 4, 92, 92, 28, '#d9b981') + box(14, 16, 72, 70, 20, '#fffdf6')),
  'check-on': mark(
    box(4, 4, 92, 92, 28, lips.green) + box(14, 14, 72, 72, 20, tones.green) + line('M30 50l14 15 28-30', '#fff', 14),
  ),
  handle: mark(
    `<circle cx="50" cy="56" r="42" fill="${lips.orange}"/><circle cx="50" cy="48" r="42" fill="#fff"/><circle cx="50" cy="48" r="28" fill="${tones.orange}"/>`,
    72,
  ),
  dot: mark(
    '<circle cx="50" cy="50" r="46" fill="#fff"/><circle cx="50" cy="50" r="35" fill="#f2433a"/><circle cx="38" cy="36" r="9" fill="#ff9d94"/>',
    48,
  ),
  star: star('#ffd23e', '#5b3620'),
  'star-off': star('#a58f78', '#5b3620'),
  plus: mark(
    `<circle cx="50" cy="50" r="46" fill="#fff"/><circle cx="50" cy="50" r="38" fill="${tones.green}"/>${line('M50 32v36M32 50h36', '#fff', 13)}`,
    52,
  ),
  minus: mark(
    `<circle cx="50" cy="50" r="46" fill="#fff"/><circle cx="50" cy="50" r="38" fill="${tones.blue}"/>${line('M32 50h36', '#fff', 13)}`,
    52,
  ),
  info: mark(
    `<circle cx="50" cy="54" r="44" fill="${lips.blue}"/><circle cx="50" cy="48" r="44" fill="${tones.blue}"/><path d="M36 38q2-16 16-15 15 2 13 15-2 8-12 13v6" fill="none" stroke="#fff" stroke-width="10" stroke-linecap="round"/><circle cx="52" cy="73" r="6.5" fill="#fff"/>`,
    72,
  ),
  ring: round(
    152,
    `<circle cx="76" cy="76" r="70" fill="none" stroke="${wood}" stroke-width="12"/><circle cx="76" cy="76" r="68" fill="none" stroke="#fff" stroke-width="8"/>`,
  ),
  podium: large(
    620,
    200,
    `<ellipse cx="310" cy="120" rx="306" ry="76" fill="${woodDark}"/><path d="M4 84h612v36H4z" fill="${woodDark}"/><ellipse cx="310" cy="84" rx="306" ry="76" fill="${wood}"/><ellipse cx="310" cy="80" rx="276" ry="63" fill="${paperDark}"/><ellipse cx="310" cy="80" rx="200" ry="43" fill="${paper}"/>`,
  ),
  arrow: mark(rimmed('M36 22l30 28-30 28'), 64),
  back: mark(rimmed('M64 22L34 50l30 28'), 64),
  more: mark(rimmed('M50 24v52M24 50h52'), 64),
  less: mark(rimmed('M24 50h52'), 64),
  up: mark(line('M50 82V26M24 48l26-26 26 26', '#3f9b3b', 30) + line('M50 82V26M24 48l26-26 26 26', '#8ee57f', 16), 48),
  lock: mark(emoji('locked'), 72),
  unlocked: mark(emoji('unlocked'), 72),
  home: mark(emoji('house'), 112),
  map: mark(fairyMap, 112),
  skull: mark(emoji('skull'), 112),
  egg: mark(place(eggs.item3208!, { scale: 0.92 }), 112),
  backpack: mark(emoji('backpack'), 112),
  gift: mark(emoji('wrapped-gift'), 112),
  crown: mark(emoji('crown'), 112),
  tent: mark(emoji('circus-tent'), 112),
  swords: mark(emoji('crossed-swords'), 72),
  film: mark(emoji('clapper-board'), 72),
  tick: mark(line('M20 52l22 24 40-48', '#fff', 34) + line('M20 52l22 24 40-48', '#4db546', 20), 72),
  line: stretches(shape(48, 6, box(0, 0, 48, 6, 3, '#e3c68f')), 6, 2),
  bubble: bubble(),
  empty: mark(place(emoji('snail'), { scale: 0.86 }), 180),
  shadow: shape(
    160,
    40,
    '<radialGradient id="s"><stop offset=".5" stop-color="#2b1d14" stop-opacity=".3"/><stop offset="1" stop-color="#2b1d14" stop-opacity="0"/></radialGradient><ellipse cx="80" cy="20" rx="80" ry="20" fill="url(#s)"/>',
  ),
  glow: glow('#ffe27a'),
  /** White, so that layouts can colour it. */
  light: glow('#ffffff'),
  rays,
  'ball-orange': ball(tones.orange, lips.orange),
  'ball-green': ball(tones.green, lips.green),
  'ball-blue': ball(tones.blue, lips.blue),
  'ball-red': ball(tones.red, '#a93426'),
  'ball-gray': ball('#a79a89', '#7d7061'),
} satisfies Frames;
