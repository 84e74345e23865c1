import { CastlesNew } from './CastlesNew';
import { type Find, findsAt } from './finds';

interface Amount {
  id: number;
  nm: number;
}

export interface StageRow {
  id: number;
  /** The monsters of the boss fight in their order; the last is the boss. */
  easy: readonly number[];
  /** The player level that the stage asks for. */
  castle: number;
  /** What the win brings. */
  items: readonly Amount[];
  /** Battle backgrounds under "texture/". */
  images: readonly string[];
  /** Nodes to walk before the boss can be met, and seconds for each. */
  num: number;
  cdTime: number;
  /** The map castle at the end of this stretch. */
  cid: number;
  /** Idle income: stamina, experience, gold. */
  proItems: readonly [Amount, Amount, Amount];
  /** How likely something is found on the road: with each idle reward, and at times while the player is away. */
  rate: number;
  rateOffline: number;
  /** What is found. */
  ranItems: readonly Find[];
}

const VIT = 5;
const EXP = 9;
const GOLD = 1;
const STAGES = 352;

/** Gifts beside the usual reward of the first stages. */
const gifts: Readonly<Record<number, readonly Amount[]>> = {
  1: [
    { id: 2004, nm: 1 },
    { id: 2003, nm: 1 },
    { id: 3703, nm: 300 },
  ],
  2: [
    { id: 8101, nm: 1000 },
    { id: 2003, nm: 1 },
    { id: 7101, nm: 1 },
  ],
  3: [
    { id: 2004, nm: 1 },
    { id: 2007, nm: 16000 },
    { id: 2003, nm: 1 },
  ],
  4: [{ id: 2003, nm: 1 }],
  14: [],
};
/** Otherwise a skill point and an attribute point take turns. */
const gift = (stage: number) => gifts[stage] ?? [{ id: stage % 2 ? 2004 : 2003, nm: 1 }];

const monsters = (stage: number) => {
  if (stage <= 5) return [stage * 10 + 1];
  if (stage === 6) return [61, 71];
  return stage <= 10 ? [stage * 10 + 1, stage * 10 + 2] : [stage * 10 + 1, stage * 10 + 2, stage * 10 + 3];
};

/** Experience and gold of a win: 300 more each stage, from the eleventh on 600 more, and so on in steps of ten. */
function prize(stage: number) {
  let sum = 3000;
  for (let s = 2; s <= stage; s++) sum += 300 * Math.ceil(s / 10);
  return sum;
}

/** The first stages open at once; later ones are walked, longer and longer. */
const walk = (stage: number) =>
  stage <= 14
    ? { num: 1, cdTime: 0 }
    : { num: Math.min(10, 2 + Math.floor(stage / 15)), cdTime: Math.min(600, 10 + stage * 2) };

const castles = Object.values(CastlesNew);

/** Stage n is row n - 1. */
export const Stages: readonly StageRow[] = Array.from({ length: STAGES }, (_, i) => {
  const id = i + 1;
  const reward = prize(id);
  return {
    id,
    easy: monsters(id),
    castle: id <= 14 ? 1 : Math.min(95, Math.floor(id / 4)),
    items: [{ id: VIT, nm: 1500 }, { id: EXP, nm: reward }, { id: GOLD, nm: reward }, { id: 3301, nm: 2 }, ...gift(id)],
    images: ['pve_bg1.png'],
    ...walk(id),
    cid: castles.find((castle) => castle.sid >= id)?.id ?? castles.length,
    proItems: [
      { id: VIT, nm: 5 },
      { id: EXP, nm: Math.round(reward / 300) },
      { id: GOLD, nm: Math.round(reward / 300) },
    ],
    rate: 0.03,
    rateOffline: 0.3,
    ranItems: findsAt(id),
  };
});
