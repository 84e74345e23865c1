import { command } from '../operation';
import type { DungeonProgress } from '../records';
import { statusAndReply } from '../shapes';

/** What a win has brought: how far the player has come, and gold beside what the table promises. */
interface Win<Progress extends keyof DungeonProgress> {
  su: Pick<DungeonProgress, Progress>;
  gd?: number;
}

/** The daily dungeons and the tower of trials. */
export const dungeons = {
  /** How often each type of the daily dungeons was swept today. */
  dailyModUp: command('dungeon_daily_mod_up', statusAndReply<{ nm: readonly number[] }>),
  /** `way` 0 tells of a win, 1 sweeps what was won before; `nm` then counts today's sweeps, and `cn` says what failed. */
  dailyStageFinish: command(
    'dungeon_daily_finish',
    statusAndReply<Partial<Win<'dd'>> & { nm?: number; cn?: string }>,
    (sid: number, tp: number, way: number) => ({ sid, tp, way }),
  ),
  trialStageFinish: command('dungeon_trial_finish', statusAndReply<Partial<Win<'dt'>>>, (sid: number) => ({ sid })),
};
