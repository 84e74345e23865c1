import type { ItemAmount } from '../core/tables/ItemAmount';
import { ItemId } from '../core/tables/ItemId';

export const DungeonKind = { Daily: 1, Trial: 2 } as const;
export type DungeonKind = (typeof DungeonKind)[keyof typeof DungeonKind];

export interface DungeonListRow {
  type: DungeonKind;
  /** The player's level that opens it. */
  limit: number;
  /** Its picture in "texture/texture14". */
  icon: string;
  /** What can be won there; the counts are not shown. */
  drops: readonly ItemAmount[];
  describe: string;
}

/** The two kinds of dungeon, as the tab lists them. */
export const DungeonList: readonly DungeonListRow[] = [
  {
    type: DungeonKind.Daily,
    limit: 20,
    icon: 'c1',
    drops: [
      { id: ItemId.Experience, nm: 1000 },
      { id: ItemId.Gold, nm: 1000 },
      { id: ItemId.StrengtheningStone, nm: 1000 },
      { id: 3303, nm: 100 },
    ],
    describe: 'DUNGEON_LIST_TIP_1',
  },
  {
    type: DungeonKind.Trial,
    limit: 22,
    icon: 'c2',
    drops: [
      { id: ItemId.Gold, nm: 1000 },
      { id: 3702, nm: 1000 },
      { id: ItemId.EvolutionStone, nm: 1000 },
      { id: ItemId.AttributePoint, nm: 1 },
    ],
    describe: 'DUNGEON_LIST_TIP_2',
  },
];
