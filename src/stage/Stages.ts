import { curve } from '../core/tables/curve';
import type { ItemAmount } from '../core/tables/ItemAmount';
import { ItemId } from '../core/tables/ItemId';
import { scrapsFor } from '../equipment/Make';
import { CastlesNew } from './CastlesNew';
import { chapterOf } from './Chapters';
import { bluePiece, type Find, findsAt } from './finds';
import { guards } from './lineup';
import { skies } from './skies';

export interface StageRow {
  id: number;
  /** The monsters of the boss fight in their order; the last is the boss. */
  easy: readonly number[];
  /** The player level that the stage asks for. */
  castle: number;
  /** What the win brings. */
  items: readonly ItemAmount[];
  /** Battle backgrounds under "texture/". */
  images: readonly string[];
  /** Nodes to walk before the boss can be met, and seconds for each. */
  num: number;
  cdTime: number;
  /** The map castle at the end of this stretch. */
  cid: number;
  /** Idle income: stamina, experience, gold. */
  proItems: readonly [ItemAmount, ItemAmount, ItemAmount];
  /** How likely something is found on the road: with each idle reward, and at times while the player is away. */
  rate: number;
  rateOffline: number;
  /** What is found. */
  ranItems: readonly Find[];
}

const STAGES = 352;

/** The first stages, which need no waiting. */
const FIRST_STEPS = 14;

/** Gifts beside the usual reward of the first stages. */
const firstGifts: Readonly<Record<number, readonly ItemAmount[]>> = {
  1: [
    { id: ItemId.SkillPoint, nm: 1 },
    { id: ItemId.AttributePoint, nm: 1 },
    { id: ItemId.StrengtheningStone, nm: 300 },
  ],
  2: [
    { id: 8101, nm: 1000 },
    { id: ItemId.AttributePoint, nm: 1 },
    { id: 7101, nm: 1 },
  ],
  3: [
    { id: ItemId.SkillPoint, nm: 1 },
    { id: ItemId.Ore, nm: 16000 },
    { id: ItemId.AttributePoint, nm: 1 },
  ],
  4: [{ id: ItemId.AttributePoint, nm: 1 }],
  [FIRST_STEPS]: [],
};

/** Skill points and attribute points take turns, and each chapter gives more of them. */
const points = (stage: number, chapter: number): ItemAmount => ({
  id: stage % 2 ? ItemId.SkillPoint : ItemId.AttributePoint,
  nm: stage > FIRST_STEPS && stage % 2 === 0 ? chapter : 1,
});

/**
 * Every boss drops material for the smith. A castle also brings the ore for its first upgrade, and a good piece to
 * wear.
 */
function gifts(stage: number, chapter: number): readonly ItemAmount[] {
  const castle = castles.find(({ sid }) => sid === stage);
  if (stage <= FIRST_STEPS) return firstGifts[stage] ?? [points(stage, chapter)];
  const stones = { id: ItemId.StrengtheningStone, nm: 2000 + 200 * chapter };
  if (!castle) return [points(stage, chapter), stones, scrapsFor(level(stage))];
  return [
    { id: ItemId.TalentPoint, nm: 1 },
    stones,
    { id: ItemId.Ore, nm: castle.upItem[1]! },
    { id: bluePiece(stage, castle.id), nm: 1 },
  ];
}

/** The monsters of a stage. The sixth stage also has the next one's. */
const monsters = (stage: number) =>
  stage === 6 ? [61, 71] : Array.from({ length: guards(stage) }, (_, index) => stage * 10 + index + 1);

/** The experience of a win: at first 300 more each stage, from the eleventh on 600 more; then as much as an adventure. */
const prize = (stage: number) =>
  stage <= FIRST_STEPS ? 2700 + 300 * stage + 300 * Math.max(0, stage - 10) : round(laterPrize(stage));
const laterPrize = curve([
  [FIRST_STEPS, 8100],
  [20, 20_000],
  [32, 62_000],
  [48, 150_000],
  [64, 240_000],
  [107, 540_000],
  [144, 880_000],
  [240, 2_500_000],
  [STAGES, 5_300_000],
]);
/** The ratio of gold to experience, which grows with the prices. */
const wealth = curve([
  [FIRST_STEPS, 1],
  [48, 2.2],
  [240, 2.2],
  [STAGES, 3],
]);
/** The hours on the road that bring as much as the stage's boss. */
const hours = curve([
  [FIRST_STEPS, 0.5],
  [48, 1.7],
  [107, 1.4],
  [108, 1.4],
]);
const PORTIONS = 600;

/** Rounds to two digits. */
const round = (value: number) => Number(value.toPrecision(2));

/** Seconds from the start of a stage to its boss: few on the first evening, and hours later on. */
const wait = curve([
  [15, 10],
  [36, 80],
  [42, 330],
  [98, 330],
  [112, 5400],
  [144, 9600],
  [192, 28_000],
  [240, 46_000],
  [352, 76_000],
]);

/** The first stages open at once; later ones are walked, longer and longer. */
function walk(stage: number) {
  if (stage <= FIRST_STEPS) return { num: 1, cdTime: 0 };
  const num = Math.min(10, 3 + Math.floor(stage / 40));
  return { num, cdTime: 5 * Math.ceil(wait(stage) / (num - 1) / 5) };
}

/** The required level: a little less than that of players who open the game some times a day. */
const level = curve([
  [FIRST_STEPS + 1, 6],
  [32, 14],
  [48, 21],
  [64, 27],
  [96, 42],
  [144, 57],
  [192, 70],
  [240, 79],
  [STAGES, 90],
]);

const castles = Object.values(CastlesNew);

/** Stage n is row n - 1. */
export const Stages: readonly StageRow[] = Array.from({ length: STAGES }, (_, i) => {
  const id = i + 1;
  const experience = prize(id);
  const gold = id <= FIRST_STEPS ? experience : round(experience * wealth(id));
  const rate = (reward: number) => Math.round(reward / PORTIONS / hours(Math.max(id, FIRST_STEPS)));
  const chapter = chapterOf(id);
  const castle = castles.find(({ sid }) => sid >= id)!;
  // Only the first stage of a stretch asks for a level, so that the player can go on to its castle from there.
  const stretch = (castles[castle.id - 2]?.sid ?? 0) + 1;
  return {
    id,
    easy: monsters(id),
    castle: id <= FIRST_STEPS ? 1 : Math.floor(level(Math.max(stretch, FIRST_STEPS + 1))),
    items: [
      { id: ItemId.Stamina, nm: 1500 },
      { id: ItemId.Experience, nm: experience },
      { id: ItemId.Gold, nm: gold },
      { id: ItemId.PetFood, nm: 2 },
      ...gifts(id, chapter),
    ],
    images: [`pve_bg${skies[castle.id - 1]}.png`],
    ...walk(id),
    cid: castle.id,
    proItems: [
      { id: ItemId.Stamina, nm: 5 },
      { id: ItemId.Experience, nm: rate(experience) },
      { id: ItemId.Gold, nm: rate(gold) },
    ],
    rate: 0.03,
    rateOffline: 0.3,
    ranItems: findsAt(id),
  };
});
