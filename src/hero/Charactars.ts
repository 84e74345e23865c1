import { DungeonDaily } from '../dungeon/DungeonDaily';
import { FLOORS, stageOfFloor } from '../dungeon/DungeonTrial';
import { guards, isLords } from '../stage/lineup';
import { foe } from './foes';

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

/** The skeletons of the stages' monsters, used in turn. */
export const monsterSpines = [
  ...['yemanren', 'qingnianqiangdao', 'zhongnianqiangdao', 'buluozhanshi', 'buluoqiuzhang', 'dijingxiaotou'],
  ...['dijingcike', 'dijinggongchengshi', 'wakuangjiqiren', 'chandijiqiren', 'zhengpengxingxing', 'kexueguairen'],
  ...['shixuebianfu', 'bilanyoulong', 'long', 'senlinyoulong'],
] as const;

/** The dragons that guard every tenth floor of the tower. */
const dragons = ['bilanyoulong', 'senlinyoulong', 'long'] as const;
const climbers = monsterSpines.filter((spine) => !dragons.some((dragon) => dragon === spine));
const towerSpine = (floor: number, place: number) =>
  floor % 10 || place < 3 ? climbers[(floor * 3 + place) % climbers.length]! : dragons[(floor / 10) % dragons.length]!;

/** From this stage on the skeletons no longer come in a fixed order. */
const MIXED = 36;
/** The skeletons of monsters that also fight in a daily dungeon, by its type: two common ones, and its lord. */
const guardians = {
  1: ['yemanren', 'buluozhanshi', 'buluoqiuzhang'],
  2: ['dijingxiaotou', 'zhongnianqiangdao', 'long'],
  3: ['dijinggongchengshi', 'chandijiqiren', 'wakuangjiqiren'],
  4: ['shixuebianfu', 'zhengpengxingxing', 'senlinyoulong'],
} as const;
const guardianSpines = new Map<number, string>(
  DungeonDaily.flatMap(({ tp, easy }) => easy.map((id) => [id, guardians[tp][(id % 10) - 1]!] as const)),
);
/** Bosses of so many neighbouring stages all look different. */
const APART = 5;

/** The skeletons of each stage's monsters: dragons guard castles, and the others look different from their boss. */
function roadSpines() {
  const bosses: string[] = [];
  const bossOf = (stage: number) => bosses[stage] ?? guardianSpines.get(stage * 10 + 3);
  const next = (row: readonly string[], isTaken: (spine: string) => boolean, from: number) =>
    [...row.slice(from % row.length), ...row.slice(0, from % row.length)].find((spine) => !isTaken(spine))!;
  return (stage: number, place: number, turn: number) => {
    if (stage < MIXED) return monsterSpines[turn % monsterSpines.length]!;
    if (!bossOf(stage)) {
      const near = Array.from({ length: 2 * APART + 1 }, (_, index) => bossOf(stage - APART + index));
      const row = isLords(stage) ? [...dragons, ...climbers] : climbers;
      bosses[stage] = next(row, (spine) => near.includes(spine), stage);
    }
    const boss = bossOf(stage)!;
    return place === 3
      ? boss
      : (guardianSpines.get(stage * 10 + place) ?? next(climbers, (spine) => spine === boss, turn));
  };
}

/** High enough that the first monsters always shoot, and the very first one always strikes critically. */
const ALWAYS = 1000;

/** A monster of the road: it has the same accuracy as block, and never shoots. */
const monster = (stage: number, place: number, among = guards(stage)) => {
  const strength = foe(stage, among > 1 ? (place - 1) / (among - 1) : 0);
  return { ...strength, ranged_power: 0, ranged_chance: strength.block, block_chance: strength.block };
};

const STAGES = 352;

function monsters() {
  const rows: CharactarRow[] = [];
  const spineOf = roadSpines();
  for (let stage = 1; stage <= STAGES; stage++) {
    for (let place = 1; place <= guards(stage); place++) {
      const id = stage * 10 + place;
      const row = { id, spine: spineOf(stage, place, rows.length), ...monster(stage, place) };
      rows.push({ ...row, ...(stage <= 3 && { crit: ALWAYS }), ...(stage <= 6 && { ranged_chance: ALWAYS }) });
    }
  }
  for (let floor = 1; floor <= FLOORS; floor++) {
    for (let place = 1; place <= 3; place++) {
      const id = 100000 + floor * 10 + place;
      rows.push({ id, spine: towerSpine(floor, place), ...monster(stageOfFloor(floor), place, 3) });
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
