import type { ChapterRow } from '../../../src/stage/Chapters';
import { wayOver } from '../../../src/stage/way.parts';
import { type Drawing, large, shade } from '../drawing';
import { group, strewn } from '../world';

/** As wide as the widest window. */
const WIDTH = 1440;
const ROAD = 84;
/** How far anything reaches above and below its foot. */
const ABOVE = 300;
const BELOW = 170;

/** Something drawn with its foot at (x, y). */
export type Thing = (x: number, y: number, size: number, index: number) => string;

/** The parts of a chapter's land. */
export interface Land {
  ground: string;
  road: string;
  /** Grows everywhere beside the road. */
  things: Thing;
  count: number;
  /** The sights in the bends of the road, from the upper edge down. */
  sights: readonly string[];
  /** The colours of the river and its banks. */
  river?: readonly [stream: string, bank: string];
}

interface Spot {
  x: number;
  y: number;
}

/** An icon of the 100 x 100 plane, standing at (x, y) and so many units wide. */
export const stands = (body: string, x: number, y: number, width: number, flip = false) => {
  const scale = width / 100;
  return `<ellipse cx="${x}" cy="${y}" rx="${width * 0.4}" ry="${width * 0.08}" fill="#000" opacity=".1"/><g transform="translate(${x} ${y}) scale(${flip ? -scale : scale} ${scale}) translate(-50 -94)">${body}</g>`;
};

/** Still water with a lighter shore. */
export const pond = (width: number, height: number, water: string, shore: string) =>
  `<ellipse rx="${width / 2 + 16}" ry="${height / 2 + 12}" fill="${shore}"/><ellipse rx="${width / 2}" ry="${height / 2}" fill="${water}"/><ellipse cx="${-width * 0.1}" cy="${-height * 0.12}" rx="${width * 0.3}" ry="${height * 0.24}" fill="#fff" opacity=".25"/>`;

/** The road on the page: y runs down, and both ends go on beyond the edges. */
function wayOn(chapter: ChapterRow): Spot[] {
  const way = wayOver(chapter).map(({ x, y }) => ({ x: WIDTH / 2 + x, y: chapter.height - y }));
  const beyond = (pages: number) => way.slice(1, -1).map(({ x, y }) => ({ x, y: y + pages * chapter.height }));
  return [...beyond(1), ...way, ...beyond(-1)];
}

/** The free places in the bends, each on the side from which the road bends away. */
function bends(way: readonly Spot[], height: number) {
  const turns = way.filter(({ x, y }, i) => {
    const [before, after] = [way[i - 1], way[i + 1]];
    return before && after && y >= 0 && y < height && (x - before.x) * (after.x - x) < 0;
  });
  return turns.map(({ x, y }) => ({ x: WIDTH / 2 + (x > WIDTH / 2 ? -372 : 372), y })).sort((a, b) => a.y - b.y);
}

/** The river, from side to side below the first bend, with a bridge for the road. */
function riverOn(way: readonly Spot[], top: number, [stream, bank]: readonly [string, string]) {
  const course = Array.from({ length: 73 }, (_, i) => ({ x: i * 20, y: top + Math.sin(i / 9) * 34 + i * 0.8 }));
  const line = (width: number, colour: string) =>
    `<path d="M${course.map(({ x, y }) => `${x} ${y.toFixed(1)}`).join('L')}" fill="none" stroke="${colour}" stroke-width="${width}"/>`;
  const ripples = `<path d="M${course.map(({ x, y }) => `${x} ${(y - 8).toFixed(1)}`).join('L')}" fill="none" stroke="#fff" stroke-opacity=".45" stroke-width="6" stroke-dasharray="34 90" stroke-linecap="round"/>`;
  const at = way.findIndex(({ x, y }) => Math.abs(y - top - Math.sin(x / 180) * 34 - x * 0.04) < 4);
  const [before, here, after] = [way[at - 4]!, way[at]!, way[at + 4]!];
  const turn = (Math.atan2(after.y - before.y, after.x - before.x) * 180) / Math.PI;
  const planks = Array.from({ length: 8 }, (_, i) => `<path d="M${i * 19 - 76}-50h15v100h-15z" fill="#c98a52"/>`);
  const rail = (y: number) => `<path d="M-84 ${y}H84" stroke="#7b4524" stroke-width="12" stroke-linecap="round"/>`;
  const bridge = `<g transform="translate(${here.x} ${here.y}) rotate(${turn})"><path d="M-78-50H78V50H-78z" fill="#8a5530"/>${planks.join('')}${rail(-52)}${rail(52)}</g>`;
  return { course, water: line(104, bank) + line(80, stream) + ripples, bridge };
}

/** One page of a chapter, seen from above. Pages follow each other upwards without a seam. */
export function page(chapter: ChapterRow, { ground, road, things, count, sights, river }: Land, seed: number): Drawing {
  const { height } = chapter;
  const way = wayOn(chapter);
  const places = bends(way, height);
  const flowing = river && riverOn(way, places[0]!.y + height / chapter.bends / 4, river);
  /** Draws what reaches over the upper or lower edge on the other side too. */
  const wrapped = (y: number, body: string) =>
    [y < ABOVE ? height : 0, 0, y > height - BELOW ? -height : 0]
      .filter((by, i) => by || i === 1)
      .map((by) => group(0, by, 1, body))
      .join('');
  const near = (spot: Spot, others: readonly Spot[], distance: number) =>
    others.some(({ x, y }) => Math.hypot(x - spot.x, y - spot.y) < distance);

  const patches = strewn(26, seed, (random, i) => {
    const [x, y, width] = [random() * WIDTH, random() * height, 120 + random() * 200];
    const tone = shade(ground, i % 3 ? 1.045 : 0.965);
    return wrapped(y, `<ellipse cx="${x}" cy="${y}" rx="${width}" ry="${width * 0.36}" fill="${tone}"/>`);
  });

  const grown: [y: number, body: string][] = places.map(({ x, y }, i) => [
    y + 60,
    group(x, y + 60, 1, sights[i % sights.length]!),
  ]);
  strewn(count, seed + 1, (random, i) => {
    const spot = { x: random() * WIDTH, y: random() * height };
    const size = 0.8 + random() * 0.7;
    const crown = { x: spot.x, y: spot.y - 70 * size };
    const free = !near(spot, way, ROAD) && !near(crown, way, ROAD) && !near(spot, flowing?.course ?? [], 70);
    if (free && !near(crown, places, 235)) grown.push([spot.y, things(spot.x, spot.y, size, i)]);
    return '';
  });
  const standing = grown.sort(([a], [b]) => a - b).map(([y, body]) => wrapped(y, body));

  const line = (width: number, colour: string, more = '') =>
    `<path d="M${way.map(({ x, y }) => `${x.toFixed(1)} ${y.toFixed(1)}`).join('L')}" fill="none" stroke="${colour}" stroke-width="${width}" stroke-linejoin="round" ${more}/>`;
  const path =
    line(ROAD + 22, shade(ground, 0.9)) +
    line(ROAD, shade(road, 0.93)) +
    line(ROAD - 20, road) +
    line(8, shade(road, 0.86), 'stroke-dasharray="2 44" stroke-linecap="round"');
  return large(
    WIDTH,
    height,
    `<path d="M0 0h${WIDTH}v${height}H0z" fill="${ground}"/>${patches}${flowing?.water ?? ''}${path}${flowing?.bridge ?? ''}${standing.join('')}`,
  );
}
