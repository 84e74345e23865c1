import type { ItemAmount } from '../core/tables/ItemAmount';
import { ItemId } from '../core/tables/ItemId';
import { TaskType } from './TaskType';

/** One main task: what has to be done, how often, and the reward. */
export interface MainTaskRow {
  id: number;
  ftype: number;
  schedule: number;
  items: readonly ItemAmount[];
}

/** The numbers from one to another, both included. */
const steps = (from: number, to: number, by = 1) =>
  Array.from({ length: (to - from) / by + 1 }, (_, index) => from + index * by);
/** `count` numbers between two others. Each is larger than the last one by the same factor. */
const grow = (from: number, to: number, count: number) =>
  Array.from({ length: count }, (_, index) => Math.round(from * (to / from) ** ((index + 1) / (count + 1))));

const gems = (nm: number): ItemAmount[] => [{ id: ItemId.Gem, nm }];
const one = (...ids: number[]) => ids.map((id) => ({ id, nm: 1 }));

interface Chain {
  /** The ids of its first and its last task. The others are spread evenly between them. */
  ids: readonly [first: number, last: number];
  targets: readonly number[];
  /** The rewards of the first tasks, or of all. The others bring 5 gems. */
  rewards?: readonly (readonly ItemAmount[])[];
}

const levelGems = [10, 15, 20, 25, 30, 40, 50, 60, 70, 80];
const levelRewards = levelGems.flatMap((nm, index) => Array(index > 1 ? 10 : [7, 9][index]!).fill(gems(nm)));

const chains: Readonly<Record<number, Chain>> = {
  [TaskType.Raid]: { ids: [33, 673], targets: [2, ...steps(4, 23), ...grow(23, 606, 48), 606, 654, 705, 762] },
  [TaskType.Boss]: {
    ids: [1, 651],
    targets: [...steps(3, 21, 2), 22, 23, ...steps(25, 60)],
    rewards: [one(21160)],
  },
  [TaskType.Dig]: { ids: [31, 678], targets: [...steps(4, 21), ...grow(21, 728, 53), 728, 784, 846, 915] },
  [TaskType.Arena]: { ids: [22, 677], targets: [5, 3, ...steps(6, 18), ...grow(18, 1213, 65), 1213, 1308, 1411, 1525] },
  [TaskType.Adventure]: {
    ids: [3, 672],
    targets: [4, 8, 13, 17, 21, 26, 31, 36, 41, 46, 52, 58, ...grow(58, 3984, 52), 3984, 4295, 4634, 5009],
    rewards: [one(21150, 2003, 2004)],
  },
  [TaskType.Forge]: { ids: [45, 674], targets: [...steps(1, 22), ...grow(22, 145, 40), 145, 150, 153, 156, 160] },
  [TaskType.PetLevel]: {
    ids: [4, 675],
    targets: [...steps(2, 27), ...grow(27, 230, 36), 230, 245, 261, 280],
    rewards: [one(21140)],
  },
  [TaskType.PetStar]: { ids: [38, 676], targets: steps(1, 45) },
  [TaskType.Level]: {
    ids: [2, 671],
    targets: [...steps(5, 13), 16, ...steps(18, 100)],
    rewards: [one(21120), one(21130), ...levelRewards],
  },
  [TaskType.SlotLevel]: {
    ids: [36, 596],
    targets: [
      ...steps(12, 162, 6),
      ...[174, 186, 198, 216, 228, 246, 270],
      ...[294, 318, 342, 372, 402, 432],
      ...[456, 492, 534, 540],
    ],
  },
  [TaskType.AddFriend]: { ids: [15, 224], targets: steps(5, 50, 5) },
  [TaskType.Title]: { ids: [107, 158], targets: [2, 5], rewards: [gems(40), gems(50)] },
  [TaskType.MineOre]: { ids: [71, 77], targets: [5000, 10000], rewards: [gems(10), gems(20)] },
  [TaskType.CastleOre]: { ids: [68, 74], targets: [3000, 6000], rewards: [gems(5), gems(15)] },
};

/** The kinds of the first tasks, in their order for a new player. */
const BEGINNING = [14, 33, 25, 29, 33, 14, 33, 33, 29, 33, 14, 33, 25, 33, 35, 25, 29, 33, 25, 29, 14, 24, 33, 24];

/** The kinds of all tasks in their order. The tasks of a chain are spread evenly from its first id to its last one. */
function kinds(): readonly number[] {
  const all = Object.entries(chains).map(([kind, { ids, targets }]) => ({
    kind: Number(kind),
    ids,
    targets,
    placed: 0,
  }));
  const count = all.reduce((sum, { targets }) => sum + targets.length, 0);
  return steps(1, count).map((id) => {
    const due = ({ ids: [first, last], targets, placed }: (typeof all)[number]) => {
      if (id === first || id === last) return Number.POSITIVE_INFINITY;
      if (id < first || id > last || placed >= targets.length - 1) return Number.NEGATIVE_INFINITY;
      return ((id - first) / (last - first)) * (targets.length - 1) - placed;
    };
    const fixed = all.find(({ kind }) => kind === BEGINNING[id - 1]);
    const next = fixed ?? all.reduce((best, chain) => (due(chain) > due(best) ? chain : best));
    next.placed++;
    return next.kind;
  });
}

function weave(): readonly MainTaskRow[] {
  const met: Record<number, number> = {};
  return kinds().map((ftype, index) => {
    const position = met[ftype] ?? 0;
    met[ftype] = position + 1;
    const { targets, rewards = [] } = chains[ftype]!;
    return { id: index + 1, ftype, schedule: targets[position]!, items: rewards[position] ?? gems(5) };
  });
}

export const MainTask = weave();

const byKind = new Map(
  Object.keys(chains).map((kind) => [Number(kind), MainTask.filter(({ ftype }) => ftype === Number(kind))]),
);

/** All tasks of one kind, in their order. */
export const chainOf = (ftype: number): readonly MainTaskRow[] => byKind.get(ftype) ?? [];
