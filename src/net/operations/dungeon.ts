import { maybe } from '../blanks';
import { command, question } from '../operation';
import { codeless, statusAndReply } from '../shapes';

/** Gold in addition to that of the table. */
const win = { gd: maybe(0) };

/** The daily dungeons and the tower of trials. */
export const dungeon = {
  /** How often each type of the daily dungeons was swept today. */
  dailyModUp: question('dungeon_daily_mod_up', statusAndReply({ ...codeless, nm: [0] })),
  /** `way` 0 tells of a win, 1 sweeps what was won before; `nm` then counts today's sweeps, and `cn` says what failed. */
  dailyStageFinish: command(
    'dungeon_daily_finish',
    statusAndReply({ ...win, nm: maybe(0), cn: maybe('') }),
    (sid: number, tp: number, way: number) => ({ sid, tp, way }),
  ),
  trialStageFinish: command('dungeon_trial_finish', statusAndReply(win), (sid: number) => ({ sid })),
};
