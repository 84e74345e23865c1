import type { ItemAmount } from '../../core/tables/ItemAmount';
import { command } from '../operation';
import type { Listed } from '../records';
import { statusAndReply } from '../shapes';

/** The daily dungeons and the tower of trials. */
export const dungeons = {
  /** How often each daily dungeon was swept today. */
  dailyModUp: command('dungeon_daily_mod_up', statusAndReply<{ nm: Record<string, number> }>),
  /** `way` 1 sweeps a stage that was cleared before. */
  dailyStageFinish: command(
    'dungeon_daily_finish',
    statusAndReply<{ nm: Record<string, number>; gs: Listed<ItemAmount> }>,
    (sid: number, tp: number, way: number) => ({ sid, tp, way }),
  ),
  trialStageFinish: command('dungeon_trial_finish', statusAndReply<{ gs: Listed<ItemAmount> }>, (sid: number) => ({
    sid,
  })),
};
