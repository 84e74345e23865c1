/** What a call can bring. */
export interface LuckDrawRow {
  id: number;
  /** 0 for usual calls, 1 for each tenth one, which brings more. */
  tp: 0 | 1;
  /** 1 and 2 are pets, 0 would be an item. */
  rtp: 0 | 1 | 2;
  gid: number;
  /** How often it comes, compared with the others of its `tp`. */
  h: number;
  /** So many at once. */
  min: number;
  max: number;
  /** 1 when the preview shows it. */
  show: 0 | 1;
}

const common = [1, 81];
const rare = [17, 22, 29, 97, 101, 5, 102];
const rarest = [33, 34, 36, 113, 118, 124, 2, 3, 4];

const rows: readonly (readonly [tp: 0 | 1, h: number, show: 0 | 1, pets: readonly number[]])[] = [
  [0, 5000, 1, common],
  [0, 333, 1, rare],
  [0, 16, 1, rarest],
  [1, 333, 0, [33, 34, 36, 118, 113, 124, 2, 3, 4]],
  [1, 167, 0, [5]],
  [1, 167, 1, [17]],
  [1, 167, 0, [22, 29, 97, 101, 102]],
];

export const LuckDraw: readonly LuckDrawRow[] = rows
  .flatMap(([tp, h, show, pets]) => pets.map((gid) => ({ tp, h, show, gid })))
  .map(({ tp, h, show, gid }, index) => ({
    ...{ id: index + 1, tp, gid, h, show },
    ...{ rtp: tp === 1 && gid === 5 ? 2 : 1, min: 1, max: 1 },
  }));
