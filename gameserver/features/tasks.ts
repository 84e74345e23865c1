import { feature } from '../feature';

const DAILY_TASKS = [2, 12, 23, 24, 25];
const GOALS_PER_STAGE = 3;

/** Tasks and achievements. */
export const tasks = feature({
  /** The first one: to beat three bosses. */
  main_task_info: () => ({ is: { ftp: 14, idx: 0, sc: 0 } }),
  achieve_info: () => ({ ias: [], igs: [] }),
  daily_task_info: () => ({ is: DAILY_TASKS.map((tid) => ({ tid, st: 0, sc: 0 })) }),
  /** The goals of the player's stage. */
  novice_goal_info: ({ player }) => ({
    is: Array.from({ length: GOALS_PER_STAGE }, (_, i) => ({
      tid: GOALS_PER_STAGE * player.user.stg + i + 1,
      st: 0,
      sc: 0,
    })),
  }),
});
