import { type PowerKey, powers } from '../hero/PowersVector';

/** A value for each property, under the names that all tables of pets give them. */
export type PetStats = Readonly<Record<PowerKey, number>>;

/** In the order of their ids, in which tables of pets have them. */
export const properties = [...powers].sort((a, b) => a.id - b.id);

export const statsOf = (values: readonly number[]) =>
  Object.fromEntries(properties.map(({ key }, i) => [key, values[i] ?? 0])) as PetStats;

/** Whether a pet walks or flies. A hero has one of each beside him. */
export const PetType = { GROUND: 1, FLY: 2 } as const;
export type PetType = (typeof PetType)[keyof typeof PetType];

/** How gifted a kind of pet is. */
export type Grow = 'SSS' | 'S+' | 'S' | 'A' | 'B' | 'C';

export interface PetSkillUnlock {
  id: number;
  /** The pet's grade from which it can do this. */
  grade: number;
}

/** A kind of pet. Its name is the text "PET_NAME_" with its id. */
export interface PetRow {
  id: number;
  tp: PetType;
  spine: string;
  skills: readonly PetSkillUnlock[];
  /** Above 0 it also shoots whenever none of its skills acts. */
  commonSkill: number;
  /** The quality in which it is shown to those who do not have it. */
  grade: number;
  /** The share of its properties that its hero gets. */
  props_hero: number;
  grow: Grow;
  /** What it begins with, and what each of its levels adds. */
  base: PetStats;
  growth: PetStats;
}

/** Properties and their growth, which several kinds of pets share. */
const makes = {
  digger: [
    [42, 5, 7, 5, 5, 5, 5, 5],
    [13.7, 1.4, 2.3, 1.4, 1.4, 1.4, 1.4, 1.4],
  ],
  thief: [
    [49, 5, 9, 5, 5, 5, 5, 5],
    [21, 2, 4, 2, 2, 2, 2, 2],
  ],
  warrior: [
    [146, 21, 24, 16, 16, 16, 8, 16],
    [48, 6.5, 8, 5, 5, 5, 2.5, 5],
  ],
  striker: [
    [146, 16, 24, 16, 32, 16, 8, 8],
    [48, 5, 8, 5, 10, 5, 2.5, 2.5],
  ],
  shooter: [
    [146, 16, 31, 16, 16, 16, 21, 8],
    [48, 5, 10.4, 5, 5, 5, 6.5, 2.5],
  ],
  wall: [
    [139, 16, 24, 32, 8, 16, 8, 32],
    [45.6, 5, 8, 10, 2.5, 5, 2.5, 10],
  ],
  dodger: [
    [146, 16, 24, 16, 16, 32, 8, 8],
    [48, 5, 8, 5, 5, 10, 2.5, 2.5],
  ],
  youngWall: [
    [79, 9, 14, 18, 5, 9, 5, 18],
    [26.1, 2.9, 4.6, 5.7, 1.4, 2.9, 1.4, 5.7],
  ],
  youngWarrior: [
    [83, 12, 14, 9, 9, 9, 5, 9],
    [27.4, 3.7, 4.6, 2.9, 2.9, 2.9, 1.4, 2.9],
  ],
  youngShooter: [
    [83, 9, 18, 9, 9, 9, 12, 5],
    [27.4, 2.9, 5.9, 2.9, 2.9, 2.9, 3.7, 1.4],
  ],
  youngDodger: [
    [83, 9, 14, 9, 9, 18, 5, 5],
    [27.4, 2.9, 4.6, 2.9, 2.9, 5.7, 1.4, 1.4],
  ],
  sturdy: [
    [102, 8, 11, 5, 5, 9, 5, 5],
    [33.5, 2.6, 3.7, 1.4, 1.4, 2.9, 1.4, 1.4],
  ],
} as const;

type Kind = [id: number, spine: string, grow: Grow, make: keyof typeof makes, ...skills: [id: number, grade: number][]];

const ground: Kind[] = [
  [1, 'tuboshu', 'B', 'digger', [108, 1], [308, 1]],
  [2, 'IndianWarrior', 'S', 'warrior', [102, 1], [301, 1], [201, 2]],
  [3, 'deer', 'S', 'striker', [101, 1], [308, 1], [402, 2]],
  [4, 'robot', 'S', 'shooter', [103, 1], [303, 1], [401, 2]],
  [5, 'refrigerator', 'A', 'youngWall', [105, 1], [308, 1], [404, 2]],
  [17, 'tiangou', 'A', 'youngWall', [108, 1], [308, 1], [404, 2]],
  [22, 'laohu', 'A', 'youngWarrior', [102, 1], [302, 1], [201, 2]],
  [29, 'chanchu', 'A', 'sturdy', [101, 1], [301, 1], [402, 2]],
  [33, 'shehuiji', 'S', 'wall', [108, 1], [308, 1], [404, 2]],
  [34, 'zhu', 'S', 'warrior', [102, 1], [302, 1], [201, 2]],
  [36, 'sangshi', 'S', 'striker', [105, 1], [305, 1], [405, 2]],
];

const flying: Kind[] = [
  [81, 'youling', 'B', 'digger', [106, 1], [306, 1]],
  [97, 'tianmao', 'A', 'youngDodger', [106, 1], [306, 1], [403, 2]],
  [101, 'feitong', 'A', 'youngShooter', [107, 1], [307, 1], [406, 2]],
  [102, 'yingwu', 'A', 'youngShooter', [103, 1], [303, 1], [204, 2]],
  [113, 'kun', 'S', 'wall', [104, 1], [304, 1], [407, 2]],
  [118, 'feichuan', 'S', 'shooter', [107, 1], [307, 1], [408, 2]],
  [124, 'dujiaoshou', 'S', 'dodger', [106, 1], [306, 1], [202, 2]],
];

/** Pets without a figure of their own, which nothing in the game gives. */
const LAST_BROTHER = 44;
const brothers = Array.from({ length: LAST_BROTHER }, (_, i) => i + 1)
  .filter((id) => !ground.some(([known]) => known === id))
  .map((id): Kind => [id, id >= 18 && id <= 20 ? 'tiangou' : 'dijingxiaotou', 'B', 'thief', [102, 1], [302, 2]]);

const rowsOf = (tp: PetType, kinds: readonly Kind[]) =>
  kinds.map(([id, spine, grow, make, ...skills]): PetRow => {
    const [base, growth] = makes[make];
    return {
      ...{ id, tp, spine, grow, grade: 1, props_hero: 1, commonSkill: tp === PetType.FLY ? 1 : 0 },
      skills: skills.map(([skill, grade]) => ({ id: skill, grade })),
      base: statsOf(base),
      growth: statsOf(growth),
    };
  });

const rows = [...rowsOf(PetType.GROUND, [...ground, ...brothers]), ...rowsOf(PetType.FLY, flying)];

/** Every kind of pet by its id. */
export const Pets: Readonly<Record<number, PetRow>> = Object.fromEntries(rows.map((row) => [row.id, row]));

const GROWS: readonly Grow[] = ['C', 'B', 'A', 'S', 'S+', 'SSS'];
/** Higher for the more gifted. */
export const growRank = (petId: number) => GROWS.indexOf(Pets[petId]?.grow ?? 'C');
