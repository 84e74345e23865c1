import { curve } from '../core/tables/curve';
import type { ItemAmount } from '../core/tables/ItemAmount';
import { ItemId } from '../core/tables/ItemId';
import type { DungeonStage } from './DungeonDaily';

export const FLOORS = 200;
/** The monsters of a floor are as strong as those of this stage of the road. */
export const stageOfFloor = curve([
  [1, 30],
  [15, 100],
  [60, 170],
  [100, 240],
  [FLOORS, 352],
]);

const [WHITE_EGG, BLUE_EGG, VIOLET_EGG] = [3207, 3208, 3209] as const;

/** Ten floors belong together: each place among them has its own reward, and every block of ten gives more of it. */
function reward(floor: number): ItemAmount {
  const block = Math.floor((floor - 1) / 10);
  const more = Math.floor(block ** 2 / 4);
  const most = block * (block + 1);
  switch (floor % 10) {
    case 1:
      return { id: ItemId.AttributePoint, nm: 2 + Math.floor(block / 2) };
    case 2:
    case 7:
      return { id: ItemId.LifeDust, nm: 50 + 12 * more };
    case 3:
    case 8:
      return { id: ItemId.Gold, nm: 5000 + 1000 * most };
    case 4:
    case 9:
      return { id: ItemId.EvolutionStone, nm: 30 + 5 * more };
    case 5:
      return { id: ItemId.Gem, nm: 5 * (1 + Math.floor(block / 5)) };
    case 6:
      return { id: ItemId.Ore, nm: 2000 + 50 * most };
    default:
      return { id: floor <= 70 ? WHITE_EGG : floor <= 150 ? BLUE_EGG : VIOLET_EGG, nm: 1 };
  }
}

const monsters = (floor: number) => (floor === 1 ? [1, 1, 1] : [1, 2, 3]).map((place) => 100_000 + 10 * floor + place);

/** The tower of trials: floor n is row n - 1. */
export const DungeonTrial: readonly DungeonStage[] = Array.from({ length: FLOORS }, (_, index) => ({
  id: index + 1,
  easy: monsters(index + 1),
  items: [reward(index + 1)],
  images: ['dungeon_5.png'],
}));
