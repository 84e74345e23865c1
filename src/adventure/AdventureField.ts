/** How likely one of several is, by weight. */
export interface Weighed {
  ht: number;
  id: number;
}

export interface FieldRow {
  id: number;
  /** The player's level that opens it. */
  lv: number;
  /** The kinds of adventure that wait there. */
  tp: readonly Weighed[];
}

/** From where on a field is open, and how likely each kind of adventure is, from the first kind on. */
const fields: [lv: number, ...weights: number[]][] = [
  [3, 2000, 1000],
  [10, 2000, 1000],
  [15, 0, 0, 4000, 1000, 1000, 1000],
  [18, 0, 0, 1000, 4000, 1000, 1000],
  [20, 0, 0, 1000, 4000, 1000, 1000],
  [25, 0, 0, 1000, 1000, 4000, 1000],
  [28, 0, 0, 1000, 1000, 1000, 4000],
  [30, 0, 0, 1000, 1000, 1000, 1000],
];

/** The places where adventures are had; field n is row n - 1. */
export const AdventureField: readonly FieldRow[] = fields.map(([lv, ...weights], i) => ({
  id: i + 1,
  lv,
  tp: weights.flatMap((ht, kind) => (ht ? { ht, id: kind + 1 } : [])),
}));
