import type { FightResultData } from '../battle/FightViewListener';
import { DungeonWinView } from './DungeonWinView';

/** A stage of a daily dungeon is won. */
export class DungeonDailyFightWinView extends DungeonWinView {}

declare module '../core/views/ViewMan' {
  interface Views {
    DungeonDailyFightWinView: FightResultData;
  }
}
