import { curve } from '../core/tables/curve';
import { DungeonDaily } from '../dungeon/DungeonDaily';

/** Looks and base stats of a hero or monster. */
export interface CharactarRow {
  id: number;
  /** Its skeleton: a key of `Spines`. */
  spine: string;
  healt: number;
  close_power: number;
  ranged_power: number;
  block: number;
  crit: number;
  dodge: number;
  ranged_chance: number;
  block_chance: number;
}

const heroStats = {
  healt: 180,
  close_power: 20,
  ranged_power: 30,
  block: 20,
  crit: 20,
  dodge: 20,
  ranged_chance: 20,
  block_chance: 20,
};

/** The monsters of the stages wear these in turn. */
export const monsterSpines = [
  ...['yemanren', 'qingnianqiangdao', 'zhongnianqiangdao', 'buluozhanshi', 'buluoqiuzhang', 'dijingxiaotou'],
  ...['dijingcike', 'dijinggongchengshi', 'wakuangjiqiren', 'chandijiqiren', 'zhengpengxingxing', 'kexueguairen'],
  ...['shixuebianfu', 'bilanyoulong', 'long', 'senlinyoulong'],
] as const;

/** Some monsters of the road also guard a daily dungeon, and look like it: two of a kind, and the lord of the place. */
const guardians = {
  1: ['yemanren', 'buluozhanshi', 'buluoqiuzhang'],
  2: ['dijingxiaotou', 'zhongnianqiangdao', 'long'],
  3: ['dijinggongchengshi', 'chandijiqiren', 'wakuangjiqiren'],
  4: ['shixuebianfu', 'zhengpengxingxing', 'senlinyoulong'],
} as const;
const guardianSpines = new Map(
  DungeonDaily.flatMap(({ tp, easy }) => easy.map((id) => [id, guardians[tp][(id % 10) - 1]])),
);

/** Every tenth floor of the tower is a dragon's nest. */
const dragons = ['bilanyoulong', 'senlinyoulong', 'long'] as const;
const climbers = monsterSpines.filter((spine) => !dragons.some((dragon) => dragon === spine));
const towerSpine = (floor: number, place: number) =>
  floor % 10 || place < 3 ? climbers[(floor * 3 + place) % climbers.length]! : dragons[(floor / 10) % dragons.length]!;

/** The strength of a stage's monsters: of the first one, and of the boss where the stage has three. */
const healt = curve([
  [1, 143],
  [2, 560],
  [5, 1300],
  [6, 750],
  [7, 830],
  [11, 1057],
  [16, 1200],
  [18, 1785],
  [26, 2550],
  [35, 3050],
  [64, 5000],
  [96, 6900],
  [144, 10800],
  [192, 15000],
  [240, 19500],
  [296, 24500],
  [352, 28000],
]);
const bossHealt = curve([
  [11, 1247],
  [14, 1400],
  [16, 2000],
  [28, 7900],
  [35, 9247],
  [64, 18000],
  [96, 24000],
  [144, 32500],
  [192, 43000],
  [240, 50000],
  [296, 60000],
  [352, 68000],
]);
const power = curve([
  [1, 18],
  [2, 40],
  [5, 95],
  [6, 38],
  [7, 41],
  [11, 109],
  [18, 175],
  [35, 650],
  [42, 2600],
  [64, 6400],
  [96, 11200],
  [144, 15700],
  [192, 21500],
  [240, 27000],
  [288, 33500],
  [352, 35000],
]);
const bossPower = curve([
  [11, 169],
  [18, 420],
  [35, 711],
  [42, 3600],
  [64, 8800],
  [96, 15200],
  [144, 21500],
  [192, 30000],
  [240, 37500],
  [288, 46000],
  [352, 50000],
]);
const block = curve([
  [1, 27],
  [6, 79],
  [7, 90],
  [11, 108],
  [18, 167],
  [35, 407],
  [64, 600],
  [96, 960],
  [144, 1500],
  [192, 2250],
  [240, 3400],
  [288, 4700],
  [352, 5500],
]);

/** From stage 18 on monsters strike critically more often than they block. */
const CRIT_FROM = 18;
/** So high that the first monsters always shoot, and the very first always strike critically. */
const ALWAYS = 1000;

/** How many monsters guard a stage. */
const guards = (stage: number) => (stage <= 6 ? 1 : stage <= 10 ? 2 : 3);

function monster(id: number, stage: number, place: number, spine: string): CharactarRow {
  const toBoss = stage > 10 ? (place - 1) / 2 : (place - 1) * 0.1;
  const between = (first: (at: number) => number, boss: (at: number) => number) =>
    Math.round(stage > 10 ? first(stage) + (boss(stage) - first(stage)) * toBoss : first(stage) * (1 + toBoss));
  const guard = Math.round(block(stage));
  const crit = stage >= CRIT_FROM ? guard + 70 : guard;
  return {
    id,
    spine,
    healt: between(healt, bossHealt),
    close_power: between(power, bossPower),
    ranged_power: 0,
    block: guard,
    crit: stage <= 3 ? ALWAYS : crit,
    dodge: Math.floor((stage >= 35 ? crit : guard) / 2),
    ranged_chance: stage <= 6 ? ALWAYS : guard,
    block_chance: guard,
  };
}

const STAGES = 352;
const FLOORS = 200;
/** The tower's monsters are as strong as those of this stage, and so much weaker at its foot and stronger at its head. */
const stageOfFloor = curve([
  [1, 60],
  [15, 145],
  [55, 240],
  [90, 290],
  [112, 321],
  [140, STAGES],
]);
const towerShare = curve([
  [1, 0.4],
  [90, 0.95],
  [115, 1.25],
  [140, 1.4],
  [FLOORS, 2.1],
]);

function monsters() {
  const rows: CharactarRow[] = [];
  for (let stage = 1; stage <= STAGES; stage++) {
    for (let place = 1; place <= guards(stage); place++) {
      const id = stage * 10 + place;
      const spine = guardianSpines.get(id) ?? monsterSpines[rows.length % monsterSpines.length]!;
      rows.push(monster(id, stage, place, spine));
    }
  }
  for (let floor = 1; floor <= FLOORS; floor++) {
    for (let place = 1; place <= 3; place++) {
      const row = monster(100000 + floor * 10 + place, stageOfFloor(floor), place, towerSpine(floor, place));
      const by = towerShare(floor);
      rows.push({ ...row, healt: Math.round(row.healt * by), close_power: Math.round(row.close_power * by) });
    }
  }
  return rows;
}

/** Heroes and monsters by id: 1 and 2 are the heroes, stage s has the monsters s1 to s3. */
export const Charactars: Readonly<Record<string, CharactarRow>> = Object.fromEntries(
  [{ id: 1, spine: 'men', ...heroStats }, { id: 2, spine: 'women', ...heroStats }, ...monsters()].map((row) => [
    row.id,
    row,
  ]),
);
