/** What adds a share to the reward: the strength of the pets (`tp` 1, from so much power on), or food (`tp` 0). */
export interface ExtraRow {
  id: number;
  tp: 0 | 1;
  incr: number;
}

const STEP = 5000;

/** Powers first, rising. */
export const AdventureItem: readonly ExtraRow[] = [
  ...Array.from({ length: 20 }, (_, i): ExtraRow => ({ id: (i + 1) * STEP, tp: 1, incr: (6 + 2 * i) / 100 })),
  { id: 6401, tp: 0, incr: 0.05 },
  { id: 6402, tp: 0, incr: 0.15 },
  { id: 6403, tp: 0, incr: 0.4 },
  { id: 6404, tp: 0, incr: 1 },
];
