/*
 * Builds a castle's picture as SVG text on a plane about 100 units wide, centred on x 50. The land
 * decides walls, ground and the shape of the roofs, while the number decides roof colour and size.
 * Towers are painted first, then the front wall over their feet, then door and shield. The list of
 * signs has 64 entries, enough for four lands of sixteen, but the caller passes the sign in.
 */
import { emoji, place, shade } from './drawing';

interface Land {
  wall: string;
  roofs: readonly string[];
  ground: string;
  roof: 'cone' | 'dome' | 'snow' | 'spike';
  gate: string;
}

/** The four lands of the world: plains, desert, snow and fire. */
const lands: readonly Land[] = [
  {
    wall: '#f1e3c8',
    roofs: ['#e5604f', '#4f9be0', '#5fb555', '#f0a53a'],
    ground: '#7cc25f',
    roof: 'cone',
    gate: '#7b4524',
  },
  {
    wall: '#f0cf94',
    roofs: ['#3fb0a8', '#e58a3a', '#4f8fd0', '#d95f4a'],
    ground: '#e0b264',
    roof: 'dome',
    gate: '#8a5530',
  },
  {
    wall: '#d3e2f0',
    roofs: ['#5f87c9', '#7f6fc4', '#4fa0b8', '#8a9cb8'],
    ground: '#eef6fc',
    roof: 'snow',
    gate: '#4f6488',
  },
  {
    wall: '#77687f',
    roofs: ['#d9483f', '#f08a2e', '#a33c5a', '#5a4a78'],
    ground: '#5b4658',
    roof: 'spike',
    gate: '#ffb347',
  },
];

/**
 * The darker tone covers the right half of the full rectangle, so walls and towers seem lit from
 * the left, as the roofs are.
 */
const halves = (left: number, top: number, width: number, height: number, colour: string) =>
  `<path d="M${left} ${top}h${width}v${height}h-${width}z" fill="${colour}"/><path d="M${left + width / 2} ${top}h${width / 2}v${height}h-${width / 2}z" fill="${shade(colour, 0.87)}"/>`;

function roof(kind: Land['roof'], x: number, top: number, width: number, colour: string) {
  // Three extra units on each side make the eaves overhang: a tower 20 wide gets a roof 26 wide.
  const [half, dark] = [width / 2 + 3, shade(colour, 0.84)];
  if (kind === 'dome') {
    const dome = `q0-${width * 0.9} ${half}-${width}`;
    return `<path d="M${x - half} ${top}${dome} ${half} ${width * 0.1} ${half} ${width}z" fill="${colour}"/><path d="M${x} ${top}v-${width}q${half} ${width * 0.1} ${half} ${width}z" fill="${dark}"/><circle cx="${x}" cy="${top - width - 1}" r="2.6" fill="#ffd25a"/>`;
  }
  // Cone and snow share this height; only a spike is steeper.
  const height = kind === 'spike' ? width * 1.3 : width * 1.15;
  const cone = `<path d="M${x - half} ${top}L${x} ${top - height}l${half} ${height}z" fill="${colour}"/><path d="M${x} ${top - height}l${half} ${height}h-${half}z" fill="${dark}"/>`;
  if (kind !== 'snow') return cone;
  // The white cap begins halfway up the slopes, where the roof is half as wide.
  return `${cone}<path d="M${x - half * 0.5} ${top - height * 0.5}L${x} ${top - height}l${half * 0.5} ${height * 0.5}q-${half * 0.25} 4-${half * 0.5} 0t-${half * 0.5} 0z" fill="#fff"/>`;
}

/**
 * A castle of the world map. `land` is 0 to 3; it grows with `number`, its place in the land from 1 to 16, and bears
 * its own sign.
 */
export function castle(land: number, number: number, sign: string) {
  const { wall, roofs, ground, roof: kind, gate } = lands[land]!;
  // Numbers count from 1, and colours repeat after four: castle 5 has the first again. A 0 would
  // find no colour.
  const colour = roofs[(number - 1) % roofs.length]!;
  // Four castles share a size: 1 to 4 give 0, and 13 to 16 give 3.
  const size = Math.floor((number - 1) / 4);
  const tower = (x: number, width: number, height: number, tone = colour) =>
    halves(x - width / 2, 86 - height, width, height, wall) +
    roof(kind, x, 86 - height, width, tone) +
    `<path d="M${x - 2} ${92 - height}h4v7h-4z" fill="${gate}"/>`;
  const other = shade(colour, 1.12);
  // One tower at size 0, three at 1 and 2, five at 3. The middle one comes last and stands in
  // front.
  const towers = [
    size > 2 ? tower(16, 12, 34, other) + tower(84, 12, 34, other) : '',
    size > 0 ? tower(28, 15, 42 + size * 2) + tower(72, 15, 42 + size * 2) : '',
    tower(50, 20 + size * 2, 46 + size * 3),
  ];
  const width = 40 + size * 10;
  const left = 50 - width / 2;
  // One tooth for each full 10 units of wall, from 4 to 7. They reach down to 62, one unit into
  // the wall, so no gap shows.
  const teeth = Array.from({ length: Math.floor(width / 10) }, (_, i) =>
    halves(left + i * (width / Math.floor(width / 10)) + 1, 56, 6, 6, wall),
  );
  const front = halves(left, 61, width, 26, shade(wall, 0.96)) + teeth.join('');
  const door = `<path d="M43 87V79a7 7 0 0 1 14 0v8z" fill="${gate}"/>`;
  const shield = `<circle cx="50" cy="61" r="14.5" fill="${shade(colour, 0.72)}"/><circle cx="50" cy="60" r="12.5" fill="#fffaf0"/>${place(sign, { scale: 0.19, y: 10 })}`;
  return `<ellipse cx="50" cy="88" rx="46" ry="9" fill="${shade(ground, 0.84)}"/><ellipse cx="50" cy="86" rx="46" ry="9" fill="${ground}"/>${towers.join('')}${front}${door}${shield}`;
}

/** The icon of what each castle is named after, in order. */
export const signs = `
  bell sheaf-of-rice blossom honeybee shamrock parrot red-apple wheel
  candle dove sunflower rock rabbit droplet chestnut crown
  two-hump-camel cloud hourglass-done cactus crescent-moon scorpion large-orange-diamond tornado
  eagle olive amphora bucket compass teapot coin sun
  evergreen-tree ice sled leaf-fluttering-in-wind fox wood snowflake mammoth
  milky-way blackbird diya-lamp deer lotus full-moon crystal-ball crown
  rock alembic gem-stone hammer rose fire dashing-away volcano
  bone high-voltage beer-mug hibiscus ogre comet dragon trident-emblem`
  .trim()
  .split(/\s+/)
  .map((name) => emoji(name));
