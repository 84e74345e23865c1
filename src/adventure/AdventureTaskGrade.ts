export interface GradeRow {
  gd: 1 | 2 | 3;
  /** How likely a task is of this grade, by weight. */
  ht: number;
  /** What the reward is multiplied by. */
  incr: number;
  /** How much a pet adds to the chance of success, by its growth. */
  growSuccess: readonly { id: string; nm: number }[];
  /** The same for a friend, by level. */
  friendSuccess: readonly { min: number; max: number; nm: number }[];
}

const pets = (s: number, a: number, b: number) => [
  { id: 'S', nm: s },
  { id: 'A', nm: a },
  { id: 'B', nm: b },
];
const friends = (low: number, middle: number, high: number) => [
  { min: 1, max: 20, nm: low },
  { min: 21, max: 50, nm: middle },
  { min: 51, max: 100, nm: high },
];

/** The harder a task, the better it pays. */
export const AdventureTaskGrade: readonly GradeRow[] = [
  { gd: 1, ht: 550, incr: 0.8, growSuccess: pets(1, 1, 0.95), friendSuccess: friends(1, 0.8, 1) },
  { gd: 2, ht: 350, incr: 1, growSuccess: pets(1, 0.95, 0.9), friendSuccess: friends(0.8, 0.7, 0.6) },
  { gd: 3, ht: 100, incr: 1.5, growSuccess: pets(0.95, 0.9, 0.8), friendSuccess: friends(0.7, 0.6, 0.5) },
];
