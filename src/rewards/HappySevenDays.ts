import { amounts, type ItemAmount } from '../core/tables/ItemAmount';

/** What the boards bring when the seven days end: progress on the road, power, and the player's level. */
interface Bracket {
  /** The first and the last rank. */
  min: number;
  max: number;
  /** By board. */
  danItems: readonly (readonly ItemAmount[])[];
}

const [PIG_EGG, KING_EGG, DRIED_MEAT, LIFE_DUST] = [3205, 3206, 3302, 3500];
const [GOLD, POINT, SKILL_POINT] = [1, 2003, 2004];

const road = (egg: number, meat: number, dust: number) => amounts([egg, 1], [DRIED_MEAT, meat], [LIFE_DUST, dust]);
const power = (gold: number, points: number, skillPoints: number) =>
  amounts([GOLD, gold], [POINT, points], [SKILL_POINT, skillPoints]);
const pieces = (...ids: readonly number[]) => ids.map((id) => ({ id, nm: 1 }));

export const HappySevenDays: readonly Bracket[] = [
  { min: 1, max: 1, danItems: [road(KING_EGG, 200, 80), power(10_000_000, 80, 20), pieces(5015, 5212, 5112)] },
  { min: 2, max: 2, danItems: [road(KING_EGG, 150, 70), power(8_750_000, 70, 20), pieces(5511, 5411, 5311)] },
  { min: 3, max: 3, danItems: [road(KING_EGG, 120, 60), power(7_500_000, 60, 15), pieces(5208, 5108, 5008)] },
  { min: 4, max: 10, danItems: [road(PIG_EGG, 100, 40), power(5_500_000, 50, 10), pieces(5508, 5408, 5308)] },
  { min: 11, max: 100, danItems: [road(PIG_EGG, 80, 30), power(4_000_000, 20, 3), pieces(5205, 5105, 5005)] },
];
