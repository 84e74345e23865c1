import type { ChapterRow } from './Chapters';

interface Point {
  x: number;
  y: number;
}

/** How far the way swings out to both sides, and a second, smaller swing that keeps it from looking drawn. */
const SWING = 330;
const WOBBLE = 46;

const STEPS = 400;

/** The way over one page, from its lower edge up; x counts from the middle. It meets itself on the next page. */
export function wayOver({ height, bends }: ChapterRow): Point[] {
  return Array.from({ length: STEPS + 1 }, (_, i) => {
    const turn = (i / STEPS) * 2 * Math.PI;
    const x = SWING * Math.sin(turn * bends + 0.6) + WOBBLE * Math.sin(turn * (bends * 2 + 1));
    return { x, y: (i / STEPS) * height };
  });
}

/** Where the stages of a page stand, from the lowest up: as far from each other along the way. */
export function placesOn(chapter: ChapterRow): Point[] {
  const way = wayOver(chapter);
  const lengths = [0];
  for (let i = 1; i < way.length; i++) {
    lengths.push(lengths[i - 1]! + Math.hypot(way[i]!.x - way[i - 1]!.x, way[i]!.y - way[i - 1]!.y));
  }
  const step = lengths.at(-1)! / chapter.perPage;
  return Array.from({ length: chapter.perPage }, (_, place) => {
    const { x, y } = way[lengths.findIndex((length) => length >= (place + 0.7) * step)]!;
    return { x: Math.round(x), y: Math.round(y) };
  });
}
