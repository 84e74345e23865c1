/** A chapter of the world map, made of pages that follow each other upwards. */
export interface ChapterRow {
  /** The last stage of the chapter before. */
  before: number;
  /** How many stages it has. */
  stages: number;
  /** Stages on a page; two more stand below the first one. */
  perPage: number;
  /** Stages from castle to castle. */
  castles: number;
  /** The height of a page. */
  height: number;
  /** How often the way goes from side to side and back on one page. */
  bends: number;
}

export const Chapters: readonly ChapterRow[] = [
  { before: 0, stages: 64, perPage: 12, castles: 4, height: 1560, bends: 1 },
  { before: 64, stages: 80, perPage: 20, castles: 5, height: 2000, bends: 2 },
  { before: 144, stages: 96, perPage: 24, castles: 6, height: 2280, bends: 3 },
  { before: 240, stages: 112, perPage: 28, castles: 7, height: 2460, bends: 3 },
];

/** The number of the chapter that a stage belongs to. */
export const chapterOf = (stage: number) => Chapters.findLastIndex(({ before }) => stage > before) + 1;
